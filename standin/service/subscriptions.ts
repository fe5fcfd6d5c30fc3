import type { DurationChange, DurationChangeResult } from '#core/billing/plans-and-offers/types.ts';
import type { Account } from './accounts.ts';
import { changeCategory } from './categories.ts';
import { hasExpired, NUMBER_PLANS } from './demo/billing.ts';
import { findRecord } from './records.ts';
import { Refusal, type Requests } from './requests.ts';

const UNKNOWN_SUBSCRIPTION = 'incorrect-subscription';

/** Finds the record that holds a subscription's period, and the products that can renew it. */
function findSubscription({ billing, categories, statistics }: Account, subscriptionId: string) {
  if (billing.userOffer?.subscriptionId === subscriptionId) {
    const products = billing.offers.map(({ offerProductId, month }) => ({ productId: offerProductId, month }));
    return { plan: billing.userOffer, products };
  }
  const category = categories.find((candidate) => candidate.subscriptionId === subscriptionId);
  const plan = statistics.find(({ categoryId }) => categoryId === category?.id);
  return plan && { plan, products: NUMBER_PLANS };
}

function changeDuration(account: Account, { subscriptionId, productId }: DurationChange): DurationChangeResult {
  const subscription = findSubscription(account, subscriptionId);
  const product = subscription?.products.find((candidate) => candidate.productId === productId);
  if (!subscription || !product) return { subscriptionId, error: UNKNOWN_SUBSCRIPTION };

  const card = account.billing.creditCards.find((candidate) => candidate.default);
  if (card && hasExpired(card)) {
    return { subscriptionId, error: 'default-payment-method-expires' };
  }
  subscription.plan.nextPlanDuration = product.month;
  return { subscriptionId };
}

/** The running subscriptions of Premium and of the numbers: their periods, and their ends. */
export const subscriptionRequests: Requests = {
  'GET /mobile/authenticated/user-offer/info': (_query, { account: { billing } }) => billing.userOffer,
  'GET /mobile/authenticated/user-offer/available': (_query, { account: { billing } }) => ({ offers: billing.offers }),

  'POST /mobile/purchase/subscription/change-durations': (
    { subscriptions }: { subscriptions: DurationChange[] },
    { account },
  ) => subscriptions.map((change) => changeDuration(account, change)),
  'POST /mobile/purchase/subscription/cancel-change-duration': (
    { subscriptionId }: { subscriptionId: string },
    { account },
  ) => {
    const subscription = findSubscription(account, subscriptionId);
    if (!subscription) throw new Refusal(209, { code: UNKNOWN_SUBSCRIPTION });
    delete subscription.plan.nextPlanDuration;
  },

  'POST /mobile/authenticated/user-offer/cancel-subscription': (
    { subscriptionId }: { subscriptionId: string },
    { account: { billing } },
  ) => {
    const { userOffer, receipts } = billing;
    if (userOffer?.subscriptionId !== subscriptionId) throw new Refusal(209, { code: UNKNOWN_SUBSCRIPTION });
    userOffer.status = 'CANCELLED';
    delete userOffer.nextPlanDuration;
    if (receipts.userOffer.subscription) receipts.userOffer.subscription.status = 'CANCELLED';
  },
  'POST /mobile/authenticated/category/cancel-subscription': ({ categoryId }: { categoryId: string }, context) => {
    const { categories, statistics, billing } = context.account;
    const { virtualPhoneNumber } = findRecord(categories, categoryId);
    const planStatus = 'SUBSCRIPTION_CANCELLED';
    const plan = statistics.find((entry) => entry.categoryId === categoryId);
    if (plan) Object.assign(plan, { planStatus, nextPlanDuration: undefined });
    const receipts = billing.receipts.categories.find(
      (entry) => entry.virtualPhoneNumber === virtualPhoneNumber.number,
    );
    if (receipts) receipts.subscription.status = 'CANCELLED';
    changeCategory(context, categoryId, {
      virtualPhoneNumber: { ...virtualPhoneNumber, planStatus, cancellationAllowed: false },
    });
  },
};
