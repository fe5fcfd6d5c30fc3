/*
 * Loads plan statistics for the given numbers into the store and, if the page was opened with the
 * link for it, marks a subscription for a change of its renewal period. The status goes from
 * loading to succeeded or failed, and a failure of any step in between ends in the same `catch`.
 */
import { hasSubscriptionUpdateParam, isCategoryPlanAutoRenewable } from '../billing/plans-and-offers/renewal.ts';
import { setSubscriptionIdForRenewalPeriodChange } from '../billing/plans-and-offers/state.ts';
import { RequestStatus } from '../store/requestStatus.ts';
import { askForCurrent } from '../store/staleAnswers.ts';
import type { AppThunk } from '../store/types.ts';
import { selectCategoriesStatistics } from './selectors.ts';
import { setCategoriesStatistics, setFetchStatisticsStatus } from './state.ts';
import type { Category, CategoryStatistics } from './types.ts';

/** The first subscription whose renewal period can be changed. */
const findRenewableSubscription = (categories: Category[], statistics: CategoryStatistics[]) =>
  categories.find((category) => {
    // A number without statistics is passed over, since its plan cannot be judged.
    const categoryStatistics = statistics.find(({ categoryId }) => categoryId === category.id);
    return categoryStatistics && isCategoryPlanAutoRenewable({ category, categoryStatistics });
  })?.subscriptionId;

/** Loads what is used of the numbers' plans. Never fails: the status tells of the outcome. */
export const loadCategoriesStatistics =
  (categories: Category[]): AppThunk<Promise<void>> =>
  async (dispatch, getState, { plansAndOffersService }) => {
    // With no numbers, no request is sent and the status stays as it was.
    if (categories.length === 0) return;
    const categoryIds = categories.map(({ id }) => id);
    dispatch(setFetchStatisticsStatus(RequestStatus.LOADING));
    try {
      const { planStatistics } = await askForCurrent(
        () => selectCategoriesStatistics(getState()),
        () => plansAndOffersService.fetchPlansStatistics({ categoryIds }),
      );
      // Checked before anything is stored, so after a bad answer the earlier statistics remain. An
      // answer that lacks some of the numbers passes.
      if (!planStatistics.every(({ categoryId }) => categoryIds.includes(categoryId))) {
        throw new Error('Dev Error: Response data invalid');
      }
      dispatch(setCategoriesStatistics(planStatistics));

      const subscriptionId = hasSubscriptionUpdateParam() && findRenewableSubscription(categories, planStatistics);
      // Skipped without the link, without a renewable plan, or when the number found has no
      // subscription id.
      if (subscriptionId) dispatch(setSubscriptionIdForRenewalPeriodChange(subscriptionId));
      // Comes last, so whoever sees the success also finds the statistics and the chosen
      // subscription in place.
      dispatch(setFetchStatisticsStatus(RequestStatus.SUCCEEDED));
    } catch {
      dispatch(setFetchStatisticsStatus(RequestStatus.FAILED));
    }
  };
