import { showErrorToast } from '#ui/toast/toastNotifications.ts';
import { API_ERROR_CODES } from '../../http/errorCodes.ts';
import { normalizeApiError } from '../../http/errors.ts';
import { handleApiError } from '../../http/handleApiError.ts';
import { type MessageId, translate } from '../../intl.ts';
import type { AppDispatch } from '../../store/types.ts';
import { openLackOfCreditsModal, openTranscriptionLimitReachedModal } from './state.ts';

const { CALL_TRANSCRIPTION, GENERAL } = API_ERROR_CODES;

const showError = (id: MessageId) => showErrorToast({ message: translate(id) });

/** Tells the user why there is no transcript. It uses a dialog if the user can do something about it. */
export function explainNoTranscript(failure: unknown, dispatch: AppDispatch): void {
  switch (normalizeApiError(failure).errorCode) {
    case CALL_TRANSCRIPTION.CALL_RECORDING_DURATION_TOO_SHORT:
      showError('Features.CallTranscription.GenerateTranscription.error_toast_call_recording_duration_too_short');
      break;
    case CALL_TRANSCRIPTION.USER_NOT_ALLOWED_TO_USE_CREDITS_FOR_TRANSCRIPTIONS:
      dispatch(openTranscriptionLimitReachedModal());
      break;
    case GENERAL.OUT_OF_GLOBAL_CREDITS:
      dispatch(openLackOfCreditsModal());
      break;
    default:
      handleApiError({ error: failure });
  }
}

export function explainNoEvaluation(failure: unknown): void {
  const { errorCode } = normalizeApiError(failure);
  if (errorCode === CALL_TRANSCRIPTION.TRANSCRIPTION_TOO_SHORT_FOR_CALL_EVALUATION) {
    showError('Features.CallTranscription.CallEvaluation.evaluation_too_short');
  } else {
    handleApiError({ error: failure });
  }
}
