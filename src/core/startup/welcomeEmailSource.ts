import { SESSION_STORAGE_KEYS } from '../constants/storageKeys.ts';

/** The link in the welcome e-mail has this value as its `source`. */
export const WELCOME_EMAIL_SOURCE = 'welcome-email';

const KEY = SESSION_STORAGE_KEYS.NAVIGATION_SOURCE;

/* Remembered while the user signs in. */

export const saveWelcomeEmailNavigationSource = (): void => sessionStorage.setItem(KEY, WELCOME_EMAIL_SOURCE);
export const isWelcomeEmailNavigationSource = (): boolean => sessionStorage.getItem(KEY) === WELCOME_EMAIL_SOURCE;
export const clearWelcomeEmailNavigationSource = (): void => sessionStorage.removeItem(KEY);
