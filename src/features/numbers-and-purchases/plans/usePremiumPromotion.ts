/*
 * Gathers the state of the prices, the trial, the analytics and the dialog into one object for a
 * promoting button. usePremiumPlanPrice starts the loading, and its status becomes the flags for
 * waiting and failure. Opening the dialog reports the source, and submitting it leads to the
 * purchase page.
 */
import { useState } from 'react';
import { useNavigate } from 'react-router';
import type { PremiumPromoSource } from '#core/analytics/events.ts';
import { loadPremiumPlans } from '#core/billing/plans-and-offers/premiumPrices.ts';
import { selectIsPremiumTrialAvailable } from '#core/billing/plans-and-offers/selectors.ts';
import { AppRoute } from '#core/constants/routes.ts';
import { useAppDispatch, useAppSelector } from '#core/store/hooks.ts';
import { RequestStatus } from '#core/store/requestStatus.ts';
import { PremiumModalType } from './PremiumModalType.ts';
import { usePremiumOfferAnalytics } from './usePremiumOfferAnalytics.ts';
import { usePremiumPlanPrice } from './usePremiumPlanPrice.ts';

/** What a button that promotes Premium needs: the prices, and the dialog that leads on to the purchase page. */
export function usePremiumPromotion(source: PremiumPromoSource) {
  const dispatch = useAppDispatch();
  const navigate = useNavigate();
  const { statuses, hasPriceData } = usePremiumPlanPrice();
  // Read from the store at each render, so the dialog turns from UPGRADE to TRIAL once the loaded
  // offers bring a trial.
  const isTrialAvailable = useAppSelector(selectIsPremiumTrialAvailable);
  const { sendPremiumOfferPromoTag } = usePremiumOfferAnalytics();
  const [isOpen, setIsOpen] = useState(false);

  return {
    hasPriceData,
    isTrialAvailable,
    isLoading: statuses.fetchUserPlanPremiumPrice === RequestStatus.LOADING,
    hasFailed: statuses.fetchUserPlanPremiumPrice === RequestStatus.FAILED,
    // Dispatches the same load that runs on mount, so the flags above follow the new attempt as
    // well.
    retry: () => dispatch(loadPremiumPlans()),
    // Counts openings, not purchases: the event goes out at each click, whether or not the user
    // confirms.
    openModal() {
      sendPremiumOfferPromoTag(source);
      setIsOpen(true);
    },
    modalProps: {
      isOpen,
      type: isTrialAvailable ? PremiumModalType.TRIAL : PremiumModalType.UPGRADE,
      onRequestClose: () => setIsOpen(false),
      onSubmit: () => navigate(AppRoute.PURCHASE_PREMIUM_UPGRADE),
    },
  };
}
