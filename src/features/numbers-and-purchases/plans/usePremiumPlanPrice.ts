import { useEffect } from 'react';
import { formatPrice } from '#core/billing/formatPrice.ts';
import { loadPremiumPlans } from '#core/billing/plans-and-offers/premiumPrices.ts';
import {
  selectIsPremiumPurchaseLocked,
  selectPlansAndOffersStatuses,
  selectSelectedPremiumPlan,
} from '#core/billing/plans-and-offers/selectors.ts';
import { setPremiumPriceStatus, setPremiumSubmitStatus } from '#core/billing/plans-and-offers/state.ts';
import { useAppSelector, useAppStore } from '#core/store/hooks.ts';
import { RequestStatus } from '#core/store/requestStatus.ts';

/** Loads the premium plans for as long as a screen shows them. */
export function usePremiumPlanPrice() {
  const store = useAppStore();
  const selectedPremiumPlan = useAppSelector(selectSelectedPremiumPlan);
  const statuses = useAppSelector(selectPlansAndOffersStatuses);

  useEffect(() => {
    void store.dispatch(loadPremiumPlans());
    return () => {
      store.dispatch(setPremiumPriceStatus(RequestStatus.IDLE));
      // A purchase under way keeps its status, or leaving and coming back would allow a second one.
      if (!selectIsPremiumPurchaseLocked(store.getState())) store.dispatch(setPremiumSubmitStatus(RequestStatus.IDLE));
    };
  }, [store]);

  return {
    selectedPremiumPlan,
    statuses,
    displayPrice: formatPrice(selectedPremiumPlan),
    hasPriceData: selectedPremiumPlan.productId !== '',
  };
}
