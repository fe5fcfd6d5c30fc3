import { LOCAL_STORAGE_KEYS } from '../constants/storageKeys.ts';
import { RequestStatus } from '../store/requestStatus.ts';
import type { AppThunk } from '../store/types.ts';
import { fetchAuthKey } from './authKey.ts';
import { clearMfaLoginSession } from './mfaSession.ts';
import { setLoginStatus, setMfaUnusedRecoveryCodesCount } from './state.ts';
import type { LoginCompletion } from './types.ts';

/** Opens the session to which the service has agreed. A failure reaches the caller, and the user is not signed in. */
export const completeLogin =
  ({ accessToken, unusedRecoveryCodeCount }: LoginCompletion): AppThunk<Promise<void>> =>
  async (dispatch) => {
    if (!accessToken) throw new Error('No access token in response');
    localStorage.setItem(LOCAL_STORAGE_KEYS.ACCESS_TOKEN, accessToken);
    clearMfaLoginSession();
    // This request needs the new token.
    await dispatch(
      fetchAuthKey({
        errorWithoutKey: 'Dev Error: User Login Response (AuthKey or UserDeviceId) is not valid',
      }),
    );
    if (unusedRecoveryCodeCount !== undefined) dispatch(setMfaUnusedRecoveryCodesCount(unusedRecoveryCodeCount));
    dispatch(setLoginStatus(RequestStatus.SUCCEEDED));
  };
