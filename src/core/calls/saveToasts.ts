import { showErrorToast, showSuccessToast } from '#ui/toast/toastNotifications.ts';
import { API_ERROR_CODES } from '../http/errorCodes.ts';
import { normalizeApiError } from '../http/errors.ts';
import { getIntl, type MessageId } from '../intl.ts';

/** Over a call the toast can be closed, since it covers what the user works with. */
export const showSaved = (message: MessageId, closable: boolean) =>
  showSuccessToast({ message: getIntl().formatMessage({ id: message }), closable });

/** Says what the service said, and where it said nothing, `message`. */
export function showSaveFailed(error: unknown, { heading, message }: { heading: MessageId; message: MessageId }) {
  const { errorCode, errorDescription } = normalizeApiError(error);
  const isExplained = errorCode !== API_ERROR_CODES.HTTP.UNKNOWN_ERROR && errorDescription;
  showErrorToast({
    heading: getIntl().formatMessage({ id: heading }),
    message: isExplained ? errorDescription : getIntl().formatMessage({ id: message }),
  });
}
