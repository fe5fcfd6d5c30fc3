import { expect, test, vi } from 'vitest';
import { createTestStore } from '#testing/createTestStore.ts';
import { mobileApiClient, purchaseApiClient } from '../../http/clients.ts';
import { loadPremiumPlans } from './premiumPrices.ts';
import { loadAvailableOffersAndPlans } from './renewalPlans.ts';
import { selectPlansAndOffers } from './selectors.ts';

const OFFERS = {
  offers: [
    { offerProductId: 'yearly', appProductType: 'PREMIUM', month: 12 },
    { offerProductId: 'monthly', appProductType: 'PREMIUM', month: 1, trialAvailable: true },
    { offerProductId: 'bundle', appProductType: 'COMBINED', month: 3 },
    { offerProductId: 'damaged', appProductType: 'PREMIUM', month: 0 },
  ],
};
const priceAll = (...productIds: string[]) => ({
  productPrices: productIds.map((productId) => ({ productId, price: 12, currencyCode: 'EUR' })),
});

function answerWith(offers: unknown, prices: unknown) {
  vi.spyOn(mobileApiClient, 'get').mockResolvedValue(offers);
  return vi.spyOn(purchaseApiClient, 'post').mockResolvedValue(prices);
}

test('only premium offers are priced, and the one with a trial is preselected', async () => {
  const askPrices = answerWith(OFFERS, priceAll('yearly', 'monthly'));
  const store = createTestStore();
  await store.dispatch(loadPremiumPlans());

  expect(askPrices.mock.calls[0]?.[1]).toMatchObject({ productIds: ['yearly', 'monthly'] });
  expect(selectPlansAndOffers(store.getState()).selectedPremiumPlan).toMatchObject({ productId: 'monthly', price: 12 });
});

test.each([
  { months: [6, 12], selected: 'premium-12' },
  { months: [6], selected: '' },
])('of the plans for $months months, with a trial of 6, "$selected" is selected', async ({ months, selected }) => {
  const store = createTestStore();
  answerWith(OFFERS, priceAll('yearly'));
  await store.dispatch(loadPremiumPlans());
  const listOffer = (month: number) => ({
    offerProductId: `premium-${month}`,
    appProductType: 'PREMIUM',
    month,
    trialAvailable: month === 6,
  });
  answerWith({ offers: months.map(listOffer) }, priceAll(...months.map((month) => `premium-${month}`)));
  await store.dispatch(loadPremiumPlans());

  expect(selectPlansAndOffers(store.getState())).toMatchObject({
    statuses: { fetchUserPlanPremiumPrice: 'SUCCEEDED' },
    selectedPremiumPlan: { productId: selected },
  });
});

test.each([
  { answer: 'offers in HTML', offers: '<html></html>', prices: priceAll('yearly') },
  { answer: 'no premium offer', offers: { offers: [] }, prices: priceAll('yearly') },
  { answer: 'no prices', offers: OFFERS, prices: {} },
  { answer: 'a price in words', offers: OFFERS, prices: { productPrices: [{ productId: 'yearly', price: 'ten' }] } },
  { answer: 'a price without an offer', offers: OFFERS, prices: priceAll('yearly', 'unknown') },
])('$answer fails the load, and leaves no plan to buy', async ({ offers, prices }) => {
  const store = createTestStore();
  answerWith(OFFERS, priceAll('yearly'));
  await store.dispatch(loadPremiumPlans());
  answerWith(offers, prices);
  await store.dispatch(loadPremiumPlans());

  expect(selectPlansAndOffers(store.getState())).toMatchObject({
    statuses: { fetchUserPlanPremiumPrice: 'FAILED' },
    premiumPlans: [],
    selectedPremiumPlan: { productId: '' },
  });
});

test('the renewal periods of Premium are its own offers, shortest first', async () => {
  answerWith(OFFERS, priceAll('yearly', 'bundle', 'monthly'));
  const store = createTestStore();
  await store.dispatch(loadAvailableOffersAndPlans());

  expect(selectPlansAndOffers(store.getState()).availableOffers).toMatchObject([
    { productId: 'monthly', months: 1 },
    { productId: 'yearly', months: 12 },
  ]);
});
