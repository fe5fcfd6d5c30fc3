import { expect, test } from 'vitest';
import { createTestStore } from '#testing/createTestStore.ts';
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

test.each([
  { failure: 'an answer that is lost', isLost: true, listStatus: 'SUCCEEDED', added: { paymentMethodId: 'new' } },
  { failure: 'a refusal', isLost: false, listStatus: 'SUCCEEDED', added: {} },
  { failure: 'a lost answer without an earlier list', isLost: true, listStatus: 'FAILED', added: {} },
] as const)('after $failure, a card that is new in the list gives $added', async ({ isLost, listStatus, added }) => {
  const purchaseService = {
    addCreditCard: async () => ({ isFailure: true, isLost }),
    fetchCreditCardsList: async () => ({ isFailure: false, creditCards: ['old', 'new'].map(createCard) }),
  };
  const store = createTestStore({ services: { purchaseService } });
  store.dispatch(setCreditCards([createCard('old')]));
  store.dispatch(setCreditCardsStatus(listStatus));

  expect(await store.dispatch(addCreditCard({ sid: 'session', wallet: 'CREDIT_CARD' }))).toEqual(added);
});
