import { SESSION_STORAGE_KEYS } from '../../constants/storageKeys.ts';

const KEY = SESSION_STORAGE_KEYS.NOTED_ORDER;

/** What a purchase page shows that it will charge. */
export type Order = { productId: string; price: number; currencyCode: string };

/** Two orders are the same exactly if their texts are. */
export const describeOrder = ({ productId, price, currencyCode }: Order) =>
  JSON.stringify({ productId, price, currencyCode });

/** Remembers, while the card holder confirms, what they have agreed to pay with that card. */
export const noteOrder = (order: Order) => sessionStorage.setItem(KEY, describeOrder(order));
export const getNotedOrder = () => sessionStorage.getItem(KEY);
export const clearNotedOrder = () => sessionStorage.removeItem(KEY);
