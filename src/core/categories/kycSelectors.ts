import { createSelector, perSession } from '../sessionMemo.ts';
import type { RootState } from '../store/rootReducer.ts';
import { type KycCountry, KycStep, kycApi } from './kycApi.ts';

const selectKycAnswer = perSession(() => kycApi.endpoints.getKycStatusData.select());

const selectKycStatus = (state: RootState) => selectKycAnswer(state).data;
export const selectKycStatusDescription = (state: RootState) => selectKycStatus(state)?.description;

const NO_COUNTRIES: KycCountry[] = [];
const selectCountriesToValidate = (state: RootState) => selectKycStatus(state)?.countriesToValidate ?? NO_COUNTRIES;

/** Whether the account, or a country of its numbers, still waits for a check. */
export const selectIsKycPending = (state: RootState) =>
  selectKycStatus(state)?.kycRequired === true || selectCountriesToValidate(state).length > 0;

export const selectKycAddressValidationCountry = (state: RootState) =>
  selectCountriesToValidate(state).find(({ nextStep }) => nextStep === KycStep.ADDRESS_VALIDATION);
export const selectNeedsKycAddressValidation = (state: RootState) =>
  selectKycAddressValidationCountry(state) !== undefined;

const selectKycFinishStepCountries = createSelector([selectCountriesToValidate], (countries) =>
  countries.filter(({ nextStep }) => nextStep === KycStep.FINISH_STEP),
);
/** The countries in which the business is not verified yet. */
export const selectKybBlockedCountryCodes = createSelector(
  [selectKycFinishStepCountries],
  (countries) => new Set(countries.map(({ countryIso = '' }) => countryIso.toUpperCase()).filter(Boolean)),
);

/** The whole account waits for its check, and there is nothing that the user could do here. */
export const selectIsKycBlocked = (state: RootState) =>
  selectKycStatus(state)?.kycRequired === true &&
  !selectNeedsKycAddressValidation(state) &&
  selectKycFinishStepCountries(state).length === 0;
