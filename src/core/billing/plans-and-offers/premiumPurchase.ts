import { AnalyticsEvent, AnalyticsPaymentStatus } from '../../analytics/events.ts';
import { buildDataLayerVariables } from '../../analytics/pageVariables.ts';
import { isApiError } from '../../http/errors.ts';
import { RequestStatus } from '../../store/requestStatus.ts';
import type { AppThunk } from '../../store/types.ts';
import { selectNationalCountryIsoCode, selectUserId } from '../../user/selectors.ts';
import { getStoredPaymentMethod } from '../checkout/storedPaymentMethod.ts';
import { selectIsPremiumPurchaseLocked } from './selectors.ts';
import { setPremiumSubmitStatus } from './state.ts';

type PremiumOrder = {
  productId: string;
  paymentMethodId: string;
  price?: number;
  currencyCode?: string;
  discountCode?: string;
  trial?: boolean;
};

/**
 * Buys Premium; the account turns premium with a push. Nothing is sent while an earlier purchase is unanswered or
 * waits for that push. A failure shows in the status only.
 */
export const submitPremiumPurchase =
  (order: PremiumOrder): AppThunk<Promise<void>> =>
  async (dispatch, getState, { plansAndOffersService, analyticsService }) => {
    if (selectIsPremiumPurchaseLocked(getState())) return;
    const { productId, paymentMethodId, discountCode, price = 0, currencyCode: currency = '', trial = false } = order;
    const transaction = { transaction_id: `${selectUserId(getState())}-${Date.now()}`, currency, value: price };
    // The stored payment method may be gone by the time the answer comes.
    const attempt = { trial: String(trial), payment_method: getStoredPaymentMethod() };
    const reportTransaction = (outcome: object) =>
      analyticsService.pushToDataLayer({
        event: AnalyticsEvent.FUNNEL_ANALYTICS_PREMIUM_PURCHASE,
        variables: buildDataLayerVariables({ customECommerceVariables: { ...transaction, ...outcome } }),
      });

    dispatch(setPremiumSubmitStatus(RequestStatus.LOADING));
    try {
      await plansAndOffersService.buyUserOffer({
        offerProductId: productId,
        paymentMethodId,
        discountCode,
        locationCountryCode: selectNationalCountryIsoCode(getState()),
      });
    } catch (error) {
      const code = isApiError(error) ? error.code : '';
      dispatch(setPremiumSubmitStatus(RequestStatus.FAILED));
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
