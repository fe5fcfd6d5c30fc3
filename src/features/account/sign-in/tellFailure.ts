import { API_ERROR_CODES } from '#core/http/errorCodes.ts';
import { gotNoAnswer, isApiError, isRequestAbortedError } from '#core/http/errors.ts';
import { handleApiError } from '#core/http/handleApiError.ts';
import { translate } from '#core/intl.ts';
import { showErrorToast } from '#ui/toast/toastNotifications.ts';

/**
 * Shows a failure as a toast. A network failure is named as such, so that the user does not suspect what they typed.
 */
export function tellFailure(error: unknown): void {
  const isNetworkBad = gotNoAnswer(error) || !navigator.onLine;
  if (isNetworkBad && !isRequestAbortedError(error)) {
    showErrorToast({ message: translate('Login.no_connection') });
  } else {
    handleApiError({ error: isApiError(error) ? error : API_ERROR_CODES.HTTP.UNKNOWN_ERROR });
  }
}
