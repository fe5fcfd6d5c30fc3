/*
 * Checks which receipts survive the filter by seller, and that missing parts of an answer become
 * empty ones.
 */
import { expect, test } from 'vitest';
import { keepReceiptsOfCardPayments } from './cardPayments.ts';
import type { ReceiptSubscription } from './types.ts';

/**
 * Called without an argument, it gives a subscription whose seller is not known.
 */
const paidIn = (appStore?: string) =>
  ({
    appStore,
    status: 'ACTIVE',
    renewalPrice: 5,
    currencyCode: 'EUR',
    subscriptionExpirationDate: '2027-01-01',
  }) as ReceiptSubscription;

test('what was bought in a mobile app store is left out', () => {
  const { categories, userOffer } = keepReceiptsOfCardPayments({
    categories: [
      { virtualPhoneNumber: 'card', subscription: paidIn('CREDIT_CARD') },
      { virtualPhoneNumber: 'google', subscription: paidIn('GOOGLE') },
      { virtualPhoneNumber: 'unknown', subscription: paidIn() },
      { virtualPhoneNumber: 'none' },
    ],
    userOffer: { subscription: paidIn('APPLE'), receipts: [] },
  });

  // Three of the four entries go: one for its store, one for a missing seller, one for having no
  // subscription. The entry that stays had no receipts and gets an empty list.
  expect(categories).toEqual([{ virtualPhoneNumber: 'card', receipts: [], subscription: paidIn('CREDIT_CARD') }]);
  expect(userOffer).toEqual({});
});

test('an empty answer is an empty list', () => {
  expect(keepReceiptsOfCardPayments({})).toEqual({ categories: [], userOffer: {}, userCredits: {} });
});
