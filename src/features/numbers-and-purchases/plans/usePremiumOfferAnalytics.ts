/*
 * Gives two senders of analytics events for the premium offer. The promotion event goes straight
 * to the analytics service, while the checkout event is dispatched to the store. Both functions
 * keep their identity between renders, so they can be listed as dependencies of an effect.
 */
import { useMemo } from 'react';
import { AnalyticsEvent, type PremiumPromoSource } from '#core/analytics/events.ts';
import { pushUserDataLayerVariables } from '#core/analytics/operations.ts';
import { analyticsService } from '#core/analytics/service.ts';
import { useAppDispatch } from '#core/store/hooks.ts';

export function usePremiumOfferAnalytics() {
  const dispatch = useAppDispatch();
  return useMemo(
    () => ({
      sendPremiumOfferPromoTag: (clickSource: PremiumPromoSource) =>
        analyticsService.pushToDataLayer({
          event: AnalyticsEvent.PREMIUM_UPGRADE_PROMO,
          variables: { click_source: clickSource, trial: 'false' },
        }),
      sendPremiumOfferCheckoutTag: () =>
        dispatch(pushUserDataLayerVariables(AnalyticsEvent.PREMIUM_UPGRADE_CHECKOUT, { trial: 'false' })),
    }),
    [dispatch],
  );
}
