import { showErrorToast, showSuccessToast } from '#ui/toast/toastNotifications.ts';
import { API_ERROR_CODES } from '../http/errorCodes.ts';
import { normalizeApiError } from '../http/errors.ts';
import { type MessageId, translate } from '../intl.ts';

/** During a call the toast has a close button, since it covers controls. */
export const showSaved = (message: MessageId, closable: boolean) =>
  showSuccessToast({ message: translate(message), closable });

/** Shows the service's description of the failure, or `message` if there is none. */
export function showSaveFailed(error: unknown, { heading, message }: { heading: MessageId; message: MessageId }) {
  const { errorCode, errorDescription } = normalizeApiError(error);
  const isExplained = errorCode !== API_ERROR_CODES.HTTP.UNKNOWN_ERROR && errorDescription;
  showErrorToast({
    heading: translate(heading),
    message: isExplained ? errorDescription : translate(message),
  });
}
