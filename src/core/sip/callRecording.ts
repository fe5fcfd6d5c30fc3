import { showErrorToast } from '#ui/toast/toastNotifications.ts';
import { isRequestAbortedError } from '../http/errors.ts';
import { repeatIfLost } from '../http/lostAnswer.ts';
import { translate } from '../intl.ts';
import { RequestStatus } from '../store/requestStatus.ts';
import type { AppThunk } from '../store/types.ts';
import { setCancelCallRecordingStatus } from './actions.ts';
import { setCallRecordingStatus } from './callRecords.ts';
import { CallRecordingStatus } from './types.ts';

/** Has the service stop the recording of a call. Tells the user of a failure. */
export const cancelRecordingOfCall =
  ({ transactionId }: { transactionId: string }): AppThunk<Promise<void>> =>
  async (dispatch, _getState, { voipService }) => {
    dispatch(setCancelCallRecordingStatus(RequestStatus.LOADING));
    try {
      await repeatIfLost(() => voipService.cancelCallRecording({ transactionId }));
      dispatch(
        setCallRecordingStatus({
          propCallIdTransaction: transactionId,
          propCallStatusCallRecording: CallRecordingStatus.CANCELLED,
        }),
      );
      dispatch(setCancelCallRecordingStatus(RequestStatus.SUCCEEDED));
    } catch (error) {
      dispatch(setCancelCallRecordingStatus(RequestStatus.FAILED));
      if (isRequestAbortedError(error)) return;
      showErrorToast({
        heading: translate('Notifications.Toast.title_error'),
        message: translate('Errors.oops'),
      });
    }
  };
