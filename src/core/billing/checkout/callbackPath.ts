import { SESSION_STORAGE_KEYS } from '../../constants/storageKeys.ts';

const KEY = SESSION_STORAGE_KEYS.CHECKOUT_CALLBACK_REDIRECTION_PATH;

/* The page to return to from the card provider's page. */

export const getCheckoutCallbackPath = (): string | null => sessionStorage.getItem(KEY);
export const storeCheckoutCallbackPath = (path: string): void => sessionStorage.setItem(KEY, path);
export const clearCheckoutCallbackPath = (): void => sessionStorage.removeItem(KEY);
