import { beforeEach, expect, test, vi } from 'vitest';
import { office } from '#testing/caller.ts';
import { createTestStore } from '#testing/createTestStore.ts';
import { toastNotifications } from '#ui/toast/toastNotifications.ts';
import { selectCategoriesStatistics } from '../../categories/selectors.ts';
import type { Category, CategoryStatistics } from '../../categories/types.ts';
import { changeRenewalPeriod } from './renewalPeriod.ts';
import { selectUserOffer } from './selectors.ts';
import type { DurationChangeResult, ProductSource } from './types.ts';

beforeEach(() => toastNotifications.reset());

const createNumber = (id: string, source: ProductSource = 'CREDIT_CARD'): Category => ({
  ...office,
  id,
  subscriptionId: id,
  source,
  virtualPhoneNumber: { ...office.virtualPhoneNumber, number: id },
});
const yearly = (productId: string) => [{ productId, months: 12, price: 60, currencyCode: 'EUR' }];

const NUMBERS = [createNumber('chosen'), createNumber('other'), createNumber('store', 'APPLE'), createNumber('ended')];

const STATISTICS = NUMBERS.map(
  ({ id }): CategoryStatistics => ({
    categoryId: id,
    unlimited: true,
    planDuration: 1,
    planStatus: id === 'ended' ? 'SUBSCRIPTION_CANCELLED' : 'SUBSCRIPTION_ACTIVE',
  }),
);

async function changeAllToYearly(results: DurationChangeResult[], isAnswerLost = false, statistics = STATISTICS) {
  const changeDurations = vi.fn(async () => (isAnswerLost ? Promise.reject({ code: 'unknown_error' }) : results));
  const isChanged = (id: string) => results.some(({ subscriptionId, error }) => subscriptionId === id && !error);
  const fetchPlansStatistics = async () => ({
    planStatistics: statistics.map((plan) => (isChanged(plan.categoryId) ? { ...plan, nextPlanDuration: 12 } : plan)),
  });
  const fetchUserOfferInfo = async () => ({ isFailure: true, userOffer: {} });
  const pushToDataLayer = vi.fn();
  const store = createTestStore({
    services: {
      analyticsService: { pushToDataLayer },
      plansAndOffersService: { changeDurations, fetchPlansStatistics, fetchUserOfferInfo },
    },
    state: {
      categories: {
        data: Object.fromEntries(NUMBERS.map((number) => [number.id, number])),
        statistics,
      },
      plansAndOffers: {
        userOffer: { subscriptionId: 'premium', status: 'ACTIVE', source: 'CREDIT_CARD', planDuration: 1 },
        availableOffers: yearly('premium-12'),
        availablePlans: Object.fromEntries(NUMBERS.map(({ id }) => [id, yearly(`${id}-12`)])),
      },
    },
  });
  await store.dispatch(
    changeRenewalPeriod({
      subscriptionId: 'chosen',
      productId: 'chosen-12',
      currentPlanDuration: 1,
      nextPlanDuration: 12,
      additionallyApplyToPremiumOffer: true,
      additionallyApplyToAllNumbers: true,
    }),
  );
  const state = store.getState();
  const subscriptions = [...selectCategoriesStatistics(state), { categoryId: 'premium', ...selectUserOffer(state) }];
  return {
    changeDurations,
    pushToDataLayer,
    pending: subscriptions.filter(({ nextPlanDuration }) => nextPlanDuration).map(({ categoryId }) => categoryId),
    headings: toastNotifications.getState().toasts.map(({ heading }) => heading),
  };
}

test('a change for all reaches only what renews itself and is paid by card, each once', async () => {
  const { changeDurations } = await changeAllToYearly([]);
  expect(changeDurations).toHaveBeenCalledExactlyOnceWith(
    ['chosen', 'premium', 'other'].map((id) => ({ subscriptionId: id, productId: `${id}-12` })),
  );
});

const accept = (subscriptionId: string) => ({ subscriptionId });
const refuse = (subscriptionId: string, error = 'refused') => ({ subscriptionId, error });

test.each([
  {
    answer: 'accepts all',
    results: ['chosen', 'premium', 'other'].map(accept),
    pending: ['chosen', 'other', 'premium'],
    heading: 'Subscription Period changed',
  },
  {
    answer: 'refuses one',
    results: [accept('chosen'), refuse('premium'), accept('other')],
    pending: ['chosen', 'other'],
    heading: 'Update Partially Successful',
  },
  {
    answer: 'names only one',
    results: [accept('chosen')],
    pending: ['chosen'],
    heading: 'Update Partially Successful',
  },
  { answer: 'refuses all', results: [refuse('chosen'), refuse('other')], pending: [], heading: 'Oups...' },
  { answer: 'is empty', results: [], pending: [], heading: 'Oups...' },
  {
    answer: 'tells of an expired card',
    results: [refuse('chosen', 'default-payment-method-expires')],
    pending: [],
    heading: 'Payment error!',
  },
  {
    answer: 'is lost',
    isLost: true,
    results: [accept('chosen'), refuse('premium'), accept('other')],
    pending: ['chosen', 'other'],
    heading: 'Update Partially Successful',
  },
])('an answer that $answer reads "$heading", and only accepted changes show', async (change) => {
  const { results, isLost, pending, heading } = change;
  expect(await changeAllToYearly(results, isLost)).toMatchObject({ pending, headings: [heading] });
});

test('a request that was lost with its answer fails, and does not count as an update', async () => {
  const oneIsYearly = STATISTICS.map((plan) => (plan.categoryId === 'other' ? { ...plan, planDuration: 12 } : plan));
  const { headings, pushToDataLayer } = await changeAllToYearly([], true, oneIsYearly);
  expect(headings).toEqual(['Oups...']);
  expect(pushToDataLayer).not.toHaveBeenCalled();
});
