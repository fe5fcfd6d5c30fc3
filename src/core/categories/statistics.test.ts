/*
 * Runs `loadCategoriesStatistics` against a test store whose plans service is replaced by a
 * function with a fixed answer. `load` sets the page address, dispatches the thunk, waits for it
 * and returns the final state, which the tests read through selectors.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { createTestStore } from '#testing/createTestStore.ts';
import { selectCategoriesStatistics, selectFetchCategoriesStatisticsStatus } from './selectors.ts';
import { loadCategoriesStatistics } from './statistics.ts';
import type { Category, CategoryStatistics } from './types.ts';

/**
 * The order matters, as the first renewable subscription is taken: `office` would win over `shop`
 * if its plan had not expired.
 */
const categories = [
  { id: 'free' },
  { id: 'office', subscriptionId: 'A' },
  { id: 'shop', subscriptionId: 'B' },
] as Category[];
const statisticsOf = (categoryId: string, planStatus = 'SUBSCRIPTION_ACTIVE') =>
  ({ categoryId, planStatus, planDuration: 1 }) as CategoryStatistics;

const load = async (planStatistics: CategoryStatistics[], search = '') => {
  // The address must be in place before the dispatch, since the thunk checks it while it runs.
  vi.stubGlobal('window', { location: { search } });
  const fetchPlansStatistics = async () => ({ planStatistics });
  const store = createTestStore({ services: { plansAndOffersService: { fetchPlansStatistics } } });
  await store.dispatch(loadCategoriesStatistics(categories));
  return store.getState();
};

// Removes the `window` that an earlier test put in place.
beforeEach(() => void vi.unstubAllGlobals());

test.each([
  { link: 'no link', search: '', subscriptionId: undefined },
  { link: 'the link to change a subscription', search: '?subscription_update', subscriptionId: 'B' },
])('with $link, the renewal of $subscriptionId is up for a change', async ({ search, subscriptionId }) => {
  // `office` has expired, so with the link the choice falls on `shop`, whose subscription is `B`.
  const state = await load([statisticsOf('free'), statisticsOf('office', 'EXPIRED'), statisticsOf('shop')], search);
  expect(selectCategoriesStatistics(state)).toHaveLength(3);
  // `|| undefined` lets any falsy value in the state count as no subscription.
  expect(state.plansAndOffers.subscriptionIdForRenewalPeriodChange || undefined).toBe(subscriptionId);
});

test('statistics of a number that was not asked for are not trusted', async () => {
  const state = await load([statisticsOf('office'), statisticsOf('somebody else')]);
  // One foreign entry spoils the whole answer: the valid one for `office` is not stored either.
  expect(selectCategoriesStatistics(state)).toEqual([]);
  expect(selectFetchCategoriesStatisticsStatus(state)).toBe('FAILED');
});
