import { RequestStatus } from '../../store/requestStatus.ts';
import type { RootState } from '../../store/rootReducer.ts';

export const selectPlansAndOffers = (state: RootState) => state.plansAndOffers;
export const selectPlansAndOffersStatuses = (state: RootState) => state.plansAndOffers.statuses;
export const selectUserOffer = (state: RootState) => state.plansAndOffers.userOffer;
export const selectPremiumPlans = (state: RootState) => state.plansAndOffers.premiumPlans;
export const selectSelectedPremiumPlan = (state: RootState) => state.plansAndOffers.selectedPremiumPlan;
export const selectAvailableOffers = (state: RootState) => state.plansAndOffers.availableOffers;
export const selectAvailablePlans = (state: RootState) => state.plansAndOffers.availablePlans;
export const selectRenewalPeriodSubscriptionId = (state: RootState) =>
  state.plansAndOffers.subscriptionIdForRenewalPeriodChange;

export const selectIsPremiumTrialAvailable = (state: RootState) =>
  selectPremiumPlans(state).some(({ trialAvailable }) => trialAvailable);

/** The purchase is unanswered, or it is paid and the account has not turned premium yet. */
export function selectIsPremiumPurchaseLocked(state: RootState): boolean {
  const status = selectPlansAndOffersStatuses(state).submitUserPlanPremium;
  return status === RequestStatus.LOADING || status === RequestStatus.SUCCEEDED;
}
