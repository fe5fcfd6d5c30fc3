import { LOCAL_STORAGE_KEYS } from '../constants/storageKeys.ts';
import { type ApiTransportError, HttpStatus, isTransientFailure } from '../http/errors.ts';
import { isAnswerLost, repeatIfLost } from '../http/lostAnswer.ts';
import { RequestStatus } from '../store/requestStatus.ts';
import type { AppThunk } from '../store/types.ts';
import { hardReset } from './hardReset.ts';
import { isLoggedIn } from './isLoggedIn.ts';
import { setRenewAuthKeyStatus } from './state.ts';

/** Gets a new key to the channel of pushes. A failure reaches the caller. */
export const fetchAuthKey =
  ({ errorWithoutKey }: { errorWithoutKey: string }): AppThunk<Promise<void>> =>
  async (_dispatch, _getState, { authService }) => {
    const { key, userDeviceId } = await repeatIfLost(authService.renewAuthKey);
    if (!key || !userDeviceId) throw new Error(errorWithoutKey);
    localStorage.setItem(LOCAL_STORAGE_KEYS.AUTH_KEY, key);
    localStorage.setItem(LOCAL_STORAGE_KEYS.USER_DEVICE_ID, userDeviceId);
  };

const BUSY_STATUSES: unknown[] = [HttpStatus.REQUEST_TIMEOUT, HttpStatus.TOO_MANY_REQUESTS];

/** A bad network, a web page in place of the answer, and a failing or busy service refuse nothing. */
const isRefusal = (error: unknown) =>
  !isTransientFailure(error) && !isAnswerLost(error) && !BUSY_STATUSES.includes((error as ApiTransportError).status);

/** The channel no longer accepts its key. When the service gives no other one, the session is over. */
export const refreshAuthKey = (): AppThunk<Promise<void>> => async (dispatch) => {
  dispatch(setRenewAuthKeyStatus(RequestStatus.LOADING));
  try {
    if (!isLoggedIn()) throw new Error('Dev Error: Necessarily Tokens are not exist, Logout the User');
    await dispatch(fetchAuthKey({ errorWithoutKey: 'Dev Error: Renew Auth Key Response is not valid' }));
    dispatch(setRenewAuthKeyStatus(RequestStatus.SUCCEEDED));
  } catch (error) {
    dispatch(setRenewAuthKeyStatus(RequestStatus.FAILED));
    if (isRefusal(error)) hardReset();
  }
};
