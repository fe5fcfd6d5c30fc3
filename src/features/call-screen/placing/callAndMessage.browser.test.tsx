import { useState } from 'react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { Category } from '#core/categories/types.ts';
import { closeAllModals, modalStackStore } from '#core/modals/modalStackStore.ts';
import { CallCTA } from '#core/sip/types.ts';
import { createCaller, office } from '#testing/caller.ts';
import { renderApp } from '#testing/renderApp.tsx';
import { toastNotifications } from '#ui/toast/toastNotifications.ts';
import { useCallAndMessage } from '../useCallAndMessage.ts';

beforeEach(() => {
  toastNotifications.reset();
  closeAllModals();
});
afterEach(() => void vi.useRealTimers());

type Options = Partial<Parameters<typeof useCallAndMessage>[0]>;

const ANN = '+33612345678';

function Actions(options: Options) {
  const actions = useCallAndMessage({
    phoneNumber: '33 6 12 34 56 78',
    category: office,
    analyticsCTA: CallCTA.CTA_CALLLOGS,
    ...options,
  });
  return (
    <>
      {actions.isCallVisible && <input type="button" value="Call" onClick={actions.makeCall} />}
      {actions.isMessageVisible && <input type="button" value="Write" onClick={actions.sendMessage} />}
    </>
  );
}

const getOpenModals = () =>
  modalStackStore.getSnapshot().modalStack.flatMap(({ state, props }) => (state === 'open' ? [props] : []));
const getToasts = () => toastNotifications.getState().toasts;
const expired = { ...office, virtualPhoneNumber: { ...office.virtualPhoneNumber, planStatus: 'EXPIRED' } } as Category;

test.each<{ when: string; options: Options; buttons: number }>([
  { when: 'the number is hidden', options: { phoneNumber: '' }, buttons: 2 },
  { when: 'no number of the user is given', options: { category: undefined }, buttons: 2 },
  { when: 'that number is required', options: { category: undefined, isCategoryRequired: true }, buttons: 0 },
  { when: "the user's number has expired", options: { category: expired }, buttons: 0 },
  { when: 'the service itself called', options: { phoneNumber: '+33 199000001' }, buttons: 0 },
])('$buttons actions show when $when', async ({ options, buttons }) => {
  const screen = await renderApp(<Actions {...options} />, createCaller());
  expect(screen.getByRole('button').elements()).toHaveLength(buttons);
});

test.each<{ when: string; options?: Options; code?: string; dialPad?: object; toasts: number }>([
  {
    when: 'no own number is known',
    options: { category: undefined },
    dialPad: { isPrefilledPhoneNumberInvalid: false },
    toasts: 0,
  },
  { when: 'calls are switched off', options: { category: { ...office, callEnabled: false } }, toasts: 1 },
  {
    when: 'the service refuses the number',
    code: 'invalid-callee-number',
    dialPad: { isPrefilledPhoneNumberInvalid: true },
    toasts: 0,
  },
  {
    when: 'the number lacks its calling code',
    options: { phoneNumber: '(646) 228-5218' },
    dialPad: { prefilledPhoneNumber: '(646) 228-5218', isPrefilledPhoneNumberInvalid: true },
    toasts: 0,
  },
  { when: 'the service fails', code: 'internal.error', toasts: 1 },
])('the user learns why no call goes out when $when', async ({ options, code, dialPad, toasts }) => {
  const caller = createCaller();
  caller.prepareOutgoingCall.mockRejectedValue({ code });
  const screen = await renderApp(<Actions {...options} />, caller);
  await screen.getByRole('button', { name: 'Call' }).click();

  await expect
    .poll(() => [getOpenModals(), getToasts().length])
    .toEqual([dialPad ? [{ prefilledPhoneNumber: ANN, ...dialPad }] : [], toasts]);
  expect(caller.prepareOutgoingCall).toHaveBeenCalledTimes(code ? 1 : 0);
});

test('writing from a landline warns, and still opens the new message', async () => {
  const screen = await renderApp(<Actions contactId="ann" />, createCaller());
  await screen.getByRole('button', { name: 'Write' }).click();

  expect(getToasts()).toMatchObject([{ heading: 'SMS features are not available on a landline number' }]);
  expect(getOpenModals()).toEqual([
    { categoryId: office.id, phoneNumbers: [{ phoneNumber: '+33 6 12 34 56 78', contactId: 'ann' }] },
  ]);
});

function ChangingNumber() {
  const [phoneNumber, setPhoneNumber] = useState('33 6 12 34 56 78');
  return (
    <>
      <Actions phoneNumber={phoneNumber} />
      <input type="button" value="Next" onClick={() => setPhoneNumber('33700000000')} />
    </>
  );
}

test('quick presses place one call, to the number that was shown when they were made', async () => {
  const caller = createCaller();
  const screen = await renderApp(<ChangingNumber />, caller);
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  for (const name of ['Call', 'Call', 'Call', 'Next']) await screen.getByRole('button', { name }).click();
  vi.advanceTimersByTime(300);
  vi.useRealTimers();

  await expect.poll(() => caller.prepareOutgoingCall.mock.calls).toMatchObject([[{ calleeNumber: ANN }]]);
});
