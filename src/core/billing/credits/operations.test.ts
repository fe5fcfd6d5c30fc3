import { beforeEach, expect, test, vi } from 'vitest';
import { answerLater } from '#testing/answerLater.ts';
import { createTestStore } from '#testing/createTestStore.ts';
import { toastNotifications } from '#ui/toast/toastNotifications.ts';
import { mobileApiClient } from '../../http/clients.ts';
import { ModalId } from '../../modals/modalIds.ts';
import { closeAllModals, closeModal, modalStackStore, showModal } from '../../modals/modalStackStore.ts';
import { RequestStatus } from '../../store/requestStatus.ts';
import { updateUserData } from '../../user/state.ts';
import { getCreditsProductId, saveCreditsProductId } from './chosenPack.ts';
import {
  applyCreditsBalanceUpdate,
  confirmUseCreditsForSms,
  loadBillingRates,
  loadCredits,
  purchaseCredits,
} from './operations.ts';
import { handleOutOfCredits } from './outOfCredits.ts';
import { selectBillingRates, selectCreditsAmount, selectCreditsStatuses } from './selectors.ts';
import { setBuyCreditsStatus, setCreditsData } from './state.ts';

const shownMessages = () => toastNotifications.getState().toasts.map(({ message }) => message);
const openModals = () =>
  modalStackStore.getSnapshot().modalStack.flatMap(({ modalId, state }) => (state !== 'closing' ? [modalId] : []));

beforeEach(() => {
  toastNotifications.reset();
  closeAllModals();
});

test.each([
  { totalCredits: '12.75', amount: 12.75 },
  { totalCredits: 0, amount: 0 },
])('a balance of $totalCredits is a balance', async ({ totalCredits, amount }) => {
  vi.spyOn(mobileApiClient, 'get').mockResolvedValueOnce({ totalCredits });
  const store = createTestStore();
  store.dispatch(setCreditsData(5, ''));

  await store.dispatch(loadCredits());

  expect(selectCreditsAmount(store.getState())).toBe(amount);
  expect(shownMessages()).toEqual([]);
});

test.each([undefined, '12,50', '', true])(
  'a balance of %j keeps the one known, and the user is told',
  async (totalCredits) => {
    vi.spyOn(mobileApiClient, 'get').mockResolvedValueOnce({ totalCredits });
    const store = createTestStore();
    store.dispatch(setCreditsData(5, ''));

    await store.dispatch(loadCredits());

    expect(selectCreditsAmount(store.getState())).toBe(5);
    expect(selectCreditsStatuses(store.getState()).fetchCredits).toBe('FAILED');
    expect(shownMessages()).toHaveLength(1);
  },
);

test('a pushed balance is known, also when none could be loaded before', async () => {
  const fetchCredits = vi.fn().mockRejectedValue({ code: 'internal.error' });
  const store = createTestStore({ services: { creditsService: { fetchCredits } } });
  await store.dispatch(loadCredits());
  expect(selectCreditsAmount(store.getState())).toBeNull();
  store.dispatch(applyCreditsBalanceUpdate(62, '2027-01-01'));
  expect(selectCreditsAmount(store.getState())).toBe(62);
});

test('an answer that a push has overtaken does not bring the old balance back', async () => {
  const fetchCredits = vi
    .fn()
    .mockImplementationOnce(async () => {
      store.dispatch(applyCreditsBalanceUpdate(62, '2027-01-01'));
      return { totalCredits: 12 };
    })
    .mockResolvedValue({ totalCredits: 62 });
  const store = createTestStore({ services: { creditsService: { fetchCredits } } });

  await store.dispatch(loadCredits());

  expect(selectCreditsAmount(store.getState())).toBe(62);
  expect(selectCreditsStatuses(store.getState()).fetchCredits).toBe('SUCCEEDED');
});

test('a rate that the service does not give is left out', async () => {
  const fetchBillingRates = async () => [
    { type: 'CALL_MOBILE' as const, setupPrice: 1, pricePerUnit: 0.2 },
    { type: 'SMS_MOBILE' as const, setupPrice: 0.1, pricePerUnit: 3 },
  ];
  const store = createTestStore({ services: { creditsService: { fetchBillingRates } } });

  await store.dispatch(loadBillingRates({ from: 'FR', to: 'BE' }));

  expect(selectBillingRates(store.getState())).toEqual({ sms: 0.1, mobile: 0.2 });
});

test('an answer for countries that are no longer chosen changes no rate', async () => {
  const smsFor = (setupPrice: number) => [{ type: 'SMS_MOBILE' as const, setupPrice, pricePerUnit: 0 }];
  const belgium = answerLater<ReturnType<typeof smsFor>>();
  const fetchBillingRates = vi.fn().mockImplementationOnce(belgium.request).mockResolvedValueOnce(smsFor(0.2));
  const store = createTestStore({ services: { creditsService: { fetchBillingRates } } });

  const loadingBelgium = store.dispatch(loadBillingRates({ from: 'FR', to: 'BE' }));
  await store.dispatch(loadBillingRates({ from: 'FR', to: 'CH' }));
  belgium.answer(smsFor(0.1));
  await loadingBelgium;

  expect(selectBillingRates(store.getState()).sms).toBe(0.2);
});

const BALANCE = { totalCredits: 12.4 };
const PENDING = { code: 'payment-pending' };

test('the chosen pack is forgotten only once it is bought', async () => {
  const refusal = { code: 'payment-declined', status: 209 };
  const buyCredits = vi.fn().mockRejectedValueOnce(refusal).mockResolvedValueOnce({});
  const store = createTestStore({ services: { creditsService: { buyCredits, fetchCredits: async () => BALANCE } } });
  const purchase = { paymentMethodId: 'card', creditsProductId: 'pack' };
  saveCreditsProductId('pack');

  await expect(store.dispatch(purchaseCredits(purchase))).rejects.toBe(refusal);
  expect(getCreditsProductId()).toBe('pack');
  expect(selectCreditsStatuses(store.getState()).buyCredits).toBe('FAILED');

  await store.dispatch(purchaseCredits(purchase));
  expect(getCreditsProductId()).toBeUndefined();
  expect(buyCredits).toHaveBeenLastCalledWith({ ...purchase, locationCountryCode: 'FR' });
});

test('a pack is not bought again while its purchase is unanswered or its success still shows', async () => {
  const buyCredits = vi.fn().mockResolvedValue({});
  const store = createTestStore({ services: { creditsService: { buyCredits, fetchCredits: async () => BALANCE } } });
  const buy = () => store.dispatch(purchaseCredits({ paymentMethodId: 'card', creditsProductId: 'pack' }));

  await Promise.all([buy(), buy()]);
  await buy();

  expect(buyCredits).toHaveBeenCalledOnce();
});

test.each([
  { moment: 'at once', balances: [2.4, 12.4], succeeds: [true] },
  { moment: 'by the next try', balances: [2.4, 2.4, 12.4, 12.4], succeeds: [false, true] },
])('a purchase whose answer is lost is not paid again once the balance has grown $moment', async (purchase) => {
  const buyCredits = vi.fn().mockRejectedValue({ code: 'unknown_error', status: 504 });
  const fetchCredits = vi.fn();
  for (const totalCredits of purchase.balances) fetchCredits.mockResolvedValueOnce({ totalCredits });
  const store = createTestStore({ services: { creditsService: { buyCredits, fetchCredits } } });
  // Calls have used up ten credits since this balance was loaded.
  store.dispatch(setCreditsData(12.4, ''));

  for (const isSuccess of purchase.succeeds) {
    const payment = store.dispatch(purchaseCredits({ paymentMethodId: 'card', creditsProductId: 'pack' }));
    await (isSuccess ? payment : expect(payment).rejects.toEqual(PENDING));
  }
  expect(buyCredits).toHaveBeenCalledOnce();
  expect(selectCreditsStatuses(store.getState()).buyCredits).toBe('SUCCEEDED');
});

test('a balance that cannot be read keeps nobody from buying, nor lets a lost answer be paid twice', async () => {
  const fetchCredits = vi.fn().mockRejectedValue({ code: 'unknown_error' });
  const buyCredits = vi.fn().mockResolvedValueOnce({}).mockRejectedValue({ code: 'unknown_error', status: 504 });
  const store = createTestStore({ services: { creditsService: { buyCredits, fetchCredits } } });
  const buy = () => store.dispatch(purchaseCredits({ paymentMethodId: 'card', creditsProductId: 'pack' }));
  store.dispatch(setCreditsData(12.4, ''));

  await buy();
  store.dispatch(setBuyCreditsStatus(RequestStatus.IDLE));
  await expect(buy()).rejects.toEqual(PENDING);
  fetchCredits.mockResolvedValue({ totalCredits: 22.4 });
  await buy();
  expect(buyCredits).toHaveBeenCalledTimes(2);
});

test('a pushed balance ends a purchase whose answer was lost, and the next one is paid', async () => {
  const buyCredits = vi.fn().mockRejectedValueOnce({ code: 'unknown_error', status: 504 }).mockResolvedValue({});
  const fetchCredits = vi.fn().mockResolvedValue({ totalCredits: 12.4 });
  const store = createTestStore({ services: { creditsService: { buyCredits, fetchCredits } } });
  const buy = () => store.dispatch(purchaseCredits({ paymentMethodId: 'card', creditsProductId: 'pack' }));
  store.dispatch(setCreditsData(12.4, ''));
  saveCreditsProductId('pack');
  await expect(buy()).rejects.toEqual(PENDING);

  store.dispatch(applyCreditsBalanceUpdate(22.4, ''));
  expect(selectCreditsStatuses(store.getState()).buyCredits).toBe('SUCCEEDED');
  expect(getCreditsProductId()).toBeUndefined();

  store.dispatch(setBuyCreditsStatus(RequestStatus.IDLE));
  await buy();
  expect(buyCredits).toHaveBeenCalledTimes(2);
});

test('SMS are paid with credits only when the user says so', async () => {
  const store = createTestStore();

  const agreed = store.dispatch(confirmUseCreditsForSms('number'));
  closeModal(ModalId.USE_CREDITS_FOR_SMS, true);
  expect(await agreed).toBe(true);

  const dismissed = store.dispatch(confirmUseCreditsForSms('number'));
  closeAllModals();
  expect(await dismissed).toBe(false);
});

test.each([
  { user: 'a business user', b2bUser: true, modals: [], messages: ["You've run out of credits."] },
  { user: 'anyone else', b2bUser: false, modals: [ModalId.PURCHASE_CREDITS], messages: [] },
])('out of credits, $user gets an answer that helps', ({ b2bUser, modals, messages }) => {
  const fetchCredits = async () => ({ totalCredits: 0 });
  const store = createTestStore({ services: { creditsService: { fetchCredits } } });
  store.dispatch(updateUserData({ b2bUser }));
  void showModal(ModalId.DIALPAD, {});
  void showModal(ModalId.NEW_THREAD, {});

  store.dispatch(handleOutOfCredits());

  expect(openModals()).toEqual(modals);
  expect(shownMessages()).toEqual(messages);
});
