import { AnalyticsEvent, AnalyticsPaymentStatus } from '../../analytics/events.ts';
import { buildDataLayerVariables } from '../../analytics/pageVariables.ts';
import { isApiError, isRequestAbortedError } from '../../http/errors.ts';
import { RequestStatus } from '../../store/requestStatus.ts';
import type { AppThunk } from '../../store/types.ts';
import { selectUserCapabilities } from '../../user/capabilities.ts';
import { selectNationalCountryIsoCode, selectUserId } from '../../user/selectors.ts';
import { AccountType } from '../../user/types.ts';
import { isPaymentPending, readPaymentRefusal, showPaymentErrorToast } from '../purchase-flow/paymentErrors.ts';
import { payOnce } from '../purchase-flow/payOnce.ts';
import type { Payment } from '../purchase-flow/types.ts';
import { selectIsPremiumPurchaseLocked } from './selectors.ts';
import { setPremiumSubmitStatus } from './state.ts';
import { AppProductType } from './types.ts';

type PremiumOrder = Payment & {
  productId: string;
  price?: number;
  currencyCode?: string;
  discountCode?: string;
  trial?: boolean;
};

const showPremiumFailure =
  (error: unknown, hasLeftPage: boolean): AppThunk =>
  (dispatch, getState) => {
    const isPending = isPaymentPending(error);
    // FAILED brings up the error page, which asks the user to try again.
    dispatch(setPremiumSubmitStatus(isPending || hasLeftPage ? RequestStatus.IDLE : RequestStatus.FAILED));
    if (isRequestAbortedError(error) || selectUserCapabilities(getState()).isUserPremium) return;
    if (isPending || hasLeftPage) showPaymentErrorToast(readPaymentRefusal(error));
  };

/**
 * Buys Premium; the account turns premium with a push. Nothing is sent while an earlier purchase is unanswered or
 * waits for that push. A failure shows in the status. It is a toast if the payment may have gone through, or if
 * `visit` says that the user has left the page.
 */
export const submitPremiumPurchase =
  (order: PremiumOrder, visit?: AbortSignal): AppThunk<Promise<void>> =>
  async (dispatch, getState, { plansAndOffersService, userService, analyticsService }) => {
    if (selectIsPremiumPurchaseLocked(getState())) return;
    const { productId, paymentMethodId, discountCode, price = 0, currencyCode: currency = '', trial = false } = order;
    const transaction = { transaction_id: `${selectUserId(getState())}-${Date.now()}`, currency, value: price };
    const attempt = { trial: String(trial), payment_method: order.addedAs ?? null };
    const reportTransaction = (outcome: object) =>
      analyticsService.pushToDataLayer({
        event: AnalyticsEvent.FUNNEL_ANALYTICS_PREMIUM_PURCHASE,
        variables: buildDataLayerVariables({ customECommerceVariables: { ...transaction, ...outcome } }),
      });

    dispatch(setPremiumSubmitStatus(RequestStatus.LOADING));
    try {
      const locationCountryCode = selectNationalCountryIsoCode(getState());
      await payOnce({
        subject: AppProductType.PREMIUM,
        pay: () =>
          plansAndOffersService.buyUserOffer({
            offerProductId: productId,
            paymentMethodId,
            discountCode,
            locationCountryCode,
          }),
        isPaid: async () => (await userService.fetchUser()).accountType === AccountType.PREMIUM,
      });
    } catch (error) {
      const code = isApiError(error) ? error.code : '';
      dispatch(showPremiumFailure(error, visit?.aborted ?? false));
      analyticsService.pushToDataLayer({
        event: AnalyticsEvent.PREMIUM_UPGRADE_ERROR,
        variables: { error_code: code, ...attempt },
      });
      reportTransaction({ payment_status: AnalyticsPaymentStatus.ERROR, payment_error_reason: code });
      return;
    }
    dispatch(setPremiumSubmitStatus(RequestStatus.SUCCEEDED));
    analyticsService.pushToDataLayer({
      event: AnalyticsEvent.PREMIUM_UPGRADE_SUCCESS,
      variables: { price, currency, ...attempt },
    });
    reportTransaction({ payment_status: AnalyticsPaymentStatus.SUCCESS });
  };
