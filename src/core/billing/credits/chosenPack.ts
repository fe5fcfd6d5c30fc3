import { SESSION_STORAGE_KEYS } from '../../constants/storageKeys.ts';

/** The pack chosen in the dialog, for the purchase page that follows. */
export const saveCreditsProductId = (productId: string) =>
  sessionStorage.setItem(SESSION_STORAGE_KEYS.CREDITS_PRODUCT_ID, productId);
export const getCreditsProductId = () => sessionStorage.getItem(SESSION_STORAGE_KEYS.CREDITS_PRODUCT_ID) ?? undefined;
export const clearCreditsProductId = () => sessionStorage.removeItem(SESSION_STORAGE_KEYS.CREDITS_PRODUCT_ID);
