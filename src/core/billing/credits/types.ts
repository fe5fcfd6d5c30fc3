/** A pack of credits, as the service offers it. */
export type CreditPack = { productId: string; credits: number };

/** A pack with its price, and with what it saves against the cheapest pack (null for that one itself). */
export type CreditProduct = CreditPack & {
  price: number;
  currencyCode: string;
  priceWithoutIncreasedQuantityDiscount: number | null;
  /** In whole percent. */
  discountPercentFromIncreasedQuantity: number | null;
};

/** A price as the service lists it: an SMS costs its `setupPrice`, a call its `pricePerUnit`. */
export type BillingRate = {
  type: 'SMS_MOBILE' | 'CALL_MOBILE' | 'CALL_LANDLINE';
  setupPrice?: number;
  pricePerUnit?: number;
};

/** What it costs to write or call from one country to another; a field that is missing is not known. */
export type BillingRates = {
  /** An SMS. */
  sms?: number;
  /** A unit of a call to a mobile. */
  mobile?: number;
  /** A unit of a call to a landline. */
  landline?: number;
};
