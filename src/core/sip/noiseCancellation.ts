import { AnalyticsEvent } from '../analytics/events.ts';
import { handleApiError } from '../http/handleApiError.ts';
import { RequestStatus } from '../store/requestStatus.ts';
import type { AppThunk } from '../store/types.ts';
import { setNoiseSuppressionEnabled, setUpdateCallNoiseCancellationStatus } from './actions.ts';

/** Switches it for the account, from the next call on. Tells the user of a failure. */
export const toggleNoiseCancellation =
  (enabled: boolean): AppThunk<Promise<void>> =>
  async (dispatch, _getState, { analyticsService, userService }) => {
    dispatch(setUpdateCallNoiseCancellationStatus(RequestStatus.LOADING));
    try {
      await userService.toggleCallNoiseCancellationStatus({ enabled });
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
