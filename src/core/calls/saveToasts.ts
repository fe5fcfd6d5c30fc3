import { showErrorToast, showSuccessToast } from '#ui/toast/toastNotifications.ts';
import { API_ERROR_CODES } from '../http/errorCodes.ts';
import { normalizeApiError } from '../http/errors.ts';
import { type MessageId, translate } from '../intl.ts';

/** Over a call the toast can be closed, since it covers what the user works with. */
export const showSaved = (message: MessageId, closable: boolean) =>
  showSuccessToast({ message: translate(message), closable });

/** Says what the service said, and where it said nothing, `message`. */
export function showSaveFailed(error: unknown, { heading, message }: { heading: MessageId; message: MessageId }) {
  const { errorCode, errorDescription } = normalizeApiError(error);
  const isExplained = errorCode !== API_ERROR_CODES.HTTP.UNKNOWN_ERROR && errorDescription;
  showErrorToast({
    heading: translate(heading),
    message: isExplained ? errorDescription : translate(message),
  });
}
