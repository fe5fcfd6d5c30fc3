import { handleOutOfCredits } from '#core/billing/credits/outOfCredits.ts';
import { API_ERROR_CODES } from '#core/http/errorCodes.ts';
import { normalizeApiError } from '#core/http/errors.ts';
import { handleApiError } from '#core/http/handleApiError.ts';
import type { AppThunk } from '#core/store/types.ts';

/** Tells the user why a call was not placed. The caller handles a number that the service refuses. */
export const handleFailedCall =
  (error: unknown, onInvalidNumber: () => void): AppThunk =>
  (dispatch) => {
    const { errorCode } = normalizeApiError(error);
    if (errorCode === API_ERROR_CODES.CALLING.INVALID_CALLEE_NUMBER) onInvalidNumber();
    else if (errorCode === API_ERROR_CODES.CREDITS.OUT_OF_CREDITS) dispatch(handleOutOfCredits());
    else handleApiError({ error });
  };
