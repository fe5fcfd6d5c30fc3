/** A price, as the service gives it. */
export type ListedPrice = {
  productId: string;
  /** For the whole period. */
  price: number;
  currencyCode: string;
  /** What is charged in place of `price`, when the service grants a discount. It can be 0. */
  discountPrice?: number;
  /** The discount of a premium plan comes with its price or with its offer. */
  discountPercentage?: number;
  months?: number;
};

export type ProductPrice = ListedPrice & { months: number; monthlyPrice: number; yearlyPrice: number };

/** The plan chosen for the renewal of a number. */
export type PurchasePlanSummary = Pick<
  ProductPrice,
  'price' | 'productId' | 'months' | 'currencyCode' | 'monthlyPrice' | 'yearlyPrice'
>;

/** What opens the card-payment provider's form. */
export type PaymentSession = { id: string; paymentSessionToken: string; paymentSessionSecret: string };

/** Where the adding of a card failed, as the error reports name it. */
export const PaymentErrorScope = {
  ADD_CREDIT_CARD_SESSION: 'PAYMENT ADD CREDIT CARD SESSION',
  ADD_CREDIT_CARD_FLOW_LOAD: 'PAYMENT ADD CREDIT CARD FLOW LOAD',
  ADD_CREDIT_CARD_FLOW_RUNTIME: 'PAYMENT ADD CREDIT CARD FLOW RUNTIME',
  ADD_CREDIT_CARD_SUBMIT: 'PAYMENT ADD CREDIT CARD SUBMIT',
} as const;
export type PaymentErrorScope = (typeof PaymentErrorScope)[keyof typeof PaymentErrorScope];
