import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { createTestStore } from '#testing/createTestStore.ts';
import { isCreditCardExpired } from './cardRules.ts';
import { selectDefaultCreditCard, selectSortedCreditCards } from './selectors.ts';
import { setCreditCards } from './state.ts';
import type { CreditCardInfo } from './types.ts';

beforeEach(() => {
  vi.useFakeTimers({ now: new Date(2026, 0, 15) });
});
afterEach(() => {
  vi.useRealTimers();
});

test.each([
  { card: 'of this month', year: 2026, month: 1, expired: false },
  { card: 'of last December', year: 2025, month: 12, expired: true },
  { card: 'of a later year', year: 2027, month: 1, expired: false },
  { card: 'without a date', expired: true },
])('a card $card is expired: $expired', ({ year, month, expired }) => {
  expect(isCreditCardExpired({ year, month })).toBe(expired);
});

const card = (methodId: string, expiryYear: number, isDefault = false): CreditCardInfo => ({
  methodId,
  expiryYear,
  expiryMonth: 6,
  default: isDefault,
  brand: 'Visa',
  last4: '4242',
  created: '2024-01-01T00:00:00+0000',
});

test('the default card leads, expired ones come last, and the rest stays in the order of the service', () => {
  const store = createTestStore();
  store.dispatch(setCreditCards([card('old', 2020), card('b', 2028), card('a', 2027), card('default', 2027, true)]));
  expect(selectSortedCreditCards(store.getState()).map(({ methodId }) => methodId)).toEqual([
    'default',
    'b',
    'a',
    'old',
  ]);
});

test('an expired default card is no longer the one to pay with', () => {
  const store = createTestStore();
  store.dispatch(setCreditCards([card('default', 2025, true), card('a', 2027)]));
  expect(selectDefaultCreditCard(store.getState())).toBeUndefined();
  expect(selectSortedCreditCards(store.getState()).at(-1)?.methodId).toBe('default');
});
