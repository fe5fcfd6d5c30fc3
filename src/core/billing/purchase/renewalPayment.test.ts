import { beforeEach, expect, test, vi } from 'vitest';
import { answerLater } from '#testing/answerLater.ts';
import { createTestStore } from '#testing/createTestStore.ts';
import { toastNotifications } from '#ui/toast/toastNotifications.ts';
import { addCategory } from '../../categories/state.ts';
import type { Category } from '../../categories/types.ts';
import { purchaseApiClient } from '../../http/clients.ts';
import { UNREADABLE_ANSWER } from '../../http/readAnswer.ts';
import { chooseCreditCard } from '../purchase-flow/operations.ts';
import { clearPurchase, fetchPlansAndSetSummary, startNumberRenewal } from './operations.ts';
import { submitRenewalPurchase } from './renewalPayment.ts';
import { selectIsNumberActive, selectIsRenewalPaid, selectPurchase } from './selectors.ts';
import { setPurchaseSummary } from './state.ts';

const MONTH = { productId: 'month', price: 7, currencyCode: 'EUR', months: 1, monthlyPrice: 7, yearlyPrice: 84 };
const RENEWED = { id: 'office', virtualPhoneNumber: { planStatus: 'PURCHASE_ACTIVE' } } as Category;

const shownMessages = () => toastNotifications.getState().toasts.map(({ message }) => message);

beforeEach(() => toastNotifications.reset());

function setUp() {
  const buy = vi.spyOn(purchaseApiClient, 'post').mockReset().mockResolvedValue({});
  const fetchProductPrices = vi.fn(async () => ({ isFailure: false, productPrices: [MONTH] }));
  const fetchCategories = vi.fn(async (): Promise<Category[]> => []);
  const services = { purchaseService: { fetchProductPrices }, categoriesService: { fetchCategories } };
  const store = createTestStore({ services });
  return {
    store,
    buy,
    fetchProductPrices,
    fetchCategories,
    isPaid: () => selectIsRenewalPaid(store.getState()),
    pay: () => store.dispatch(submitRenewalPurchase({ paymentMethodId: 'card' })),
    openRenewal(categoryId: string) {
      const number = { categoryId, virtualPhoneNumber: '33199000811', email: 'ann@example.com' };
      store.dispatch(clearPurchase());
      store.dispatch(startNumberRenewal(number));
      return store.dispatch(fetchPlansAndSetSummary(number));
    },
  };
}

test('a renewal is sent once, also when the user leaves and comes back before the answer', async () => {
  const { buy, pay, openRenewal, isPaid } = setUp();
  const purchase = answerLater<object>();
  buy.mockImplementation(purchase.request);
  await openRenewal('office');
  const first = pay();

  await openRenewal('office');
  await pay();
  purchase.answer({});
  await first;
  await pay();

  expect(buy).toHaveBeenCalledOnce();
  expect(isPaid()).toBe(true);
});

test('a number that is paid for is active, although no push has told of it', async () => {
  const { store, pay, openRenewal, fetchCategories } = setUp();
  fetchCategories.mockResolvedValue([RENEWED]);
  await openRenewal('office');

  await pay();

  await vi.waitFor(() => expect(selectIsNumberActive('office')(store.getState())).toBe(true));
});

test('nothing is paid when the plans of the number could not be loaded', async () => {
  const { buy, pay, openRenewal, fetchProductPrices } = setUp();
  await openRenewal('office');
  fetchProductPrices.mockResolvedValue({ isFailure: true, productPrices: [] });
  await openRenewal('home');

  await pay();

  expect(buy).not.toHaveBeenCalled();
});

test.each([
  { outcome: 'success', failure: undefined, toasts: 0 },
  { outcome: 'failure', failure: { code: 'internal.error', status: 500 }, toasts: 1 },
  { outcome: 'failure to answer for a number that is active by then', failure: { code: 'unknown_error' }, toasts: 0 },
])('a late $outcome does not show on the page of the next number', async ({ failure, toasts }) => {
  const { store, buy, pay, openRenewal } = setUp();
  const purchase = answerLater<object>();
  buy.mockImplementation(purchase.request);
  await openRenewal('office');
  const payment = pay();
  await openRenewal('home');
  const before = selectPurchase(store.getState());

  store.dispatch(addCategory(RENEWED));
  if (failure) purchase.refuse(failure);
  else purchase.answer({});
  await payment;

  expect(selectPurchase(store.getState())).toBe(before);
  expect(shownMessages()).toHaveLength(toasts);
});

test.each([
  { answer: 'an unreadable answer', send: () => Promise.reject(UNREADABLE_ANSWER) },
  { answer: "a gateway's timeout", send: () => Promise.reject({ code: 'unknown_error', status: 504 }) },
  { answer: 'a pending payment', send: () => Promise.reject({ code: 'payment-pending', status: 209 }) },
])('$answer is neither a success nor a reason to pay again', async ({ send }) => {
  const { store, buy, pay, openRenewal, isPaid } = setUp();
  buy.mockImplementation(send);
  await openRenewal('office');

  await pay();

  expect(isPaid()).toBe(false);
  expect(selectPurchase(store.getState()).isFailureGeneral).toBe(false);
  expect(shownMessages()).toEqual([expect.stringContaining('still being processed')]);
});

test("the price for one card's country does not stay for the next card", async () => {
  const { store, buy, pay, openRenewal } = setUp();
  await openRenewal('office');
  store.dispatch(setPurchaseSummary({ ...MONTH, productId: 'month-abroad', price: 9 }));

  store.dispatch(chooseCreditCard('card'));
  await pay();

  expect(buy).toHaveBeenCalledWith(expect.any(String), expect.objectContaining({ productId: 'month' }));
});
