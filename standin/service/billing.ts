import { changeCategory } from './categories.ts';
import { CREDIT_PACKS, hasExpired, NUMBER_PLANS, PRICES } from './demo/billing.ts';
import { daysFromNow } from './demo/times.ts';
import { findRecord } from './records.ts';
import { type Context, Refusal, type Requests } from './requests.ts';
import { subscriptionRequests } from './subscriptions.ts';

const getMonths = (productId: string) => PRICES.find((price) => price.productId === productId)?.months ?? 1;

/** Takes no money: it only refuses what a bank would. */
function pay({ account: { billing } }: Context, paymentMethodId: string) {
  const card = billing.creditCards.find(({ methodId }) => methodId === paymentMethodId);
  if (!card) throw new Refusal(209, { code: 'payment-failed' });
  if (hasExpired(card)) throw new Refusal(209, { code: 'payment-method-expired' });
}

const creditRequests: Requests = {
  'GET /mobile/get-user-credits': (_query, { account: { billing } }) => ({
    totalCredits: billing.credits.toFixed(2),
    expirationDate: billing.creditsExpirationDate,
  }),
  'GET /mobile/get-credit-app-product-ids': () => ({ productCredits: CREDIT_PACKS }),
  'GET /mobile/v2/get-billing-rates': ({ from, to }: { from: string; to: string }) => {
    const price = (cents: number) => (cents * (from === to ? 1 : 3)) / 100;
    return [
      { type: 'SMS_MOBILE', setupPrice: price(5), pricePerUnit: 0 },
      { type: 'CALL_MOBILE', setupPrice: 0, pricePerUnit: price(4) },
      { type: 'CALL_LANDLINE', setupPrice: 0, pricePerUnit: price(2) },
    ];
  },
  'POST /mobile/purchase/credit-card/buy-credits': (
    { paymentMethodId, creditsProductId }: { paymentMethodId: string; creditsProductId: string },
    context,
  ) => {
    pay(context, paymentMethodId);
    const { billing } = context.account;
    billing.credits += CREDIT_PACKS.find(({ productId }) => productId === creditsProductId)?.credits ?? 0;
    billing.creditsExpirationDate = daysFromNow(365);
    const { credits, creditsExpirationDate: expirationDate } = billing;
    context.push('CREDITS_APPLIED', { totalCredits: credits.toFixed(2), expirationDate });
  },
};

const planRequests: Requests = {
  'POST /mobile/plans/v2/statistics': ({ categoryIds }: { categoryIds: string[] }, { account }) => ({
    planStatistics: account.statistics.filter(({ categoryId }) => categoryIds.includes(categoryId)),
  }),
  'POST /mobile/plans/available': () => ({ plans: [{ productIds: NUMBER_PLANS }] }),
  'POST /mobile/authenticated/onboarding/plans-available': () => ({ plans: [{ productIds: NUMBER_PLANS }] }),
  'POST /mobile/purchase/authenticated/products/get-prices': ({ productIds }: { productIds: string[] }) => ({
    productPrices: PRICES.filter(({ productId }) => productIds.includes(productId)),
  }),
  'POST /mobile/purchase/authenticated/credit-card/buy-product-for-existing-category': (
    { productId, categoryId, paymentMethodId }: { productId: string; categoryId: string; paymentMethodId: string },
    context,
  ) => {
    pay(context, paymentMethodId);
    const { virtualPhoneNumber } = findRecord(context.account.categories, categoryId);
    changeCategory(context, categoryId, {
      active: true,
      virtualPhoneNumber: {
        ...virtualPhoneNumber,
        planStatus: 'SUBSCRIPTION_ACTIVE',
        expirationDate: daysFromNow(30 * getMonths(productId)),
      },
    });
  },
  'POST /mobile/purchase/authenticated/credit-card/buy-user-offer': (
    { offerProductId, paymentMethodId }: { offerProductId: string; paymentMethodId: string },
    context,
  ) => {
    pay(context, paymentMethodId);
    const { billing, user } = context.account;
    const planDuration = getMonths(offerProductId);
    billing.userOffer = {
      subscriptionId: 'subscription-premium',
      status: 'ACTIVE',
      source: 'CREDIT_CARD',
      expirationDate: daysFromNow(30 * planDuration),
      planDuration,
    };
    user.accountType = 'PREMIUM';
    context.push('ACCOUNT_TYPE_CHANGE', { accountType: user.accountType, userFeatures: {} });
  },

  'GET /mobile/call-recording-usage': () => ({ usedMinutes: 312, limitMinutes: 1000 }),
};

export const billingRequests: Requests = { ...creditRequests, ...planRequests, ...subscriptionRequests };
