import { AnalyticsEvent } from '../../analytics/events.ts';
import { buildDataLayerVariables } from '../../analytics/pageVariables.ts';
import { awaitChange } from '../../http/lostAnswer.ts';
import { RequestStatus } from '../../store/requestStatus.ts';
import { askForCurrent } from '../../store/staleAnswers.ts';
import type { AppThunk } from '../../store/types.ts';
import { hasSubscriptionUpdateParam, isUserOfferAutoRenewable } from './renewal.ts';
import { selectRenewalPeriodSubscriptionId, selectUserOffer } from './selectors.ts';
import {
  setCancelUserOfferStatus,
  setFetchUserOfferStatus,
  setSubscriptionIdForRenewalPeriodChange,
  setUserOffer,
} from './state.ts';
import { OfferStatus } from './types.ts';

/** Loads the user's premium subscription. A failure shows in the status only. */
export const loadUserOffer =
  (): AppThunk<Promise<void>> =>
  async (dispatch, getState, { plansAndOffersService }) => {
    dispatch(setFetchUserOfferStatus(RequestStatus.LOADING));
    const { isFailure, userOffer: offer } = await askForCurrent(
      () => selectUserOffer(getState()),
      plansAndOffersService.fetchUserOfferInfo,
    );
    if (isFailure) {
      dispatch(setFetchUserOfferStatus(RequestStatus.FAILED));
      return;
    }
    dispatch(setUserOffer(offer));

    const canMark = hasSubscriptionUpdateParam() && !selectRenewalPeriodSubscriptionId(getState());
    if (canMark && offer.subscriptionId && isUserOfferAutoRenewable({ offer })) {
      dispatch(setSubscriptionIdForRenewalPeriodChange(offer.subscriptionId));
    }
    dispatch(setFetchUserOfferStatus(RequestStatus.SUCCEEDED));
  };

/** Stops the renewal of Premium. A failure reaches the caller, who tells the user. */
export const unsubscribePremiumOffer =
  ({ subscriptionId }: { subscriptionId: string }): AppThunk<Promise<void>> =>
  async (dispatch, getState, { plansAndOffersService, analyticsService }) => {
    dispatch(setCancelUserOfferStatus(RequestStatus.LOADING));
    try {
      await awaitChange(plansAndOffersService.cancelUserOfferSubscription({ subscriptionId }), async () => {
        await dispatch(loadUserOffer());
        return selectUserOffer(getState()).status === OfferStatus.CANCELLED;
      });
      analyticsService.pushToDataLayer({ event: AnalyticsEvent.PREMIUM_UNSUBSCRIBE_SUCCESS });
      analyticsService.pushToDataLayer({
        event: AnalyticsEvent.FUNNEL_ANALYTICS_PREMIUM_UNSUBSCRIBE,
        variables: buildDataLayerVariables(),
      });
      void dispatch(loadUserOffer());
      dispatch(setCancelUserOfferStatus(RequestStatus.SUCCEEDED));
    } catch (error) {
      dispatch(setCancelUserOfferStatus(RequestStatus.FAILED));
      throw error;
    }
  };
