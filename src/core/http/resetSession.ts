import { AppRoute } from '../constants/routes.ts';
import { LOCAL_STORAGE_KEYS } from '../constants/storageKeys.ts';
import { leaveLostSession } from './lostSession.ts';

/** Removes what makes this a signed-in program; the device, the language and other choices stay known. */
export function removeSessionKeys(): void {
  for (const key of [
    LOCAL_STORAGE_KEYS.ACCESS_TOKEN,
    LOCAL_STORAGE_KEYS.AUTH_KEY,
    LOCAL_STORAGE_KEYS.USER_DEVICE_ID,
    LOCAL_STORAGE_KEYS.BROWSER_TABS_ACTIVE_ID,
    LOCAL_STORAGE_KEYS.SIP_INSTANCE_ID,
  ]) {
    localStorage.removeItem(key);
  }
}

/** Ends a session that the service no longer accepts, and loads the program anew at the login. A call may end first. */
export function resetSession(): void {
  leaveLostSession(() => {
    sessionStorage.clear();
    removeSessionKeys();
    location.replace(AppRoute.ROOT);
  });
}
