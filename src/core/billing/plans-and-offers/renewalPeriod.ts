import { showErrorToast, showSuccessToast } from '#ui/toast/toastNotifications.ts';
import { AnalyticsEvent } from '../../analytics/events.ts';
import {
  selectCategories,
  selectCategoryBySubscriptionId,
  selectCategoryStatistics,
} from '../../categories/selectors.ts';
import { removeCategoryNextPlanDuration, updateCategoryNextPlanDuration } from '../../categories/state.ts';
import { loadCategoriesStatistics } from '../../categories/statistics.ts';
import { DURATION_CHANGE_ERRORS } from '../../http/errorCodes.ts';
import { isRequestAbortedError } from '../../http/errors.ts';
import { awaitChange, isAnswerLost } from '../../http/lostAnswer.ts';
import { translate } from '../../intl.ts';
import { RequestStatus } from '../../store/requestStatus.ts';
import type { RootState } from '../../store/rootReducer.ts';
import type { AppThunk } from '../../store/types.ts';
import { isCategoryPlanAutoRenewable, isPaidByCreditCard, isUserOfferAutoRenewable } from './renewal.ts';
import { selectAvailableOffers, selectAvailablePlans, selectUserOffer } from './selectors.ts';
import {
  removeUserOfferNextPlanDuration,
  setCancelChangeDurationStatus,
  setChangeDurationStatus,
  setUserOfferNextPlanDuration,
} from './state.ts';
import type { DurationChange, DurationChangeResult, RenewalPlan } from './types.ts';
import { loadUserOffer } from './userOffer.ts';

type RenewalPeriodChange = DurationChange & {
  /** In months. */
  currentPlanDuration: number;
  nextPlanDuration: number;
  additionallyApplyToPremiumOffer: boolean;
  additionallyApplyToAllNumbers: boolean;
};

type Subscription = { subscriptionId?: string; plans?: RenewalPlan[] };

function selectChangeableOffer(state: RootState): Subscription[] {
  const offer = selectUserOffer(state);
  const isChangeable = isUserOfferAutoRenewable({ offer }) && isPaidByCreditCard({ product: offer });
  return isChangeable ? [{ subscriptionId: offer.subscriptionId, plans: selectAvailableOffers(state) }] : [];
}

const selectChangeableNumbers = (state: RootState): Subscription[] =>
  selectCategories(state)
    .filter((category) => {
      const categoryStatistics = selectCategoryStatistics(category.id)(state);
      const isAutoRenewable = categoryStatistics && isCategoryPlanAutoRenewable({ category, categoryStatistics });
      return isAutoRenewable && isPaidByCreditCard({ product: category });
    })
    .map(({ subscriptionId, virtualPhoneNumber }) => ({
      subscriptionId,
      plans: selectAvailablePlans(state)[virtualPhoneNumber.number],
    }));

/** The change that the user chose, then those of the other subscriptions that can take the same period. */
function listChanges(state: RootState, change: RenewalPeriodChange): DurationChange[] {
  const changes = [{ subscriptionId: change.subscriptionId, productId: change.productId }];
  const others = [
    ...(change.additionallyApplyToPremiumOffer ? selectChangeableOffer(state) : []),
    ...(change.additionallyApplyToAllNumbers ? selectChangeableNumbers(state) : []),
  ];
  for (const { subscriptionId, plans } of others) {
    const plan = plans?.find(({ months }) => months === change.nextPlanDuration);
    const isListed = changes.some((listed) => listed.subscriptionId === subscriptionId);
    if (subscriptionId && plan && !isListed) changes.push({ subscriptionId, productId: plan.productId });
  }
  return changes;
}

const storeNextPlanDuration =
  (subscriptionId: string, nextPlanDuration: number): AppThunk =>
  (dispatch, getState) => {
    if (subscriptionId === selectUserOffer(getState()).subscriptionId) {
      dispatch(setUserOfferNextPlanDuration(nextPlanDuration));
      return;
    }
    for (const { id, subscriptionId: ownId } of selectCategories(getState())) {
      if (ownId === subscriptionId) dispatch(updateCategoryNextPlanDuration({ categoryId: id, nextPlanDuration }));
    }
  };

const getToastTexts = (outcome: 'changed' | 'changed_partially' | 'change_cancelled' | 'payment_method_expired') => ({
  heading: translate(`RenewalPeriod.Notifications.renewal_period_${outcome}_title`),
  message: translate(`RenewalPeriod.Notifications.renewal_period_${outcome}_description`),
});

const showGeneralFailure = () =>
  showErrorToast({ heading: translate('Notifications.Toast.title_error'), message: translate('Errors.oops') });

const isCardExpired = ({ error }: DurationChangeResult) =>
  error === DURATION_CHANGE_ERRORS.DEFAULT_PAYMENT_METHOD_EXPIRED;

/** After a lost answer only the service can tell which periods hold, and so what it will charge. */
const readPeriodsAgain = (): AppThunk<Promise<unknown>> => (dispatch, getState) =>
  Promise.all([
    selectUserOffer(getState()).subscriptionId && dispatch(loadUserOffer()),
    dispatch(loadCategoriesStatistics(selectCategories(getState()))),
  ]);

function selectPeriods(state: RootState, subscriptionId: string) {
  const category = selectCategoryBySubscriptionId(subscriptionId)(state);
  return category ? selectCategoryStatistics(category.id)(state) : selectUserOffer(state);
}

/**
 * Sends the changes, and gives the result of each. After a lost answer, those that are in force have been accepted, unless
 * none of them is new: some of the subscriptions may have had this period before.
 */
const sendChanges =
  (changes: DurationChange[], months: number): AppThunk<Promise<DurationChangeResult[]>> =>
  async (dispatch, getState, { plansAndOffersService }) => {
    const isInForce = ({ subscriptionId }: DurationChange) => {
      const periods = selectPeriods(getState(), subscriptionId);
      return (periods?.nextPlanDuration ?? periods?.planDuration) === months;
    };
    const newChanges = changes.filter((change) => !isInForce(change));
    try {
      return await plansAndOffersService.changeDurations(changes);
    } catch (error) {
      if (!isAnswerLost(error)) throw error;
      await dispatch(readPeriodsAgain());
      if (!newChanges.some(isInForce)) throw error;
      return changes.filter(isInForce);
    }
  };

/** Changes how many months the next renewal buys, and tells the user how it went. */
export const changeRenewalPeriod =
  (change: RenewalPeriodChange): AppThunk<Promise<void>> =>
  async (dispatch, getState, { analyticsService }) => {
    const isOffer = change.subscriptionId === selectUserOffer(getState()).subscriptionId;
    const changes = listChanges(getState(), change);
    dispatch(setChangeDurationStatus(RequestStatus.LOADING));
    try {
      const results = await dispatch(sendChanges(changes, change.nextPlanDuration));
      analyticsService.pushToDataLayer({
        event: isOffer ? AnalyticsEvent.RENEWAL_PERIOD_OFFER_UPDATE : AnalyticsEvent.RENEWAL_PERIOD_PLAN_UPDATE,
        variables: {
          current_renewal_period: change.currentPlanDuration,
          future_renewal_period: change.nextPlanDuration,
          additionally_apply_to_premium_offer: change.additionallyApplyToPremiumOffer ? 'Yes' : 'No',
          additionally_apply_to_all_numbers: change.additionallyApplyToAllNumbers ? 'Yes' : 'No',
        },
      });

      // A subscription that the answer does not name counts as refused.
      const accepted = changes.filter(({ subscriptionId }) =>
        results.some((result) => result.subscriptionId === subscriptionId && !result.error),
      );
      for (const { subscriptionId } of accepted)
        dispatch(storeNextPlanDuration(subscriptionId, change.nextPlanDuration));

      if (accepted.length > 0) {
        showSuccessToast(getToastTexts(accepted.length < changes.length ? 'changed_partially' : 'changed'));
      } else if (results.length > 0 && results.every(isCardExpired)) {
        showErrorToast(getToastTexts('payment_method_expired'));
      } else {
        showGeneralFailure();
      }
      dispatch(setChangeDurationStatus(accepted.length > 0 ? RequestStatus.SUCCEEDED : RequestStatus.FAILED));
    } catch (error) {
      if (!isRequestAbortedError(error)) showGeneralFailure();
      dispatch(setChangeDurationStatus(RequestStatus.FAILED));
    }
  };

/** Takes back a change that waits for the next renewal, and tells the user how it went. */
export const cancelRenewalPeriodChange =
  ({ subscriptionId }: { subscriptionId: string }): AppThunk<Promise<void>> =>
  async (dispatch, getState, { plansAndOffersService, analyticsService }) => {
    const category = selectCategoryBySubscriptionId(subscriptionId)(getState());
    dispatch(setCancelChangeDurationStatus(RequestStatus.LOADING));
    try {
      await awaitChange(plansAndOffersService.cancelChangeDuration({ subscriptionId }), async () => {
        await dispatch(readPeriodsAgain());
        return selectPeriods(getState(), subscriptionId)?.nextPlanDuration === undefined;
      });
      dispatch(category ? removeCategoryNextPlanDuration(category.id) : removeUserOfferNextPlanDuration());
      analyticsService.pushToDataLayer({
        event: category
          ? AnalyticsEvent.RENEWAL_PERIOD_PLAN_UPDATE_CANCELLED
          : AnalyticsEvent.RENEWAL_PERIOD_OFFER_UPDATE_CANCELLED,
      });
      showSuccessToast(getToastTexts('change_cancelled'));
      dispatch(setCancelChangeDurationStatus(RequestStatus.SUCCEEDED));
    } catch (error) {
      if (!isRequestAbortedError(error)) showGeneralFailure();
      dispatch(setCancelChangeDurationStatus(RequestStatus.FAILED));
    }
  };
