import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { setAllCategories } from '#core/categories/state.ts';
import type { Category } from '#core/categories/types.ts';
import { LOCAL_STORAGE_KEYS } from '#core/constants/storageKeys.ts';
import { ModalId } from '#core/modals/modalIds.ts';
import { closeAllModals, modalStackStore } from '#core/modals/modalStackStore.ts';
import { setCalls } from '#core/sip/actions.ts';
import { CallCTA, type CallWebRTCStatus } from '#core/sip/types.ts';
import { postCallRequest } from '#core/startup/crossAppsMessages.ts';
import type { CallRequest } from '#core/startup/parseDeepLink.ts';
import { updateDevice } from '#core/user/multi-device/state.ts';
import type { ConnectedDevice } from '#core/user/multi-device/types.ts';
import { useMultiDeviceLogoutGuard } from '#core/user/multi-device/useMultiDeviceLogoutGuard.ts';
import { updateUserData } from '#core/user/state.ts';
import { createCaller, office } from '#testing/caller.ts';
import { callFromAnn } from '#testing/calls.ts';
import { renderApp } from '#testing/renderApp.tsx';
import { toastNotifications } from '#ui/toast/toastNotifications.ts';
import { useClickToCall } from '../useClickToCall.ts';
import { useSIPCallMake } from '../useSIPCallMake.ts';

beforeEach(() => {
  toastNotifications.reset();
  closeAllModals();
  for (const modalId of Object.values(ModalId)) modalStackStore.unmountModal(modalId);
});
afterEach(() => {
  vi.restoreAllMocks();
});

function CallAnn() {
  const { sipCallMake } = useSIPCallMake();
  const call = () =>
    sipCallMake({
      phoneNumberLocal: '33170000000',
      categoryId: office.id,
      phoneNumberRemote: '33612345678',
      analyticsCTA: CallCTA.CTA_CONTACTS,
      analyticsHasContact: true,
    });
  return (
    <button type="button" onClick={() => void call()}>
      Call
    </button>
  );
}

function ClickToCall() {
  useClickToCall();
  return null;
}

function DeviceLimit() {
  useMultiDeviceLogoutGuard();
  return null;
}

const annIn = (webRTC: CallWebRTCStatus) => [callFromAnn('ann', { statuses: { webRTC } })];
const getCalledNumbers = ({ prepareOutgoingCall }: ReturnType<typeof createCaller>) =>
  prepareOutgoingCall.mock.calls.map(([{ calleeNumber }]) => calleeNumber);
const getDialPad = () =>
  modalStackStore.getSnapshot().modalStack.find(({ modalId, state }) => modalId === 'DIALPAD' && state === 'open')
    ?.props;

test.each<{ when: string; situation: Parameters<typeof createCaller>[0]; probes: number; toast?: string }>([
  { when: 'nothing is in the way', situation: {}, probes: 2 },
  { when: 'the user has declined a call from there', situation: { calls: annIn('rejected') }, probes: 2 },
  { when: 'the call to there ends just now', situation: { calls: annIn('terminate') }, probes: 0, toast: 'Oops...' },
  { when: 'another call is on hold', situation: { calls: annIn('waiting') }, probes: 0 },
  { when: 'another window has the calls', situation: { isActiveTab: false }, probes: 0 },
  { when: 'the microphone was never allowed', situation: { microphone: 'prompt' }, probes: 0 },
  { when: 'the user has no number', situation: { categories: [] }, probes: 0 },
])('a double click on "Call" when $when places at most one call', async ({ situation, probes, toast }) => {
  const caller = createCaller(situation);
  const screen = await renderApp(<CallAnn />, caller);
  const probe = vi.spyOn(navigator.mediaDevices, 'getUserMedia');

  const button = screen.getByRole('button').element() as HTMLButtonElement;
  button.click();
  button.click();

  await vi.waitFor(() => expect(probe).toHaveBeenCalledTimes(probes));
  await Promise.all(probe.mock.results.map(({ value }) => value));
  await vi.waitFor(() => expect(getCalledNumbers(caller)).toEqual(probes ? ['33612345678'] : []));
  expect(toastNotifications.getState().toasts[0]?.heading).toBe(toast);
});

test.each<{
  request: string;
  phoneNumber: string;
  action?: CallRequest['action'];
  categories?: Category[];
  called: string[];
  dialPad?: object;
}>([
  { request: 'a number with its country', phoneNumber: '+33 6 12 34 56 78', called: ['+33612345678'] },
  {
    request: 'a number without its country',
    phoneNumber: '0612345678',
    called: [],
    dialPad: { prefilledPhoneNumber: '0612345678', isPrefilledPhoneNumberInvalid: true },
  },
  {
    request: 'a number to be shown only',
    phoneNumber: '+33612345678',
    action: 'dial',
    called: [],
    dialPad: { prefilledPhoneNumber: '+33612345678', isPrefilledPhoneNumberInvalid: false },
  },
  {
    request: 'a number, with every own number switched off',
    phoneNumber: '+33612345678',
    categories: [{ ...office, active: false }],
    called: [],
    dialPad: { prefilledPhoneNumber: '+33612345678', isPrefilledPhoneNumberInvalid: false },
  },
])('a link with $request', async ({ phoneNumber, action = 'call', categories, called, dialPad }) => {
  const caller = createCaller({ categories });
  await renderApp(<ClickToCall />, caller);

  postCallRequest({ phoneNumber, action });

  await vi.waitFor(() => {
    expect(getCalledNumbers(caller)).toEqual(called);
    expect(getDialPad()).toEqual(dialPad);
  });
});

test.each([
  { user: 'a business user without a number', b2bUser: true, categories: [] },
  { user: 'a private user without Premium', b2bUser: false, categories: [office] },
])('a phone link of $user opens the dial pad, and calls nobody later', async ({ b2bUser, categories }) => {
  const caller = createCaller({ categories });
  const { store } = await renderApp(<ClickToCall />, caller);
  store.dispatch(updateUserData({ b2bUser }));
  postCallRequest({ phoneNumber: '+33612345678', action: 'call' });
  await vi.waitFor(() => expect(getDialPad()).toMatchObject({ prefilledPhoneNumber: '+33612345678' }));

  store.dispatch(setAllCategories([office]));
  store.dispatch(updateUserData({ b2bUser: true }));
  postCallRequest({ phoneNumber: '+33687654321', action: 'call' });
  await vi.waitFor(() => expect(getCalledNumbers(caller)).toEqual(['+33687654321']));
});

test('a number requested during a call is called when that one has ended', async () => {
  const caller = createCaller({ calls: annIn('active') });
  const { store } = await renderApp(<ClickToCall />, { ...caller, path: '/calls?call=%2B33699999999' });
  postCallRequest({ phoneNumber: '+33687654321', action: 'call' });
  const handled = vi.fn();
  window.addEventListener('message', handled, { once: true });
  window.postMessage('after the request');
  await vi.waitFor(() => expect(handled).toHaveBeenCalled());
  expect(caller.prepareOutgoingCall).not.toHaveBeenCalled();

  store.dispatch(setCalls([]));

  await vi.waitFor(() => expect(getCalledNumbers(caller)).toEqual(['+33687654321']));
});

test('a link opened before the login is taken up after it', async () => {
  const caller = createCaller();
  localStorage.removeItem(LOCAL_STORAGE_KEYS.ACCESS_TOKEN);
  const { unmount } = await renderApp(<ClickToCall />, { ...caller, path: '/login?call=%2B33612345678' });
  await unmount();
  expect(caller.prepareOutgoingCall).not.toHaveBeenCalled();

  const signedInCaller = createCaller();
  await renderApp(<ClickToCall />, signedInCaller);
  await vi.waitFor(() => expect(getCalledNumbers(signedInCaller)).toEqual(['+33612345678']));
});

test('a phone link waits until the dialog for too many devices is done', async () => {
  const { state } = createCaller();
  const devices = ['a', 'b', 'c', 'd'].map((deviceId) => ({ deviceId, loggedIn: true }) as ConnectedDevice);
  const { store } = await renderApp([<DeviceLimit key="limit" />, <ClickToCall key="link" />], {
    state: { ...state, multiDevice: { devices } },
    path: '/calls?dial=%2B33612345678',
  });
  expect(modalStackStore.getSnapshot().modalStack).toMatchObject([{ modalId: ModalId.MULTI_DEVICE_LOGOUT }]);

  store.dispatch(updateDevice('a', { loggedIn: false }));
  await vi.waitFor(() => expect(getDialPad()).toMatchObject({ prefilledPhoneNumber: '+33612345678' }));
});

test('a number that the service refuses comes back on the dial pad', async () => {
  const caller = createCaller();
  caller.prepareOutgoingCall.mockRejectedValue({ code: 'invalid-callee-number', description: 'No such number' });
  await renderApp(<ClickToCall />, { ...caller, path: '/calls?call=%2B33612345678' });
  await vi.waitFor(() =>
    expect(getDialPad()).toEqual({ prefilledPhoneNumber: '+33612345678', isPrefilledPhoneNumberInvalid: true }),
  );
  expect(toastNotifications.getState().toasts).toEqual([]);
});
