import type { ListedPrice } from '../purchase/types.ts';

export const OfferStatus = { ACTIVE: 'ACTIVE', CANCELLED: 'CANCELLED', REFUNDED: 'REFUNDED' } as const;
export type OfferStatus = (typeof OfferStatus)[keyof typeof OfferStatus];

export const AppProductType = {
  NUMBER: 'NUMBER',
  CREDITS: 'CREDITS',
  PREMIUM: 'PREMIUM',
  COMBINED: 'COMBINED',
  PACKAGE: 'PACKAGE',
} as const;
export type AppProductType = (typeof AppProductType)[keyof typeof AppProductType];

/** How an offer or a number was acquired. */
export const ProductSource = {
  INTERNAL_ACQUISITION: 'INTERNAL_ACQUISITION',
  APPLE: 'APPLE',
  GOOGLE: 'GOOGLE',
  BYTEL: 'BYTEL',
  B2B: 'B2B',
  CREDIT_CARD: 'CREDIT_CARD',
  TRANSATEL_PORT_IN: 'TRANSATEL_PORT_IN',
} as const;
export type ProductSource = (typeof ProductSource)[keyof typeof ProductSource];

/** The account's premium subscription. Durations are in months. */
export type UserOffer = {
  subscriptionId: string;
  status: OfferStatus;
  source: ProductSource;
  expirationDate: string;
  planDuration?: number;
  /** The duration from the next renewal on, while a change is pending. */
  nextPlanDuration?: number;
};

/** A subscription that the account could take. */
export type AvailableOffer = {
  offerProductId: string;
  appProductType: AppProductType;
  /** For how many months. */
  month: number;
  trialAvailable?: boolean;
  /** In percent. */
  discountPercentage?: number;
};

/** An available premium offer with its price. */
export type PremiumPlan = Pick<ListedPrice, 'productId' | 'price' | 'currencyCode' | 'discountPrice'> &
  Partial<Omit<AvailableOffer, 'offerProductId' | 'month'>> & {
    month: number;
    monthlyPrice: number;
    yearlyPrice: number;
  };

/** A product that renews a subscription for so many months. */
export type RenewalProduct = { productId: string; month: number };

/** A period for which a subscription can be renewed, with its price. */
export type RenewalPlan = ListedPrice & { months: number };

/** Asks that a subscription be renewed with another product, and so for another period. */
export type DurationChange = { subscriptionId: string; productId: string };

/** What became of the change of one subscription. */
export type DurationChangeResult = { subscriptionId: string; error?: string };
