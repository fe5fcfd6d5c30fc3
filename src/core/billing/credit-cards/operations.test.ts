import { expect, test } from 'vitest';
import { createTestStore } from '#testing/createTestStore.ts';
import { fetchCheckoutConfirmationUrl } from '../checkout/operations.ts';
import { addCreditCard } from './operations.ts';
import { setCreditCards, setCreditCardsStatus } from './state.ts';
import type { CreditCardInfo } from './types.ts';

const createCard = (methodId: string): CreditCardInfo => ({
  methodId,
  brand: 'Visa',
  last4: '4242',
  expiryMonth: 1,
  expiryYear: 2099,
  default: false,
  created: '',
});

type Failure = { isLost: boolean; listStatus?: 'SUCCEEDED' | 'FAILED' };

/** The page knows one card. The service has a second one by now, but its answer to the request for that is a failure. */
function createStoreWithFailure({ isLost, listStatus = 'SUCCEEDED' }: Failure) {
  const purchaseService = {
    addCreditCard: async () => ({ isFailure: true, isLost }),
    getCheckoutConfirmationPageUrl: async () => ({ isFailure: true, isLost, redirectConfirmationURL: '' }),
    fetchCreditCardsList: async () => ({ isFailure: false, creditCards: ['old', 'new'].map(createCard) }),
  };
  const store = createTestStore({ services: { purchaseService } });
  store.dispatch(setCreditCards([createCard('old')]));
  store.dispatch(setCreditCardsStatus(listStatus));
  return store;
}

test.each([
  { failure: 'an answer that is lost', isLost: true, added: { paymentMethodId: 'new' } },
  { failure: 'a refusal', isLost: false, added: {} },
  { failure: 'a lost answer without an earlier list', isLost: true, listStatus: 'FAILED', added: {} },
] as const)('after $failure, a card that is new in the list gives $added', async ({ added, ...failure }) => {
  const { dispatch } = createStoreWithFailure(failure);
  expect(await dispatch(addCreditCard({ sid: 'session', wallet: 'CREDIT_CARD' }))).toEqual(added);
});

test('a card that needs no confirmation is saved although the answer is lost', async () => {
  const confirm = (isLost: boolean) =>
    createStoreWithFailure({ isLost }).dispatch(fetchCheckoutConfirmationUrl({ token: 'card' }));
  expect(await confirm(true)).toBe('');
  await expect(confirm(false)).rejects.toThrow();
});
