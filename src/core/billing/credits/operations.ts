import { showInfoToast } from '#ui/toast/toastNotifications.ts';
import { isRequestAbortedError } from '../../http/errors.ts';
import { handleApiError } from '../../http/handleApiError.ts';
import { translate } from '../../intl.ts';
import { ModalId } from '../../modals/modalIds.ts';
import { closeModal, showModal } from '../../modals/modalStackStore.ts';
import { asId, asNumber, recordOf, required } from '../../readers.ts';
import { RequestStatus } from '../../store/requestStatus.ts';
import { askForCurrent, createLoadOrder } from '../../store/staleAnswers.ts';
import type { AppThunk } from '../../store/types.ts';
import { selectNationalCountryIsoCode } from '../../user/selectors.ts';
import { dismissPaymentErrorToast } from '../purchase-flow/paymentErrors.ts';
import { forgetUnansweredPayment, getUnansweredPayment, payOnce } from '../purchase-flow/payOnce.ts';
import { clearCreditsProductId, getCreditsProductId } from './chosenPack.ts';
import { collectProductIds, computeCreditPackDiscounts } from './creditPacks.ts';
import { selectCreditsAmount, selectIsCreditsPurchaseLocked } from './selectors.ts';
import {
  setBillingRates,
  setBuyCreditsStatus,
  setCreditProductsWithPrices,
  setCreditsData,
  setFetchBillingRatesStatus,
  setFetchCreditProductsStatus,
  setFetchCreditsStatus,
  setUseCreditsForSmsStatus,
} from './state.ts';
import type { BillingRate } from './types.ts';

/** Reads the balance anew. A failure reaches the caller. */
const refreshBalance =
  (): AppThunk<Promise<void>> =>
  async (dispatch, getState, { creditsService }) => {
    const readAmount = () => selectCreditsAmount(getState());
    const { totalCredits, expirationDate = '' } = await askForCurrent(readAmount, creditsService.fetchCredits);
    dispatch(setCreditsData(totalCredits, expirationDate));
  };

/** Loads the balance. A failure shows a toast. */
export const loadCredits = (): AppThunk<Promise<void>> => async (dispatch) => {
  dispatch(setFetchCreditsStatus(RequestStatus.LOADING));
  try {
    await dispatch(refreshBalance());
    dispatch(setFetchCreditsStatus(RequestStatus.SUCCEEDED));
  } catch (error) {
    handleApiError({ error });
    dispatch(setFetchCreditsStatus(RequestStatus.FAILED));
  }
};

const startRatesLoad = createLoadOrder();

/** Loads what an SMS and a call cost from one country to another. A failure shows in the status only. */
export const loadBillingRates =
  (countries: { from: string; to: string }): AppThunk<Promise<void>> =>
  async (dispatch, _getState, { creditsService }) => {
    const isLatest = startRatesLoad();
    dispatch(setFetchBillingRatesStatus(RequestStatus.LOADING));
    try {
      const rates = await creditsService.fetchBillingRates(countries);
      if (!isLatest()) return;
      if (rates.length === 0) throw new Error('No billing rates found');
      const findRate = (wanted: BillingRate['type']) => rates.find(({ type }) => type === wanted);
      dispatch(
        setBillingRates({
          sms: findRate('SMS_MOBILE')?.setupPrice,
          mobile: findRate('CALL_MOBILE')?.pricePerUnit,
          landline: findRate('CALL_LANDLINE')?.pricePerUnit,
        }),
      );
      dispatch(setFetchBillingRatesStatus(RequestStatus.SUCCEEDED));
    } catch {
      if (isLatest()) dispatch(setFetchBillingRatesStatus(RequestStatus.FAILED));
    }
  };

const startPacksLoad = createLoadOrder();

/** Loads the packs on sale, with their prices in the user's country. A failure shows a toast. */
export const loadCreditProductsWithPrices =
  (): AppThunk<Promise<void>> =>
  async (dispatch, getState, { creditsService, purchaseService }) => {
    const isLatest = startPacksLoad();
    dispatch(setFetchCreditProductsStatus(RequestStatus.LOADING));
    const locationCountryCode = selectNationalCountryIsoCode(getState());
    try {
      const { productCredits } = await creditsService.fetchCreditProductIds();
      if (!productCredits) throw new Error('No products found for credits');
      const productIds = collectProductIds(productCredits);
      const { productPrices = [] } = await purchaseService.getProductPrices({ productIds, locationCountryCode });
      if (!isLatest()) return;
      const packs = computeCreditPackDiscounts(productCredits, productPrices);
      if (packs.length === 0) throw new Error('No prices found for credits');
      dispatch(setCreditProductsWithPrices(packs));
      dispatch(setFetchCreditProductsStatus(RequestStatus.SUCCEEDED));
    } catch (error) {
      if (!isLatest()) return;
      handleApiError({ error });
      dispatch(setFetchCreditProductsStatus(RequestStatus.FAILED));
    }
  };

const CREDITS = 'credits';

/** Reads what was noted of a purchase: the pack, and the balance before it. */
const readNote = recordOf({ creditsProductId: required(asId), balance: required(asNumber) });

const endCreditsPurchase =
  (creditsProductId: string): AppThunk =>
  (dispatch) => {
    dismissPaymentErrorToast();
    // The user may have left the page and chosen another pack meanwhile.
    if (getCreditsProductId() === creditsProductId) clearCreditsProductId();
    dispatch(setBuyCreditsStatus(RequestStatus.SUCCEEDED));
  };

/**
 * Buys a pack; the new balance comes with a push. Nothing is sent while an earlier purchase is unanswered or its
 * success still shows. A failure reaches the caller, who tells the user.
 */
export const purchaseCredits =
  (purchase: { paymentMethodId: string; creditsProductId: string }): AppThunk<Promise<void>> =>
  async (dispatch, getState, { creditsService }) => {
    if (selectIsCreditsPurchaseLocked(getState())) return;
    const { creditsProductId } = purchase;
    const locationCountryCode = selectNationalCountryIsoCode(getState());
    // If no balance was ever known, any later one shows that a payment has gone through: none may be sent twice.
    const getBalance = () => selectCreditsAmount(getState()) ?? 0;
    dispatch(setBuyCreditsStatus(RequestStatus.LOADING));
    try {
      // Calls spend credits without a push, so the known balance may be too high. It is used if the real one cannot be read.
      await dispatch(refreshBalance()).catch((error) => {
        if (isRequestAbortedError(error)) throw error;
      });
      await payOnce({
        subject: CREDITS,
        note: { creditsProductId, balance: getBalance() },
        pay: () => creditsService.buyCredits({ locationCountryCode, ...purchase }),
        async isPaid(note) {
          const noted = readNote(note);
          if (noted?.creditsProductId !== creditsProductId) return false;
          if (getBalance() <= noted.balance) await dispatch(refreshBalance());
          return getBalance() > noted.balance;
        },
      });
      dispatch(endCreditsPurchase(creditsProductId));
    } catch (error) {
      dispatch(setBuyCreditsStatus(RequestStatus.FAILED));
      throw error;
    }
  };

/** Takes up a balance that the service pushed, and tells the user. It also settles a purchase whose answer was lost. */
export const applyCreditsBalanceUpdate =
  (creditsAmount: number, expirationDate: string): AppThunk =>
  (dispatch, getState) => {
    showInfoToast({
      heading: translate('Credits.BalanceUpdated.title'),
      message: translate('Credits.BalanceUpdated.description'),
      closable: true,
      duration: 10_000,
    });
    dispatch(setCreditsData(creditsAmount, expirationDate));

    const noted = readNote(getUnansweredPayment(CREDITS));
    if (noted && creditsAmount > noted.balance && !selectIsCreditsPurchaseLocked(getState())) {
      forgetUnansweredPayment(CREDITS);
      dispatch(endCreditsPurchase(noted.creditsProductId));
    }
  };

/** Lets a number send SMS paid with credits. A failure shows a toast, and also reaches the caller. */
export const enableSmsForCredits =
  (categoryId: string): AppThunk<Promise<void>> =>
  async (dispatch, _getState, { messagesService }) => {
    dispatch(setUseCreditsForSmsStatus(RequestStatus.LOADING));
    try {
      await messagesService.updateSendingSmsForCredits({ smsForCredits: true, categoryId });
      dispatch(setUseCreditsForSmsStatus(RequestStatus.SUCCEEDED));
    } catch (error) {
      dispatch(setUseCreditsForSmsStatus(RequestStatus.FAILED));
      handleApiError({ error });
      throw error;
    }
  };

/** Asks whether a number may send SMS with credits, now that its free ones are used up. */
export const confirmUseCreditsForSms =
  (categoryId: string): AppThunk<Promise<boolean>> =>
  async () => {
    closeModal(ModalId.NEW_THREAD);
    return Boolean(
      await showModal(ModalId.USE_CREDITS_FOR_SMS, { categoryId }, { dismissable: false, comesByItself: 'asNextStep' }),
    );
  };
