import type { OfferStatus } from '../plans-and-offers/types.ts';

/** Where a subscription is paid. */
export const AppStore = { CREDIT_CARD: 'CREDIT_CARD', APPLE: 'APPLE', GOOGLE: 'GOOGLE' } as const;

export type Receipt = {
  invoiceNumber: string;
  paymentMadeAt?: string;
  price?: number;
  currencyCode?: string;
  /** The address of the document. */
  presignedUrl?: string;
};

export type ReceiptSubscription = {
  /** An `AppStore`, or another seller. */
  appStore?: string;
  status?: OfferStatus;
  renewalPrice?: number;
  currencyCode?: string;
  subscriptionExpirationDate?: string;
};

export type ReceiptsData = {
  /** One entry for each of the user's numbers. */
  categories: { virtualPhoneNumber: string; receipts: Receipt[]; subscription: ReceiptSubscription }[];
  userOffer: { subscription?: ReceiptSubscription; receipts?: Receipt[] };
  userCredits: { receipts?: Receipt[] };
};
