/*
 * Answers requests about credits, rates, plans and recording usage, partly from the signed-in
 * account and partly with fixed values. The tables are keyed by method and path, and are merged
 * with the subscription requests into the one that is exported.
 */
import { CREDIT_PACKS, NUMBER_PLANS } from './demo/billing.ts';
import type { Requests } from './requests.ts';
import { subscriptionRequests } from './subscriptions.ts';

const creditRequests: Requests = {
  'GET /mobile/get-user-credits': (_query, { account: { billing } }) => ({
    totalCredits: billing.credits.toFixed(2),
    expirationDate: billing.creditsExpirationDate,
  }),
  'GET /mobile/get-credit-app-product-ids': () => ({ productCredits: CREDIT_PACKS }),
  'GET /mobile/v2/get-billing-rates': ({ from, to }: { from: string; to: string }) => {
    // Turns cents into whole currency units and triples them between different countries: price(4)
    // gives 0.04 when from and to are equal, and 0.12 otherwise.
    const price = (cents: number) => (cents * (from === to ? 1 : 3)) / 100;
    return [
      { type: 'SMS_MOBILE', setupPrice: price(5), pricePerUnit: 0 },
      { type: 'CALL_MOBILE', setupPrice: 0, pricePerUnit: price(4) },
      { type: 'CALL_LANDLINE', setupPrice: 0, pricePerUnit: price(2) },
    ];
  },
};

const planRequests: Requests = {
  'POST /mobile/plans/v2/statistics': ({ categoryIds }: { categoryIds: string[] }, { account }) => ({
    planStatistics: account.statistics.filter(({ categoryId }) => categoryIds.includes(categoryId)),
  }),
  'POST /mobile/authenticated/onboarding/plans-available': () => ({ plans: [{ productIds: NUMBER_PLANS }] }),

  'GET /mobile/call-recording-usage': () => ({ usedMinutes: 312, limitMinutes: 1000 }),
};

/**
 * With equal keys the later table would win, so each request should stand in one table.
 */
export const billingRequests: Requests = { ...creditRequests, ...planRequests, ...subscriptionRequests };
