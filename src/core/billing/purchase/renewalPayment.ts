import { AnalyticsEvent } from '../../analytics/events.ts';
import { loadCategories } from '../../categories/operations.ts';
import { isRequestAbortedError } from '../../http/errors.ts';
import { RequestStatus } from '../../store/requestStatus.ts';
import type { AppThunk } from '../../store/types.ts';
import {
  isBuyerCountryMismatchError,
  readPaymentRefusal,
  showPaymentErrorToast,
} from '../purchase-flow/paymentErrors.ts';
import { payOnce } from '../purchase-flow/payOnce.ts';
import { setPurchaseFlowStatus } from '../purchase-flow/state.ts';
import type { Payment } from '../purchase-flow/types.ts';
import {
  getRenewalStatusId,
  selectIsNumberActive,
  selectIsRenewalPaid,
  selectIsRenewalUnanswered,
  selectPurchase,
  selectPurchaseCategoryId,
} from './selectors.ts';
import {
  restartPurchase,
  type SubmissionError,
  setPurchaseFailureGeneral,
  setPurchaseSubmissionError,
  setPurchaseSubmissionStatus,
} from './state.ts';

/** Without a `refusal`, the failure has no explanation. */
const showRenewalFailure =
  (categoryId: string, refusal: SubmissionError | undefined): AppThunk =>
  (dispatch, getState) => {
    const purchase = selectPurchase(getState());
    // Leaving the page resets the status, which therefore distinguishes this visit from a later one for the same
    // number.
    const isSameVisit =
      purchase.categoryId === categoryId && purchase.statuses.purchaseSubmission === RequestStatus.LOADING;
    if (isSameVisit) {
      dispatch(setPurchaseSubmissionStatus(RequestStatus.FAILED));
      dispatch(refusal ? setPurchaseSubmissionError(refusal) : setPurchaseFailureGeneral(true));
    }
    const isShownByPage = isSameVisit && (!refusal || isBuyerCountryMismatchError(refusal));
    if (!isShownByPage) showPaymentErrorToast(refusal);
  };

/**
 * Pays the chosen plan. Nothing is sent without loaded plans, while a payment for this number is unanswered, or after
 * it is paid. The page shows a general failure and a country mismatch; every other failure is a toast.
 */
export const submitRenewalPurchase =
  ({ paymentMethodId, addedAs }: Payment): AppThunk<Promise<void>> =>
  async (dispatch, getState, { purchaseService, analyticsService }) => {
    const { categoryId, virtualPhoneNumber, summary, statuses } = selectPurchase(getState());
    if (statuses.fetchPlansAndSetSummary !== RequestStatus.SUCCEEDED) return;
    if (selectIsRenewalUnanswered(getState()) || selectIsRenewalPaid(getState())) return;
    const statusId = getRenewalStatusId(categoryId);
    const variables = { payment_method: addedAs ?? null };
    const isActive = () => selectIsNumberActive(categoryId)(getState());

    dispatch(restartPurchase());
    dispatch(setPurchaseSubmissionStatus(RequestStatus.LOADING));
    dispatch(setPurchaseFlowStatus(statusId, RequestStatus.LOADING));
    try {
      const { productId } = summary;
      const purchase = { virtualPhoneNumber, productId, categoryId, paymentMethodId };
      await payOnce({
        subject: statusId,
        pay: () => purchaseService.buyProductForExistingCategory(purchase),
        async isPaid() {
          if (!isActive()) await dispatch(loadCategories());
          return isActive();
        },
      });
      // Until the push comes, the number would be offered for renewal again.
      if (!isActive()) dispatch(loadCategories()).catch(() => {});
      analyticsService.pushToDataLayer({ event: AnalyticsEvent.RENEW_SUBSCRIPTION_SUCCESS, variables });
      if (selectPurchaseCategoryId(getState()) === categoryId) {
        dispatch(setPurchaseSubmissionStatus(RequestStatus.SUCCEEDED));
      }
    } catch (error) {
      if (isRequestAbortedError(error)) return;
      const refusal = readPaymentRefusal(error);
      analyticsService.pushToDataLayer({
        event: AnalyticsEvent.RENEW_SUBSCRIPTION_ERROR,
        variables: { error_code: refusal?.errorCode ?? '', ...variables },
      });
      dispatch(showRenewalFailure(categoryId, refusal));
    } finally {
      dispatch(setPurchaseFlowStatus(statusId, RequestStatus.IDLE));
    }
  };
