import { showErrorToast, showSuccessToast } from '#ui/toast/toastNotifications.ts';
import { callTranscriptionApi } from '../../calls/call-transcription/api.ts';
import { addCallLogFromPush } from '../../calls/operations.ts';
import { readCallLogChanges } from '../../calls/readers.ts';
import { removeCallLogsFromStore, setAllCallLogsAsSeen, updateCallLog } from '../../calls/state.ts';
import { RecordingProcessStatus } from '../../calls/types.ts';
import { getSessionSignal } from '../../http/requestSteps.ts';
import { type MessageId, translate } from '../../intl.ts';
import type { AppThunk } from '../../store/types.ts';
import { readIds, readKey, readPayload } from './payloads.ts';

const { getCallRecordingTranscription, getCallEvaluation } = callTranscriptionApi.endpoints;
const { READY, ERROR, IN_PROGRESS } = RecordingProcessStatus;

export const pubNubMessageHandlerPageCallsNewCallLog = (payload: unknown) =>
  addCallLogFromPush({ callLog: { id: readKey('id', payload), ...readPayload(readCallLogChanges, payload) } });

/** Loads the finished transcript or evaluation before it tells the user, so that it opens at once. */
const announce =
  (query: AppThunk<PromiseLike<unknown>>, message: MessageId): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const session = getSessionSignal();
    await dispatch(query);
    if (!session.aborted) showSuccessToast({ message: translate(message) });
  };

export const pubNubMessageHandlerPageCallsChangeCallLog = (payload: unknown): AppThunk<Promise<void>> => {
  const callLogId = readKey('callLogId', payload);
  const changes = readPayload(readCallLogChanges, payload);
  const { transcriptionStatus, evaluationStatus } = changes.callRecording ?? {};
  const query = { subscribe: false, forceRefetch: true };

  return async (dispatch) => {
    // The call is updated first, so that a push that waits for its transcript cannot undo a later one.
    dispatch(updateCallLog(callLogId, changes));
    if (transcriptionStatus === READY && (!evaluationStatus || evaluationStatus === IN_PROGRESS)) {
      await dispatch(
        announce(
          getCallRecordingTranscription.initiate({ callLogId }, query),
          'Features.CallTranscription.GenerateTranscription.success_toast_message',
        ),
      );
    }
    if (transcriptionStatus === ERROR) {
      showErrorToast({ message: translate('Features.CallTranscription.GenerateTranscription.error_toast_message') });
    }
    if (evaluationStatus === READY) {
      await dispatch(
        announce(
          getCallEvaluation.initiate({ callLogId }, query),
          'Features.CallTranscription.CallEvaluation.success_toast_message',
        ),
      );
    }
    if (evaluationStatus === ERROR) {
      showErrorToast({ message: translate('Features.CallTranscription.CallEvaluation.error_toast_message') });
    }
  };
};

export const pubNubMessageHandlerPageCallsDeleteCallLog = (payload: unknown) =>
  removeCallLogsFromStore(readIds(payload));

export const pubNubMessageHandlerPageCallsReadCallLog = () => setAllCallLogsAsSeen();
