import { LOCAL_STORAGE_KEYS } from '../constants/storageKeys.ts';
import { isSessionLost } from '../http/lostSession.ts';

const { ACCESS_TOKEN, AUTH_KEY, USER_DEVICE_ID } = LOCAL_STORAGE_KEYS;

/** Read anew each time, since other windows also sign in and out. A window that still has a call stays as it is. */
export const isLoggedIn = () =>
  isSessionLost() || [ACCESS_TOKEN, AUTH_KEY, USER_DEVICE_ID].every((key) => localStorage.getItem(key));
