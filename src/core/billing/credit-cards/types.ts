/** How a purchase is paid; a saved card that came from a wallet carries the same value. */
export const PaymentMethodType = { CREDIT_CARD: 'CREDIT_CARD', GOOGLE_PAY: 'GOOGLE', APPLE_PAY: 'APPLE' } as const;
export type PaymentMethodType = (typeof PaymentMethodType)[keyof typeof PaymentMethodType];

export type CreditCardInfo = {
  /** Sent with a purchase as `paymentMethodId`. */
  methodId: string;
  brand: string;
  last4: string;
  /** 1 to 12. */
  expiryMonth: number;
  expiryYear: number;
  default: boolean;
  created: string;
  wallet?: PaymentMethodType;
};
