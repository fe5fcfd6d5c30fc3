import { sentryService } from '#services/sentry/sentryService.ts';
import { RequestStatus } from '../../store/requestStatus.ts';
import { createLoadOrder } from '../../store/staleAnswers.ts';
import type { AppThunk } from '../../store/types.ts';
import { selectNationalCountryIsoCode } from '../../user/selectors.ts';
import {
  filterPremiumProducts,
  isPlanShown,
  mergePricesWithOffers,
  pickDefaultPremiumPlan,
  saveSelectedPremiumPlan,
} from './premiumPlans.ts';
import { selectPremiumPlans, selectSelectedPremiumPlan } from './selectors.ts';
import { setPremiumPlans, setPremiumPriceStatus, setSelectedPremiumPlan } from './state.ts';

function reportAndFail(message: string): never {
  const error = new Error(message);
  sentryService.captureException({ error });
  throw error;
}

/** Selects the first premium plan that runs for so many months, if there is one. */
export const choosePremiumPlanPeriod =
  (months: number): AppThunk =>
  (dispatch, getState) => {
    const plan = selectPremiumPlans(getState()).find(({ month }) => month === months);
    if (!plan) return;
    saveSelectedPremiumPlan(plan);
    dispatch(setSelectedPremiumPlan(plan));
  };

const startPlansLoad = createLoadOrder();

/** Loads the premium plans with their prices, and preselects one. A failure shows in the status only. */
export const loadPremiumPlans =
  (discountCode?: string): AppThunk<Promise<void>> =>
  async (dispatch, getState, { plansAndOffersService }) => {
    const locationCountryCode = selectNationalCountryIsoCode(getState());
    const currentPlan = selectSelectedPremiumPlan(getState());
    const isLatest = startPlansLoad();
    dispatch(setPremiumPriceStatus(RequestStatus.LOADING));
    try {
      const offers = filterPremiumProducts((await plansAndOffersService.fetchAvailableUserOffer()).offers);
      const productIds = offers.map(({ offerProductId }) => offerProductId).filter(Boolean);
      if (productIds.length === 0) {
        reportAndFail('Premium offer id is not represented in the available user offers array');
      }
      const { productPrices } = await plansAndOffersService.fetchProductPrices({
        productIds,
        discountCode,
        locationCountryCode,
      });
      if (!isLatest()) return;
      if (!productPrices?.length) {
        reportAndFail('Premium offer price config is not in the available productPrices array');
      }
      const plans = mergePricesWithOffers(productPrices, offers).filter(isPlanShown);
      dispatch(setPremiumPlans(plans));
      const preselected = pickDefaultPremiumPlan(plans, currentPlan);
      if (preselected) dispatch(choosePremiumPlanPeriod(preselected.month));
      dispatch(setPremiumPriceStatus(RequestStatus.SUCCEEDED));
    } catch {
      if (isLatest()) dispatch(setPremiumPriceStatus(RequestStatus.FAILED));
    }
  };
