/*
 * Keeps the progress of one purchase in a store slice. The creators build plain actions, and
 * `purchaseReducer` answers them with a next state, leaving the old object unchanged. Resets
 * differ in reach: forbidding and removing go back to `initialState`, a restart clears what the
 * failed submission left behind, and new data clears just the general failure. Plans, summary,
 * refusal and request statuses are written by separate actions, so the dispatching code has to
 * keep them in step.
 */
import { PURCHASE_CONSTANTS } from '../../constants/limits.ts';
import { RequestStatus, withStatuses } from '../../store/requestStatus.ts';
import { getPurchaseProductId } from './purchaseSession.ts';
import type { ProductPrice, PurchasePlanSummary } from './types.ts';

/** The number to renew, and who pays. */
export type PurchaseData = {
  categoryId: string;
  virtualPhoneNumber: string;
  virtualPhoneNumberAsFormatted: string;
  email: string;
};

/** Why the last payment was refused; the code is empty when it was not. */
export type SubmissionError = { errorCode: string; additionalInfo?: Record<string, unknown> };

export type PurchaseState = PurchaseData & {
  /** Data that the purchase needs is missing, so its pages are not shown. */
  isForbidden: boolean;
  /**
   * Kept apart from `submission`: setting a refusal does not raise this flag, and raising it
   * leaves the error code alone.
   */
  isFailureGeneral: boolean;
  plans: ProductPrice[];
  /**
   * Setting the plans does not update it, so a new choice of plan needs its own
   * `setPurchaseSummary`. Until then its prices are 0 and its currency is empty.
   */
  summary: PurchasePlanSummary;
  submission: SubmissionError;
  /**
   * One status for each request, so a failed payment does not make the loaded plans look unloaded.
   */
  statuses: { fetchPlansAndSetSummary: RequestStatus; purchaseSubmission: RequestStatus };
};

export type PurchaseAction =
  | { type: 'PURCHASE_SET_IS_FORBIDDEN'; isForbidden: boolean }
  | { type: 'PURCHASE_SET_IS_FAILURE_GENERAL'; isFailureGeneral: boolean }
  | { type: 'PURCHASE_RESTART_AGAIN' }
  | ({ type: 'PURCHASE_SET_DATA' } & PurchaseData)
  | { type: 'PURCHASE_REMOVE_DATA' }
  | { type: 'PURCHASE_SET_PLANS'; plans: ProductPrice[] }
  | { type: 'PURCHASE_SET_SUMMARY'; summary: PurchasePlanSummary }
  | ({ type: 'PURCHASE_SET_SUBMISSION_ERROR_RESPONSE' } & SubmissionError)
  | { type: 'PURCHASE_SET_STATUS_FETCH_PLANS_AND_SET_SUMMARY'; status: RequestStatus }
  | { type: 'PURCHASE_SET_STATUS_PURCHASE_SUBMISSION'; status: RequestStatus };

/** Also empties the whole slice, so it comes before `setPurchaseData`. */
export const setPurchaseForbidden = (isForbidden: boolean): PurchaseAction => ({
  type: 'PURCHASE_SET_IS_FORBIDDEN',
  isForbidden,
});
export const setPurchaseFailureGeneral = (isFailureGeneral: boolean): PurchaseAction => ({
  type: 'PURCHASE_SET_IS_FAILURE_GENERAL',
  isFailureGeneral,
});
/** For another try after a failed payment; the number and the plan stay chosen. */
export const restartPurchase = (): PurchaseAction => ({ type: 'PURCHASE_RESTART_AGAIN' });
/**
 * Picks the four fields by name, because the reducer spreads the action into the state: further
 * properties of the object passed in would otherwise end up there too.
 */
export const setPurchaseData = ({
  categoryId,
  virtualPhoneNumber,
  virtualPhoneNumberAsFormatted,
  email,
}: PurchaseData): PurchaseAction => ({
  type: 'PURCHASE_SET_DATA',
  categoryId,
  virtualPhoneNumber,
  virtualPhoneNumberAsFormatted,
  email,
});
export const removePurchaseData = (): PurchaseAction => ({ type: 'PURCHASE_REMOVE_DATA' });
export const setPurchasePlans = (plans: ProductPrice[]): PurchaseAction => ({ type: 'PURCHASE_SET_PLANS', plans });
export const setPurchaseSummary = (summary: PurchasePlanSummary): PurchaseAction => ({
  type: 'PURCHASE_SET_SUMMARY',
  summary,
});
export const setPurchaseSubmissionError = ({ errorCode, additionalInfo }: SubmissionError): PurchaseAction => ({
  type: 'PURCHASE_SET_SUBMISSION_ERROR_RESPONSE',
  errorCode,
  additionalInfo,
});
export const setFetchPlansAndSetSummaryStatus = (status: RequestStatus): PurchaseAction => ({
  type: 'PURCHASE_SET_STATUS_FETCH_PLANS_AND_SET_SUMMARY',
  status,
});
export const setPurchaseSubmissionStatus = (status: RequestStatus): PurchaseAction => ({
  type: 'PURCHASE_SET_STATUS_PURCHASE_SUBMISSION',
  status,
});

/**
 * Built once, when the module loads. `getPurchaseProductId` runs at that moment, so a later reset
 * brings back the same product id and does not ask for it again.
 */
const initialState: PurchaseState = {
  isForbidden: false,
  isFailureGeneral: false,
  categoryId: '',
  virtualPhoneNumber: '',
  virtualPhoneNumberAsFormatted: '',
  email: '',
  plans: [],
  summary: {
    price: 0,
    productId: getPurchaseProductId(),
    months: PURCHASE_CONSTANTS.DEFAULT_PLAN_PERIOD,
    currencyCode: '',
    monthlyPrice: 0,
    yearlyPrice: 0,
  },
  submission: { errorCode: '' },
  statuses: { fetchPlansAndSetSummary: RequestStatus.IDLE, purchaseSubmission: RequestStatus.IDLE },
};

export function purchaseReducer(state = initialState, action: PurchaseAction): PurchaseState {
  switch (action.type) {
    case 'PURCHASE_SET_IS_FORBIDDEN':
      // Spreads `initialState` and not `state`, so `true` and `false` both drop the number, plans
      // and statuses. After `setPurchaseData` with category 'c1' and one plan,
      // `setPurchaseForbidden(false)` leaves `categoryId` as '' and `plans` as [].
      return { ...initialState, isForbidden: action.isForbidden };
    case 'PURCHASE_SET_IS_FAILURE_GENERAL':
      return { ...state, isFailureGeneral: action.isFailureGeneral };
    case 'PURCHASE_RESTART_AGAIN':
      // The status of the plans request is carried over with the plans themselves; just the
      // submission goes back to idle, ready for another payment.
      return {
        ...state,
        isFailureGeneral: false,
        submission: initialState.submission,
        statuses: { ...state.statuses, purchaseSubmission: RequestStatus.IDLE },
      };
    case 'PURCHASE_SET_DATA': {
      // Takes `type` off first, since the rest of the action is spread into the state and the
      // action's name does not belong there.
      const { type: _, ...data } = action;
      return { ...state, ...data, isFailureGeneral: false };
    }
    case 'PURCHASE_REMOVE_DATA':
      // Clears `isForbidden` as well, unlike `setPurchaseForbidden(true)`, which empties the slice
      // but leaves it forbidden.
      return initialState;
    case 'PURCHASE_SET_PLANS':
      return { ...state, plans: action.plans };
    case 'PURCHASE_SET_SUMMARY':
      return { ...state, summary: action.summary };
    case 'PURCHASE_SET_SUBMISSION_ERROR_RESPONSE':
      // Replaces the whole object, so details of an earlier refusal cannot stay beside a new code.
      // The submission status is not touched here and needs its own action.
      return { ...state, submission: { errorCode: action.errorCode, additionalInfo: action.additionalInfo } };
    case 'PURCHASE_SET_STATUS_FETCH_PLANS_AND_SET_SUMMARY':
      return withStatuses(state, { fetchPlansAndSetSummary: action.status });
    case 'PURCHASE_SET_STATUS_PURCHASE_SUBMISSION':
      return withStatuses(state, { purchaseSubmission: action.status });
    default:
      // Actions meant for other slices get the same object back, so nothing that depends on this
      // slice sees a change.
      return state;
  }
}
