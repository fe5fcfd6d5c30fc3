import { applyDiscount } from '#core/billing/amounts.ts';
import type { Receipt, ReceiptSubscription } from '#core/billing/receipts/types.ts';
import { getCardBehaviour } from './card-provider/testCards.ts';
import { changeCategory } from './categories.ts';
import { CREDIT_PACKS, GERMAN_NUMBER_PLANS, hasExpired, NUMBER_PLANS, PRICES } from './demo/billing.ts';
import { daysFromNow } from './demo/times.ts';
import { findRecord } from './records.ts';
import { type Context, Refusal, type Requests } from './requests.ts';

function findProduct<Product>(products: Product[], isWanted: (product: Product) => boolean): Product {
  const product = products.find(isWanted);
  if (!product) throw new Refusal(209, { code: 'request.invalid', description: 'This product is not on sale' });
  return product;
}

const findPrice = (productId: string) => findProduct(PRICES, (price) => price.productId === productId);

function findCard({ account }: Context, paymentMethodId: string) {
  const card = account.billing.creditCards.find(({ methodId }) => methodId === paymentMethodId);
  if (!card) throw new Refusal(209, { code: 'payment-failed' });
  return card;
}

type Purchase = { paymentMethodId: string; productId: string; discountPercentage?: number };

/** Refuses what a bank would, or notes the charge. Like a real bank, it does not mind the same purchase twice. */
function charge(context: Context, { paymentMethodId, productId, discountPercentage }: Purchase): Receipt {
  const card = findCard(context, paymentMethodId);
  if (hasExpired(card)) throw new Refusal(209, { code: 'payment-method-expired' });
  const paymentResponseCode = getCardBehaviour(card).declinesWith;
  if (paymentResponseCode)
    throw new Refusal(209, { code: 'payment-declined', additionalInfo: { paymentResponseCode } });

  const listed = findPrice(productId);
  const price = Number(applyDiscount(listed.price, discountPercentage).toFixed(2));
  const count = context.account.billing.charges.push({ paymentMethodId, productId, price });
  const invoiceNumber = `QV-${1200 + count}`;
  return {
    invoiceNumber,
    paymentMadeAt: new Date().toISOString(),
    price,
    currencyCode: listed.currencyCode,
    presignedUrl: `${context.service.origin}/receipts/${invoiceNumber}`,
  };
}

function fileReceipt(folder: { receipts?: Receipt[] }, receipt: Receipt) {
  folder.receipts = [receipt, ...(folder.receipts ?? [])];
}

function describeSubscription(productId: string, subscriptionExpirationDate: string): ReceiptSubscription {
  const { price: renewalPrice, currencyCode } = findPrice(productId);
  return { appStore: 'CREDIT_CARD', status: 'ACTIVE', renewalPrice, currencyCode, subscriptionExpirationDate };
}

const listNumberPlans = (cardCountry: string | undefined) =>
  cardCountry === 'DE' ? GERMAN_NUMBER_PLANS : NUMBER_PLANS;

function buyCredits(
  { paymentMethodId, creditsProductId: productId }: { paymentMethodId: string; creditsProductId: string },
  context: Context,
) {
  const { billing } = context.account;
  const pack = findProduct(CREDIT_PACKS, (listed) => listed.productId === productId);
  fileReceipt(billing.receipts.userCredits, charge(context, { paymentMethodId, productId }));
  billing.credits += pack.credits;
  billing.creditsExpirationDate = daysFromNow(730);
  context.push('CREDITS_APPLIED', {
    totalCredits: billing.credits.toFixed(2),
    expirationDate: billing.creditsExpirationDate,
  });
}

function renewNumber(
  { productId, categoryId, paymentMethodId }: { productId: string; categoryId: string; paymentMethodId: string },
  context: Context,
) {
  const { categories, statistics, billing } = context.account;
  const { virtualPhoneNumber } = findRecord(categories, categoryId);
  const { country } = getCardBehaviour(findCard(context, paymentMethodId));
  const isWanted = (plan: { productId: string }) => plan.productId === productId;
  if (country && !listNumberPlans(country).some(isWanted)) {
    const additionalInfo = { creditCardCountryIsoCodeList: [country] };
    throw new Refusal(209, { code: 'product-buyer-country-mismatch', additionalInfo });
  }
  const { month } = findProduct(listNumberPlans(country), isWanted);
  const receipt = charge(context, { paymentMethodId, productId });

  const planStatus = 'SUBSCRIPTION_ACTIVE';
  const expirationDate = daysFromNow(30 * month);
  for (const folder of billing.receipts.categories) {
    if (folder.virtualPhoneNumber !== virtualPhoneNumber.number) continue;
    fileReceipt(folder, receipt);
    folder.subscription = describeSubscription(productId, expirationDate);
  }
  for (const plan of statistics) {
    if (plan.categoryId !== categoryId) continue;
    const allowance = { remainingSms: plan.sms, remainingCalls: plan.calls };
    Object.assign(plan, { ...allowance, planStatus, planDuration: month, date: expirationDate });
  }
  changeCategory(context, categoryId, {
    active: true,
    virtualPhoneNumber: { ...virtualPhoneNumber, planStatus, expirationDate },
  });
}

/** A free trial lasts a week before a monthly plan, and a month before a yearly one. */
const getTrialDays = (month: number) => (month === 1 ? 7 : 30);

function buyPremium(
  {
    offerProductId: productId,
    paymentMethodId,
    discountCode,
  }: { offerProductId: string; paymentMethodId: string; discountCode?: string },
  context: Context,
) {
  const { billing, user } = context.account;
  const offer = findProduct(billing.offers, ({ offerProductId }) => offerProductId === productId);
  const isTrial = offer.trialAvailable && discountCode === 'PREMIUM_TRIAL';
  const discountPercentage = offer.trialAvailable && !isTrial ? 0 : offer.discountPercentage;
  const receipt = charge(context, { paymentMethodId, productId, discountPercentage });

  const expirationDate = daysFromNow(isTrial ? getTrialDays(offer.month) : 30 * offer.month);
  fileReceipt(billing.receipts.userOffer, receipt);
  billing.receipts.userOffer.subscription = describeSubscription(productId, expirationDate);
  billing.userOffer = {
    subscriptionId: 'subscription-premium',
    status: 'ACTIVE',
    source: 'CREDIT_CARD',
    expirationDate,
    planDuration: offer.month,
  };
  user.accountType = 'PREMIUM';
  context.push('ACCOUNT_TYPE_CHANGE', { accountType: user.accountType, userFeatures: {} });
}

export const purchaseRequests: Requests = {
  'POST /mobile/plans/available': ({ creditCardCountries }: { creditCardCountries?: string[] }) => ({
    plans: [{ productIds: listNumberPlans(creditCardCountries?.[0]) }],
  }),
  'POST /mobile/purchase/authenticated/products/get-prices': ({ productIds }: { productIds: string[] }) => ({
    productPrices: PRICES.filter(({ productId }) => productIds.includes(productId)),
  }),
  'POST /mobile/purchase/credit-card/buy-credits': buyCredits,
  'POST /mobile/purchase/authenticated/credit-card/buy-product-for-existing-category': renewNumber,
  'POST /mobile/purchase/authenticated/credit-card/buy-user-offer': buyPremium,
};
