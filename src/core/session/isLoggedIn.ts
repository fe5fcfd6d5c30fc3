import { LOCAL_STORAGE_KEYS } from '../constants/storageKeys.ts';

const { ACCESS_TOKEN, AUTH_KEY, USER_DEVICE_ID } = LOCAL_STORAGE_KEYS;

/** Read anew each time, since other windows also sign in and out. */
export const isLoggedIn = () => [ACCESS_TOKEN, AUTH_KEY, USER_DEVICE_ID].every((key) => localStorage.getItem(key));
