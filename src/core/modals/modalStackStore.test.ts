import { beforeEach, expect, test, vi } from 'vitest';
import { ModalId } from './modalIds.ts';
import { closeAllModals, closeModal, modalStackStore, showModal } from './modalStackStore.ts';

const { DIALPAD, USE_CREDITS_FOR_SMS, PURCHASE_CREDITS } = ModalId;

function end(id: ModalId) {
  closeModal(id);
  modalStackStore.unmountModal(id);
}

const shown = () => modalStackStore.getSnapshot().modalStack.map(({ modalId, state }) => `${modalId} ${state}`);
const noResultYet = Symbol('pending');
const resultOf = (opened: Promise<unknown>) => Promise.race([opened, Promise.resolve(noResultYet)]);

beforeEach(() => {
  Object.values(ModalId).forEach(end);
  vi.useFakeTimers({ now: Date.now() + 10_000 });
});

test('a dialog shown twice stays as it is, and only the second opener is answered at once', async () => {
  const first = showModal(DIALPAD, { prefilledPhoneNumber: '33612345678' });
  const second = showModal(DIALPAD, {});
  expect(await resultOf(second)).toBeUndefined();
  expect(await resultOf(first)).toBe(noResultYet);
  expect(modalStackStore.getSnapshot().modalStack).toMatchObject([{ props: { prefilledPhoneNumber: '33612345678' } }]);
});

test('a dialog shown again while it fades out keeps its place, and answers its new opener anew', async () => {
  const first = showModal(USE_CREDITS_FOR_SMS, { categoryId: 'a' });
  closeModal(USE_CREDITS_FOR_SMS, true);
  void showModal(DIALPAD, {});
  const second = showModal(USE_CREDITS_FOR_SMS, { categoryId: 'b' });
  modalStackStore.unmountModal(USE_CREDITS_FOR_SMS);
  expect(await first).toBe(true);
  expect(await resultOf(second)).toBe(noResultYet);
  expect(shown()).toEqual(['USE_CREDITS_FOR_SMS open', 'DIALPAD open']);
});

test('the stack counts against its largest size until it is empty', () => {
  const peak = () => modalStackStore.getSnapshot().peakStackSize;
  void showModal(DIALPAD, {});
  void showModal(PURCHASE_CREDITS, {});
  end(PURCHASE_CREDITS);
  expect(peak()).toBe(2);
  end(DIALPAD);
  expect(peak()).toBe(0);
});

test('a quick second press closes no second dialog, and one that must be answered stays', async () => {
  const calls: string[] = [];
  void showModal(USE_CREDITS_FOR_SMS, { categoryId: 'a' }, { dismissable: false });
  void showModal(PURCHASE_CREDITS, {});
  const dialPad = showModal(DIALPAD, {}, { onDismiss: () => calls.push('onDismiss') });
  void dialPad.then(() => calls.push('result'));

  modalStackStore.dismissTopModal();
  vi.advanceTimersByTime(100);
  modalStackStore.dismissTopModal();
  expect(shown()).toEqual(['USE_CREDITS_FOR_SMS open', 'PURCHASE_CREDITS open', 'DIALPAD closing']);
  await dialPad;
  expect(calls).toEqual(['onDismiss', 'result']);

  vi.advanceTimersByTime(200);
  modalStackStore.dismissTopModal();
  vi.advanceTimersByTime(300);
  modalStackStore.dismissTopModal();
  expect(shown()).toEqual(['USE_CREDITS_FOR_SMS open', 'PURCHASE_CREDITS closing', 'DIALPAD closing']);
});

test('closing all answers every opener, and only what is on screen fades out', async () => {
  const onDismiss = vi.fn();
  const opened = [showModal(DIALPAD, {}, { onDismiss }), showModal(USE_CREDITS_FOR_SMS, { categoryId: 'a' })];
  closeAllModals();
  expect(await Promise.all(opened)).toEqual([undefined, undefined]);
  expect(onDismiss).not.toHaveBeenCalled();
  expect(shown()).toEqual(['USE_CREDITS_FOR_SMS closing']);
});
