import { PREMIUM_CONSTANTS } from '../../constants/limits.ts';
import { RequestStatus, withStatuses } from '../../store/requestStatus.ts';
import type { PremiumPlan, RenewalPlan, UserOffer } from './types.ts';

type PlansAndOffersStatus =
  | 'fetchUserOffer'
  | 'cancelUserOffer'
  | 'fetchUserPlanPremiumPrice'
  | 'submitUserPlanPremium'
  | 'fetchAvailableOffersAndPlans'
  | 'changeDuration'
  | 'cancelChangeDuration';

/** Renewal plans by the number that they are for, shortest first. */
export type PlansByNumber = Record<string, RenewalPlan[]>;

export type PlansAndOffersState = {
  statuses: Record<PlansAndOffersStatus, RequestStatus>;
  /** Empty until loaded. */
  userOffer: Partial<UserOffer>;
  premiumPlans: PremiumPlan[];
  /** What the user is about to buy; without a `productId` no price is known yet. */
  selectedPremiumPlan: PremiumPlan;
  /** For the renewal of the user's offer, shortest first. */
  availableOffers: RenewalPlan[];
  availablePlans: PlansByNumber;
  /** The subscription whose renewal-period dialog opens by itself, else empty. */
  subscriptionIdForRenewalPeriodChange: string;
};

export type PlansAndOffersAction =
  | { type: 'PLANSANDOFFERS_SET_USEROFFER'; userOffer: Partial<UserOffer> }
  | { type: 'PLANSANDOFFERS_SET_PREMIUM_OFFER_PRICE_CONFIG'; priceConfig: PremiumPlan[] }
  | { type: 'PLANSANDOFFERS_SET_SELECTED_PREMIUM_OFFER'; premiumPlan: PremiumPlan }
  | { type: 'PLANSANDOFFERS_RESET_PREMIUM_OFFER_PRICE_CONFIG' }
  | { type: 'PLANSANDOFFERS_SET_AVAILABLE_OFFERS'; availableOffers: RenewalPlan[] }
  | { type: 'PLANSANDOFFERS_ADD_PLANS'; plans: PlansByNumber }
  | { type: 'PLANSANDOFFERS_SET_USEROFFER_NEXT_PLAN_DURATION'; nextPlanDuration: number }
  | { type: 'PLANSANDOFFERS_REMOVE_USEROFFER_NEXT_PLAN_DURATION' }
  | {
      type: 'PLANSANDOFFERS_SET_SUBSCRIPTION_ID_FOR_RENEWAL_PERIOD_CHANGE';
      subscriptionIdForRenewalPeriodChange: string;
    }
  | { type: 'PLANSANDOFFERS_SET_STATUS_FETCH_USEROFFER'; status: RequestStatus }
  | { type: 'PLANSANDOFFERS_SET_STATUS_CANCEL_USEROFFER'; status: RequestStatus }
  | { type: 'PLANSANDOFFERS_SET_PREMIUM_FETCH_PRICE_STATUS'; status: RequestStatus }
  | { type: 'PLANSANDOFFERS_SET_PREMIUM_SUBMIT_OFFER_STATUS'; status: RequestStatus }
  | { type: 'PLANSANDOFFERS_SET_STATUS_FETCH_AVAILABLE_OFFERS_AND_PLANS'; status: RequestStatus }
  | { type: 'PLANSANDOFFERS_SET_STATUS_CHANGE_DURATION'; status: RequestStatus }
  | { type: 'PLANSANDOFFERS_SET_STATUS_CANCEL_CHANGE_DURATION'; status: RequestStatus };

export const setUserOffer = (userOffer: Partial<UserOffer>): PlansAndOffersAction => ({
  type: 'PLANSANDOFFERS_SET_USEROFFER',
  userOffer,
});
/** Also forgets the chosen plan, which may no longer be on sale. */
export const setPremiumPlans = (priceConfig: PremiumPlan[]): PlansAndOffersAction => ({
  type: 'PLANSANDOFFERS_SET_PREMIUM_OFFER_PRICE_CONFIG',
  priceConfig,
});
export const setSelectedPremiumPlan = (premiumPlan: PremiumPlan): PlansAndOffersAction => ({
  type: 'PLANSANDOFFERS_SET_SELECTED_PREMIUM_OFFER',
  premiumPlan,
});
export const resetPremiumPlans = (): PlansAndOffersAction => ({
  type: 'PLANSANDOFFERS_RESET_PREMIUM_OFFER_PRICE_CONFIG',
});
export const setAvailableOffers = (availableOffers: RenewalPlan[]): PlansAndOffersAction => ({
  type: 'PLANSANDOFFERS_SET_AVAILABLE_OFFERS',
  availableOffers,
});
export const addPlans = (plans: PlansByNumber): PlansAndOffersAction => ({ type: 'PLANSANDOFFERS_ADD_PLANS', plans });
export const setUserOfferNextPlanDuration = (nextPlanDuration: number): PlansAndOffersAction => ({
  type: 'PLANSANDOFFERS_SET_USEROFFER_NEXT_PLAN_DURATION',
  nextPlanDuration,
});
export const removeUserOfferNextPlanDuration = (): PlansAndOffersAction => ({
  type: 'PLANSANDOFFERS_REMOVE_USEROFFER_NEXT_PLAN_DURATION',
});
export const setSubscriptionIdForRenewalPeriodChange = (
  subscriptionIdForRenewalPeriodChange: string,
): PlansAndOffersAction => ({
  type: 'PLANSANDOFFERS_SET_SUBSCRIPTION_ID_FOR_RENEWAL_PERIOD_CHANGE',
  subscriptionIdForRenewalPeriodChange,
});
export const setFetchUserOfferStatus = (status: RequestStatus): PlansAndOffersAction => ({
  type: 'PLANSANDOFFERS_SET_STATUS_FETCH_USEROFFER',
  status,
});
export const setCancelUserOfferStatus = (status: RequestStatus): PlansAndOffersAction => ({
  type: 'PLANSANDOFFERS_SET_STATUS_CANCEL_USEROFFER',
  status,
});
/** A failure also forgets the plans and the chosen one. */
export const setPremiumPriceStatus = (status: RequestStatus): PlansAndOffersAction => ({
  type: 'PLANSANDOFFERS_SET_PREMIUM_FETCH_PRICE_STATUS',
  status,
});
export const setPremiumSubmitStatus = (status: RequestStatus): PlansAndOffersAction => ({
  type: 'PLANSANDOFFERS_SET_PREMIUM_SUBMIT_OFFER_STATUS',
  status,
});
export const setFetchAvailableOffersAndPlansStatus = (status: RequestStatus): PlansAndOffersAction => ({
  type: 'PLANSANDOFFERS_SET_STATUS_FETCH_AVAILABLE_OFFERS_AND_PLANS',
  status,
});
export const setChangeDurationStatus = (status: RequestStatus): PlansAndOffersAction => ({
  type: 'PLANSANDOFFERS_SET_STATUS_CHANGE_DURATION',
  status,
});
export const setCancelChangeDurationStatus = (status: RequestStatus): PlansAndOffersAction => ({
  type: 'PLANSANDOFFERS_SET_STATUS_CANCEL_CHANGE_DURATION',
  status,
});

const initialState: PlansAndOffersState = {
  statuses: {
    fetchUserOffer: RequestStatus.IDLE,
    cancelUserOffer: RequestStatus.IDLE,
    fetchUserPlanPremiumPrice: RequestStatus.IDLE,
    submitUserPlanPremium: RequestStatus.IDLE,
    fetchAvailableOffersAndPlans: RequestStatus.IDLE,
    changeDuration: RequestStatus.IDLE,
    cancelChangeDuration: RequestStatus.IDLE,
  },
  userOffer: {},
  premiumPlans: [],
  selectedPremiumPlan: {
    month: PREMIUM_CONSTANTS.DEFAULT_PREMIUM_PERIOD,
    price: 0,
    monthlyPrice: 0,
    yearlyPrice: 0,
    currencyCode: '',
    productId: '',
  },
  availableOffers: [],
  availablePlans: {},
  subscriptionIdForRenewalPeriodChange: '',
};

export function plansAndOffersReducer(state = initialState, action: PlansAndOffersAction): PlansAndOffersState {
  switch (action.type) {
    case 'PLANSANDOFFERS_SET_USEROFFER':
      return { ...state, userOffer: action.userOffer };
    case 'PLANSANDOFFERS_SET_PREMIUM_OFFER_PRICE_CONFIG':
      return {
        ...state,
        premiumPlans: action.priceConfig,
        selectedPremiumPlan: initialState.selectedPremiumPlan,
      };
    case 'PLANSANDOFFERS_SET_SELECTED_PREMIUM_OFFER':
      return { ...state, selectedPremiumPlan: action.premiumPlan };
    case 'PLANSANDOFFERS_RESET_PREMIUM_OFFER_PRICE_CONFIG':
      return { ...state, premiumPlans: initialState.premiumPlans };
    case 'PLANSANDOFFERS_SET_AVAILABLE_OFFERS':
      return { ...state, availableOffers: action.availableOffers };
    case 'PLANSANDOFFERS_ADD_PLANS':
      return { ...state, availablePlans: { ...state.availablePlans, ...action.plans } };
    case 'PLANSANDOFFERS_SET_USEROFFER_NEXT_PLAN_DURATION':
      return { ...state, userOffer: { ...state.userOffer, nextPlanDuration: action.nextPlanDuration } };
    case 'PLANSANDOFFERS_REMOVE_USEROFFER_NEXT_PLAN_DURATION': {
      const { nextPlanDuration: _, ...userOffer } = state.userOffer;
      return { ...state, userOffer };
    }
    case 'PLANSANDOFFERS_SET_SUBSCRIPTION_ID_FOR_RENEWAL_PERIOD_CHANGE':
      return { ...state, subscriptionIdForRenewalPeriodChange: action.subscriptionIdForRenewalPeriodChange };
    case 'PLANSANDOFFERS_SET_STATUS_FETCH_USEROFFER':
      return withStatuses(state, { fetchUserOffer: action.status });
    case 'PLANSANDOFFERS_SET_STATUS_CANCEL_USEROFFER':
      return withStatuses(state, { cancelUserOffer: action.status });
    case 'PLANSANDOFFERS_SET_PREMIUM_FETCH_PRICE_STATUS': {
      const { premiumPlans, selectedPremiumPlan } = action.status === RequestStatus.FAILED ? initialState : state;
      return {
        ...withStatuses(state, { fetchUserPlanPremiumPrice: action.status }),
        premiumPlans,
        selectedPremiumPlan,
      };
    }
    case 'PLANSANDOFFERS_SET_PREMIUM_SUBMIT_OFFER_STATUS':
      return withStatuses(state, { submitUserPlanPremium: action.status });
    case 'PLANSANDOFFERS_SET_STATUS_FETCH_AVAILABLE_OFFERS_AND_PLANS':
      return withStatuses(state, { fetchAvailableOffersAndPlans: action.status });
    case 'PLANSANDOFFERS_SET_STATUS_CHANGE_DURATION':
      return withStatuses(state, { changeDuration: action.status });
    case 'PLANSANDOFFERS_SET_STATUS_CANCEL_CHANGE_DURATION':
      return withStatuses(state, { cancelChangeDuration: action.status });
    default:
      return state;
  }
}
