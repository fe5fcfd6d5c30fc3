import type { CreditCardInfo } from '#core/billing/credit-cards/types.ts';
import type { CreditPack } from '#core/billing/credits/types.ts';
import type { AvailableOffer, UserOffer } from '#core/billing/plans-and-offers/types.ts';
import type { ListedPrice } from '#core/billing/purchase/types.ts';
import type { Receipt, ReceiptSubscription, ReceiptsData } from '#core/billing/receipts/types.ts';
import type { Category } from '#core/categories/types.ts';
import { daysFromNow } from './times.ts';

export const CREDIT_PACKS: CreditPack[] = [
  { productId: 'credits-5', credits: 5 },
  { productId: 'credits-10', credits: 10 },
  { productId: 'credits-25', credits: 25 },
  { productId: 'credits-50', credits: 50 },
];

const PREMIUM_OFFERS: AvailableOffer[] = [
  { offerProductId: 'premium-1', appProductType: 'PREMIUM', month: 1, trialAvailable: false },
  { offerProductId: 'premium-12', appProductType: 'PREMIUM', month: 12, trialAvailable: false },
];

/** What a number can be renewed with. */
export const NUMBER_PLANS = [
  { productId: 'number-1', month: 1 },
  { productId: 'number-3', month: 3 },
  { productId: 'number-12', month: 12 },
];

/** What a number costs with a German card. */
export const GERMAN_NUMBER_PLANS = NUMBER_PLANS.map(({ productId, month }) => ({
  productId: `${productId}-de`,
  month,
}));

const EUR = { currencyCode: 'EUR' };
export const PRICES: ListedPrice[] = [
  { productId: 'credits-5', price: 5.99, ...EUR },
  { productId: 'credits-10', price: 10.99, ...EUR },
  { productId: 'credits-25', price: 24.99, ...EUR },
  { productId: 'credits-50', price: 44.99, ...EUR },
  { productId: 'premium-1', price: 9.99, months: 1, ...EUR },
  { productId: 'premium-12', price: 83.88, months: 12, ...EUR },
  { productId: 'number-1', price: 6.99, months: 1, ...EUR },
  { productId: 'number-3', price: 18.99, months: 3, ...EUR },
  { productId: 'number-12', price: 59.99, months: 12, ...EUR },
  { productId: 'number-1-de', price: 7.99, months: 1, ...EUR },
  { productId: 'number-3-de', price: 21.99, months: 3, ...EUR },
  { productId: 'number-12-de', price: 69.99, months: 12, ...EUR },
];

/** Each purchase has its own `series` of invoice numbers. The newest receipt comes first. */
const createReceipts = (origin: string, series: number, count: number, price: number): Receipt[] =>
  Array.from({ length: count }, (_, place) => {
    const invoiceNumber = `QV-${1200 + series * 100 - place}`;
    return {
      invoiceNumber,
      paymentMadeAt: daysFromNow(-9 - place * 30),
      price,
      currencyCode: 'EUR',
      presignedUrl: `${origin}/receipts/${invoiceNumber}`,
    };
  });

const createSubscription = (renewalPrice: number, expirationDate?: string, isActive = true): ReceiptSubscription => ({
  appStore: 'CREDIT_CARD',
  status: isActive ? 'ACTIVE' : 'CANCELLED',
  renewalPrice,
  currencyCode: 'EUR',
  subscriptionExpirationDate: expirationDate,
});

const createCreditCards = (): CreditCardInfo[] => {
  const year = new Date().getFullYear();
  const card = { created: daysFromNow(-300), default: false };
  return [
    { ...card, methodId: 'card-1', brand: 'Visa', last4: '4242', expiryMonth: 11, expiryYear: year + 2, default: true },
    { ...card, methodId: 'card-2', brand: 'Mastercard', last4: '5100', expiryMonth: 4, expiryYear: year + 1 },
    { ...card, methodId: 'card-3', brand: 'Visa', last4: '0341', expiryMonth: 1, expiryYear: year - 1 },
  ];
};

/** Months count from 0 in a `Date`, so this one is the first day on which the card is no longer good. */
export const hasExpired = ({ expiryYear, expiryMonth }: CreditCardInfo) =>
  new Date(expiryYear, expiryMonth) < new Date();

const createUserOffer = (): UserOffer => ({
  subscriptionId: 'subscription-premium',
  status: 'ACTIVE',
  source: 'CREDIT_CARD',
  expirationDate: daysFromNow(17),
  planDuration: 1,
});

export const createBilling = (origin: string, categories: Category[]) => ({
  credits: 12.4,
  creditsExpirationDate: daysFromNow(240),
  /** The numbers that may pay their messages with credits. */
  smsForCredits: [] as string[],
  creditCards: createCreditCards(),
  /** Every payment since the service started. */
  charges: [] as { paymentMethodId: string; productId: string; price: number }[],
  userOffer: undefined as UserOffer | undefined,
  /** The premium plans that this account can buy; a business has none. */
  offers: [] as AvailableOffer[],
  receipts: {
    categories: categories.map(({ virtualPhoneNumber: { number, expirationDate, planStatus } }, index) => ({
      virtualPhoneNumber: number,
      receipts: createReceipts(origin, index, [14, 3, 1, 0][index] ?? 0, 6.99),
      subscription: createSubscription(6.99, expirationDate, planStatus === 'SUBSCRIPTION_ACTIVE'),
    })),
    userOffer: {},
    userCredits: { receipts: createReceipts(origin, 10, 2, 10.99) },
  } as ReceiptsData,
});

export const createStarterBilling = (origin: string, categories: Category[]) => ({
  ...createBilling(origin, categories),
  offers: PREMIUM_OFFERS,
});

export function createPremiumBilling(origin: string, categories: Category[]) {
  const billing = createStarterBilling(origin, categories);
  billing.userOffer = createUserOffer();
  billing.receipts.userOffer = {
    subscription: createSubscription(9.99, billing.userOffer.expirationDate),
    receipts: createReceipts(origin, 11, 7, 9.99),
  };
  return billing;
}

export const createTrialBilling = (origin: string, categories: Category[]) => ({
  ...createBilling(origin, categories),
  creditCards: [],
  offers: PREMIUM_OFFERS.map((offer) => ({ ...offer, trialAvailable: true, discountPercentage: 100 })),
});
