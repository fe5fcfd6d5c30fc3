import type { PaymentMethodType } from '../credit-cards/types.ts';

/** The saved card that pays a purchase. */
export type Payment = {
  paymentMethodId: string;
  /** Tells the analytics how a card came in that was added for this very purchase. */
  addedAs?: PaymentMethodType;
};
