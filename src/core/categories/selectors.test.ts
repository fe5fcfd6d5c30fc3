/*
 * Checks which numbers the category selectors let through, when the account counts as blocked, and
 * how expiry affects order and deletion. Each test fills a store of its own through `createStore`,
 * and `answerKyc` runs the status query against a mocked client, so the selectors read state that
 * came in through actions. The lists are compared by id, which checks their order too.
 */
import { expect, test, vi } from 'vitest';
import { createTestStore } from '#testing/createTestStore.ts';
import { rootApiClient } from '../http/clients.ts';
import { getDaysLeftBeforeDeletion } from './expiry.ts';
import { kycApi } from './kycApi.ts';
import { selectIsKycBlocked, selectNeedsKycAddressValidation } from './kycSelectors.ts';
import {
  selectActiveNonSmsCategories,
  selectCallableCategories,
  selectDisplayCategoryById,
  selectMessagingCategories,
  selectUnexpiredCategories,
  selectVisibleCategoriesByExpiry,
} from './selectors.ts';
import { setAllCategories } from './state.ts';
import type { Category, VirtualPhoneNumber } from './types.ts';

/**
 * The defaults describe an active French number with calls and SMS, so a test names only what
 * differs. Phone number fields belong in the third argument: a `virtualPhoneNumber` inside
 * `fields` would be overwritten.
 */
const numberWith = (id: string, fields: Partial<Category>, virtualPhoneNumber: Partial<VirtualPhoneNumber> = {}) =>
  ({
    id,
    color: '#111111',
    active: true,
    callEnabled: true,
    isVisible: true,
    ...fields,
    virtualPhoneNumber: { countryIsoCode: 'FR', smsSupported: true, ...virtualPhoneNumber },
  }) as Category;

const idsOf = (categories: Category[]) => categories.map(({ id }) => id);

function createStore(...categories: Category[]) {
  const store = createTestStore();
  store.dispatch(setAllCategories(categories));
  return store;
}

/**
 * The client is mocked before the query starts, and `forceRefetch` asks again even if an answer is
 * cached. Await it, or the selectors may run before the answer is stored.
 */
const answerKyc = async (store: ReturnType<typeof createTestStore>, answer: unknown) => {
  vi.spyOn(rootApiClient, 'request').mockResolvedValue(answer);
  await store.dispatch(kycApi.endpoints.getKycStatusData.initiate(undefined, { forceRefetch: true }));
};

test('which numbers can do what', async () => {
  const store = createStore(
    numberWith('mobile', {}),
    numberWith('off', { active: false }),
    numberWith('calls off', { callEnabled: false }),
    numberWith('landline', {}, { smsSupported: false }),
    numberWith('expired', {}, { planStatus: 'EXPIRED' }),
    numberWith('unverified', {}, { countryIsoCode: 'be' }),
  );
  // The number says `be` and the answer says `Be`, so the match must ignore case. Because of it,
  // `unverified` is missing from all the lists below.
  await answerKyc(store, { kycRequired: true, countriesToValidate: [{ countryIso: 'Be', nextStep: 'FINISH_STEP' }] });

  const state = store.getState();
  expect(idsOf(selectCallableCategories(state))).toEqual(['mobile', 'landline']);
  // `off` belongs here although it is inactive, while it is missing from the callable numbers
  // above.
  expect(idsOf(selectMessagingCategories(state))).toEqual(['mobile', 'off', 'calls off']);
  expect(idsOf(selectActiveNonSmsCategories(state))).toEqual(['landline']);
  expect(idsOf(selectUnexpiredCategories(state))).toEqual(['mobile', 'off', 'calls off', 'landline']);
  // No colour table was loaded, so the expired number gets the fallback colour instead of its own
  // `#111111`.
  expect(selectDisplayCategoryById('expired')(state)?.color).toBe('#273348');
});

// A required check blocks the account only with an empty country list. As soon as a country has a
// next step, the user can act, and the account is not blocked.
test.each([
  { answer: undefined, isBlocked: false },
  { answer: { kycRequired: false, countriesToValidate: [] }, isBlocked: false },
  { answer: { kycRequired: true, countriesToValidate: [] }, isBlocked: true },
  { answer: { kycRequired: true, countriesToValidate: [{ nextStep: 'ADDRESS_VALIDATION' }] }, isBlocked: false },
  { answer: { kycRequired: true, countriesToValidate: [{ nextStep: 'FINISH_STEP' }] }, isBlocked: false },
])('the account is blocked only while its user can do nothing about it: $answer', async ({ answer, isBlocked }) => {
  const store = createStore();
  if (answer) await answerKyc(store, answer);
  expect(selectIsKycBlocked(store.getState())).toBe(isBlocked);
  // `?? false` serves the row without an answer.
  expect(selectNeedsKycAddressValidation(store.getState())).toBe(
    answer?.countriesToValidate.some(({ nextStep }) => nextStep === 'ADDRESS_VALIDATION') ?? false,
  );
});

test('expired numbers come first, the others in their order', () => {
  // 86,400,000 is the number of milliseconds in a day.
  const inDays = (days: number) => new Date(Date.now() + days * 86_400_000).toISOString();
  // `soon` ends 81 days before `late` but stays behind it: only the expired number moves, and the
  // hidden one drops out.
  const store = createStore(
    numberWith('late', {}, { expirationDate: inDays(90) }),
    numberWith('undated', {}),
    numberWith('soon', {}, { expirationDate: inDays(9) }),
    numberWith('hidden', { isVisible: false }),
    numberWith('expired', {}, { planStatus: 'EXPIRED', expirationDate: inDays(-9) }),
  );
  expect(idsOf(selectVisibleCategoriesByExpiry(store.getState()))).toEqual(['expired', 'late', 'undated', 'soon']);
  // Nine days after expiry, 21 days are left, which makes 30 in total.
  expect(getDaysLeftBeforeDeletion(inDays(-9))).toBe(21);
});
