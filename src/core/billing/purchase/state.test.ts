/*
 * Sends the real action creators through a test store and compares the resulting purchase slice.
 * The two tests cover two reaches of reset: a restart, which clears the failed attempt, and a full
 * reset, which clears the rest as well.
 */
import { expect, test } from 'vitest';
import { createTestStore } from '#testing/createTestStore.ts';
import {
  restartPurchase,
  setPurchaseData,
  setPurchaseFailureGeneral,
  setPurchaseForbidden,
  setPurchasePlans,
  setPurchaseSubmissionError,
  setPurchaseSubmissionStatus,
} from './state.ts';

const number = {
  categoryId: 'c1',
  virtualPhoneNumber: '33612345678',
  virtualPhoneNumberAsFormatted: '+33 6 12 34 56 78',
  email: 'ann@zelvo.example',
};
const plan = { productId: 'p1', price: 10, currencyCode: 'EUR', months: 1, monthlyPrice: 10, yearlyPrice: 120 };

// The refusal, the failed status and the general failure are all set first, so the test can see
// `restartPurchase` undo all three.
test('another try forgets the refusal, and keeps the number and its plans', () => {
  const store = createTestStore();
  store.dispatch(setPurchaseData(number));
  store.dispatch(setPurchasePlans([plan]));
  store.dispatch(setPurchaseSubmissionError({ errorCode: 'payment-declined', additionalInfo: {} }));
  store.dispatch(setPurchaseSubmissionStatus('FAILED'));
  store.dispatch(setPurchaseFailureGeneral(true));

  store.dispatch(restartPurchase());

  expect(store.getState().purchase).toMatchObject({
    ...number,
    plans: [plan],
    isFailureGeneral: false,
    submission: { errorCode: '' },
    statuses: { purchaseSubmission: 'IDLE' },
  });
});

test('a newly allowed purchase starts empty', () => {
  const store = createTestStore();
  // Taken before any dispatch, so the slice is compared with its real starting value and not with
  // a copied list of defaults.
  const { purchase: atStart } = store.getState();
  store.dispatch(setPurchaseData(number));
  store.dispatch(setPurchasePlans([plan]));

  store.dispatch(setPurchaseForbidden(false));

  expect(store.getState().purchase).toEqual(atStart);
});
