import { AppRoute } from '../constants/routes.ts';
import { LOCAL_STORAGE_KEYS } from '../constants/storageKeys.ts';

/** Ends a session that the service no longer accepts, and loads the program anew at the login. */
export function resetSession(): void {
  sessionStorage.clear();
  for (const key of [
    LOCAL_STORAGE_KEYS.ACCESS_TOKEN,
    LOCAL_STORAGE_KEYS.AUTH_KEY,
    LOCAL_STORAGE_KEYS.USER_DEVICE_ID,
    LOCAL_STORAGE_KEYS.BROWSER_TABS_ACTIVE_ID,
    LOCAL_STORAGE_KEYS.SIP_INSTANCE_ID,
  ]) {
    localStorage.removeItem(key);
  }
  location.replace(AppRoute.ROOT);
}
