import { SESSION_STORAGE_KEYS } from '../../constants/storageKeys.ts';

/** What the renewal of a number must still know after a reload, as when the user comes back from a payment page. */
export type PurchaseNumberInfo = { virtualPhoneNumber: string; categoryId: string; email: string };

const { PURCHASE_PHONE_NUMBER, PURCHASE_CATEGORY_ID, PURCHASE_EMAIL, PURCHASE_PRODUCT_ID } = SESSION_STORAGE_KEYS;

export function savePurchaseNumberInfo({ virtualPhoneNumber, categoryId, email }: PurchaseNumberInfo): void {
  sessionStorage.setItem(PURCHASE_PHONE_NUMBER, virtualPhoneNumber);
  sessionStorage.setItem(PURCHASE_CATEGORY_ID, categoryId);
  sessionStorage.setItem(PURCHASE_EMAIL, email);
}

export const getPurchaseNumberInfo = (): PurchaseNumberInfo => ({
  virtualPhoneNumber: sessionStorage.getItem(PURCHASE_PHONE_NUMBER) ?? '',
  categoryId: sessionStorage.getItem(PURCHASE_CATEGORY_ID) ?? '',
  email: sessionStorage.getItem(PURCHASE_EMAIL) ?? '',
});

export const savePurchaseProductId = (productId: string) => sessionStorage.setItem(PURCHASE_PRODUCT_ID, productId);
export const getPurchaseProductId = () => sessionStorage.getItem(PURCHASE_PRODUCT_ID) ?? '';

export function clearPurchaseSession(): void {
  for (const key of [PURCHASE_PHONE_NUMBER, PURCHASE_CATEGORY_ID, PURCHASE_EMAIL, PURCHASE_PRODUCT_ID]) {
    sessionStorage.removeItem(key);
  }
}
