import { selectCategoryStatistics, selectVisibleCategoriesByExpiry } from '../../categories/selectors.ts';
import { loadCategoriesStatistics } from '../../categories/statistics.ts';
import { formatPhoneNumber } from '../../phone/phoneNumbers.ts';
import { RequestStatus } from '../../store/requestStatus.ts';
import { createLoadOrder } from '../../store/staleAnswers.ts';
import type { AppThunk } from '../../store/types.ts';
import { selectNationalCountryIsoCode, selectUserEmail } from '../../user/selectors.ts';
import {
  clearPurchaseSession,
  getPurchaseNumberInfo,
  getPurchaseProductId,
  type PurchaseNumberInfo,
  savePurchaseNumberInfo,
  savePurchaseProductId,
} from './purchaseSession.ts';
import { selectPurchase } from './selectors.ts';
import {
  removePurchaseData,
  setFetchPlansAndSetSummaryStatus,
  setPurchaseData,
  setPurchaseFailureGeneral,
  setPurchaseForbidden,
  setPurchasePlans,
  setPurchaseSummary,
} from './state.ts';
import type { ProductPrice, PurchasePlanSummary } from './types.ts';

const setNumberToRenew = (info: PurchaseNumberInfo) =>
  setPurchaseData({ ...info, virtualPhoneNumberAsFormatted: formatPhoneNumber(info.virtualPhoneNumber) });

/** Prepares the renewal page for a number. The caller then navigates there. */
export const startNumberRenewal =
  (info: PurchaseNumberInfo): AppThunk =>
  (dispatch) => {
    clearPurchaseSession();
    savePurchaseNumberInfo(info);
    dispatch(removePurchaseData());
    dispatch(setNumberToRenew(info));
  };

/** Starts the renewal page afresh with its number, also after a reload. Without a number the purchase is forbidden. */
export const restorePurchaseData = (): AppThunk => (dispatch, getState) => {
  const purchase = selectPurchase(getState());
  const stored = getPurchaseNumberInfo();
  const info = {
    virtualPhoneNumber: purchase.virtualPhoneNumber || stored.virtualPhoneNumber,
    categoryId: purchase.categoryId || stored.categoryId,
    email: selectUserEmail(getState()) || stored.email,
  };
  const isComplete = Object.values(info).every(Boolean);
  dispatch(setPurchaseForbidden(!isComplete));
  if (isComplete) dispatch(setNumberToRenew(info));
};

export const clearPurchase = (): AppThunk => (dispatch) => {
  clearPurchaseSession();
  dispatch(setPurchaseForbidden(true));
};

export const chooseRenewalPlan =
  (plan: PurchasePlanSummary): AppThunk =>
  (dispatch) => {
    savePurchaseProductId(plan.productId);
    dispatch(setPurchaseSummary(plan));
  };

/** Goes back from the price for a card's country to the listed plan of the same period. */
export const restoreListedRenewalPlan = (): AppThunk => (dispatch, getState) => {
  const { plans, summary } = selectPurchase(getState());
  const listed = plans.includes(summary) ? undefined : plans.find(({ months }) => months === summary.months);
  if (listed) dispatch(setPurchaseSummary(listed));
};

const startPlansLoad = createLoadOrder();

/**
 * Loads the plans of a number. It preselects the plan chosen before, else the number's current period, else the
 * cheapest plan. A failure shows in the state only.
 */
export const fetchPlansAndSetSummary =
  ({ virtualPhoneNumber, categoryId }: Omit<PurchaseNumberInfo, 'email'>): AppThunk<Promise<void>> =>
  async (dispatch, getState, { purchaseService }) => {
    const locationCountryCode = selectNationalCountryIsoCode(getState());
    const isLatest = startPlansLoad();
    dispatch(setFetchPlansAndSetSummaryStatus(RequestStatus.LOADING));
    const [{ productPrices: plans }] = await Promise.all([
      purchaseService.fetchProductPrices({ virtualPhoneNumber, locationCountryCode }),
      dispatch(loadCategoriesStatistics(selectVisibleCategoriesByExpiry(getState()))),
    ]);
    // The user may have left the page meanwhile, or opened that of another number.
    if (!isLatest() || selectPurchase(getState()).categoryId !== categoryId) return;

    const currentPeriod = selectCategoryStatistics(categoryId)(getState())?.planDuration;
    const plan =
      plans.find(({ productId }) => productId === getPurchaseProductId()) ??
      plans.find(({ months }) => months === currentPeriod) ??
      plans[0];
    if (plan) {
      dispatch(setPurchasePlans(plans));
      dispatch(chooseRenewalPlan(plan));
    } else {
      dispatch(setPurchaseFailureGeneral(true));
    }
    dispatch(setFetchPlansAndSetSummaryStatus(plan ? RequestStatus.SUCCEEDED : RequestStatus.FAILED));
  };

/** Gives what the chosen period costs with a card of another country, or `undefined` if that cannot be found out. */
export const fetchPlanOfCardCountry =
  (productsCountryCode: string): AppThunk<Promise<ProductPrice | undefined>> =>
  async (_dispatch, getState, { purchaseService }) => {
    const { virtualPhoneNumber, summary } = selectPurchase(getState());
    const locationCountryCode = selectNationalCountryIsoCode(getState());
    const { productPrices } = await purchaseService.fetchProductPrices({
      virtualPhoneNumber,
      locationCountryCode,
      productsCountryCode,
    });
    return productPrices.find(({ months }) => months === summary.months);
  };
