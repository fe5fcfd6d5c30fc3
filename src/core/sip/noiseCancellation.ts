import { AnalyticsEvent } from '../analytics/events.ts';
import { handleApiError } from '../http/handleApiError.ts';
import { awaitChange } from '../http/lostAnswer.ts';
import { RequestStatus } from '../store/requestStatus.ts';
import type { AppThunk } from '../store/types.ts';
import { setNoiseSuppressionEnabled, setUpdateCallNoiseCancellationStatus } from './actions.ts';
import { selectIsNoiseSuppressionEnabled } from './selectors.ts';

/** Switches it for the account, from the next call on. Tells the user of a failure. */
export const toggleNoiseCancellation =
  (enabled: boolean): AppThunk<Promise<void>> =>
  async (dispatch, getState, { analyticsService, userService }) => {
    dispatch(setUpdateCallNoiseCancellationStatus(RequestStatus.LOADING));
    try {
      const isPushed = () => selectIsNoiseSuppressionEnabled(getState()) === enabled;
      await awaitChange(userService.toggleCallNoiseCancellationStatus({ enabled }), isPushed);
      dispatch(setNoiseSuppressionEnabled(enabled));
      analyticsService.pushToDataLayer({
        event: AnalyticsEvent.NOISE_CANCELLATION,
        variables: { noise_cancellation: enabled ? 'on' : 'off' },
      });
      dispatch(setUpdateCallNoiseCancellationStatus(RequestStatus.SUCCEEDED));
    } catch (error) {
      dispatch(setUpdateCallNoiseCancellationStatus(RequestStatus.FAILED));
      handleApiError({ error });
    }
  };
