import { sentryService } from '#services/sentry/sentryService.ts';
import { showErrorToast } from '#ui/toast/toastNotifications.ts';
import { API_ERROR_CODES, getApiErrorMessage } from './errorCodes.ts';
import { type ApiError, isApiError, normalizeApiError } from './errors.ts';

type Options = {
  /** Any failure, or the bare code whose message the user shall read. */
  error: unknown;
  showToast?: boolean;
  /** Reports a fault of the program; a failure that the service answered is none. */
  reportToSentry?: boolean;
};

/** Tells the user of a failure, and returns it for the caller to act on. Requests that we cancelled stay silent. */
export function handleApiError({
  error,
  showToast = true,
  reportToSentry = false,
}: Options): Pick<ApiError, 'errorCode' | 'errorDescription'> {
  const { errorCode, errorDescription } = normalizeApiError(error);
  if (showToast && errorCode !== API_ERROR_CODES.GENERAL.REQUEST_ABORTED) {
    showErrorToast({ message: errorDescription ?? getApiErrorMessage(errorCode) });
  }
  if (reportToSentry && !isApiError(error)) {
    sentryService.captureException({ error: new Error(JSON.stringify({ errorCode, errorDescription })) });
  }
  return { errorCode, errorDescription };
}
