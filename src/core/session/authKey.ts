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

/** A busy service refuses nothing. After a 401 the HTTP client ends the session, and keeps the language and the devices. */
const HARMLESS_STATUSES: unknown[] = [
  HttpStatus.REQUEST_TIMEOUT,
  HttpStatus.TOO_MANY_REQUESTS,
  HttpStatus.UNAUTHORIZED,
];

/** Neither a bad network nor a web page in place of the answer is a refusal. */
const isRefusal = (error: unknown) =>
  !isTransientFailure(error) &&
  !isAnswerLost(error) &&
  !HARMLESS_STATUSES.includes((error as ApiTransportError).status);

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
