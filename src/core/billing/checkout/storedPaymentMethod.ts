import { SESSION_STORAGE_KEYS } from '../../constants/storageKeys.ts';
import { PaymentMethodType } from '../credit-cards/types.ts';

const KEY = SESSION_STORAGE_KEYS.PAYMENT_METHOD;

/** Remembers, while the card holder confirms, whether a card or a wallet is being added. */
export const storePaymentMethod = (type: PaymentMethodType) => sessionStorage.setItem(KEY, type);
export const getStoredPaymentMethod = () =>
  Object.values(PaymentMethodType).find((type) => type === sessionStorage.getItem(KEY));
export const clearStoredPaymentMethod = () => sessionStorage.removeItem(KEY);
