import { beforeEach, expect, test, vi } from 'vitest';
import { translate } from '#core/intl.ts';
import { clearIncomingStartCallData, setCallInitializationStatus, setCalls } from '#core/sip/actions.ts';
import { SipStatus } from '#core/sip/connectionTypes.ts';
import { removeAnnouncedCall } from '#core/sip/incomingCall.ts';
import { selectCanHandleIncomingCallPush } from '#core/sip/selectors.ts';
import { CallWebRTCStatus } from '#core/sip/types.ts';
import { RequestStatus } from '#core/store/requestStatus.ts';
import type { AppStore } from '#core/store/store.ts';
import { createCallingUser } from '#testing/callingUser.ts';
import { callFromAnn } from '#testing/calls.ts';
import { createTestStore } from '#testing/createTestStore.ts';
import { createSipNetwork } from '#testing/sipNetwork.ts';
import { toastNotifications } from '#ui/toast/toastNotifications.ts';
import { type CallMedia, createCallingContext } from '../callingContext.ts';
// Loaded beforehand: the clock of these tests does not wait for modules.
import '../sip/createUserAgent.ts';
import { createConnection } from './createConnection.ts';

const callMedia = {
  mediaPipelines: { cleanupPipelineById: () => {} },
  getConstraints: () => Promise.reject(new Error('No microphone here')),
} as unknown as CallMedia;

function startConnection(servers?: string[], media = callMedia) {
  const user = createCallingUser(servers);
  const captureException = vi.fn();
  const addBreadcrumb = vi.fn();
  const store = createTestStore({
    services: { ...user.services, sentryService: { captureException, addBreadcrumb } },
  });
  user.signIn(store);
  const connection = createConnection(store.dispatch(createCallingContext(media)), {
    onNewSession: () => {},
    isCallArriving: () => false,
    onDisconnected: () => {},
  });
  store.subscribe(() => queueMicrotask(connection.update));
  return {
    user,
    store,
    connection,
    getStatus: () => store.getState().sip.statuses.statusSIP,
    getReported: () => JSON.stringify([captureException.mock.calls, addBreadcrumb.mock.calls]),
  };
}

/** The announced call arrives, and is answered or over at once. */
function takeCall(store: AppStore, id: string, webRTC: CallWebRTCStatus) {
  store.dispatch(setCallInitializationStatus(RequestStatus.IDLE));
  store.dispatch(clearIncomingStartCallData());
  store.dispatch(setCalls([callFromAnn(id, { statuses: { webRTC } })]));
}

const pass = (ms = 0) => vi.advanceTimersByTimeAsync(ms);
const getToasts = () => toastNotifications.getState().toasts.map(({ message }) => message);

beforeEach(() => {
  vi.useFakeTimers();
  toastNotifications.reset();
  return () => void vi.useRealTimers();
});

test.each([
  { behaviour: 'refuses', passing: 0, connections: ['one.example', 'two.example'] },
  { behaviour: 'stays silent', passing: 5000, connections: ['one.example', 'two.example'] },
  { behaviour: 'closes at once', passing: 0, connections: ['one.example', 'one.example', 'two.example'] },
] as const)('when a server $behaviour, the call goes on over the next', async ({ behaviour, passing, connections }) => {
  const network = createSipNetwork();
  network.behaviours.set('one.example', behaviour);
  const { user, store, getStatus } = startConnection(['one.example', 'two.example']);

  await user.announceCall(store, 'call');
  await pass(passing);

  expect(network.connections).toEqual(connections);
  expect(getStatus()).toBe(SipStatus.REGISTERED);
});

test('when all servers fail, the caller is told once, and can call again', async () => {
  const network = createSipNetwork();
  network.behaviours.set('one.example', 'refuses').set('two.example', 'refuses');
  const { user, store, getStatus } = startConnection(['one.example', 'two.example']);

  await user.callNumber(store, '33612345678');
  await pass();
  expect(getToasts()).toEqual([expect.stringContaining('WssServersAllFailure')]);
  expect(store.getState().sip.dataCalls).toEqual([]);
  expect(getStatus()).toBe(SipStatus.IDLE);

  network.behaviours.clear();
  await user.callNumber(store, '33612345678');
  await pass();
  expect(getStatus()).toBe(SipStatus.REGISTERED);
});

test('a refused registration is told and reported, without the secrets of the account', async () => {
  const network = createSipNetwork();
  network.registrationStatus = '403 Forbidden';
  const { user, store, getStatus, getReported } = startConnection();

  await user.announceCall(store, 'call');
  await pass(2000);

  expect(getToasts()).toEqual([expect.stringContaining('SIPFailure')]);
  expect(getReported()).toContain('sip.example');
  expect(getReported()).not.toContain('secret');
  expect(getStatus()).toBe(SipStatus.IDLE);
});

test('an address of which no user agent can be made stops nothing but this call', async () => {
  createSipNetwork();
  const { user, store, getStatus } = startConnection(['no host']);
  await user.callNumber(store, '33612345678');
  await pass();
  expect(getToasts()).toEqual([expect.stringContaining('UserAgentCreationFailure')]);
  expect(getStatus()).toBe(SipStatus.IDLE);
});

test('a call that is announced but does not come is dropped, and the next one is waited for', async () => {
  const network = createSipNetwork();
  const { user, store, getStatus } = startConnection();
  await user.announceCall(store, 'first');

  await pass(9999);
  expect(store.getState().sip.dataCalls).toHaveLength(1);
  await pass(1);
  expect(store.getState().sip.dataCalls).toEqual([]);
  expect(network.messages.at(-1)).toContain('Expires: 0');

  await user.announceCall(store, 'second');
  await pass(2000);
  expect(getStatus()).toBe(SipStatus.REGISTERED);
  expect(network.messages.at(-1)).toContain('X-zelvo-uuid: second');
});

test('the next call is waited for as soon as the caller before has given up', async () => {
  createSipNetwork();
  const { user, store, getStatus } = startConnection();
  await user.announceCall(store, 'first');
  await pass();
  store.dispatch(removeAnnouncedCall({ transactionId: 'first' }));

  await user.announceCall(store, 'second');
  await pass();
  expect(store.getState().sip.dataCalls).toMatchObject([{ ids: { transaction: 'second' } }]);
  expect(getStatus()).toBe(SipStatus.REGISTERED);
});

test.each([
  { when: 'before the old one is known to be over', isOverFirst: false },
  { when: 'afterwards', isOverFirst: true },
])('who calls while an old call is being connected gets its connection: $when', async ({ isOverFirst }) => {
  const network = createSipNetwork();
  network.behaviours.set('one.example', 'stays silent');
  const { user, store, getStatus } = startConnection(['one.example', 'two.example']);
  await user.announceCall(store, 'old');
  await pass();
  expect(getStatus()).toBe(SipStatus.CONNECTING);

  const endOldCall = () => store.dispatch(removeAnnouncedCall({ callId: 'call old' }));
  if (isOverFirst) endOldCall();
  await user.announceCall(store, 'next');
  if (!isOverFirst) endOldCall();
  await pass(5000);
  expect(store.getState().sip.dataCalls).toMatchObject([{ ids: { transaction: 'next' } }]);
  expect(getStatus()).toBe(SipStatus.REGISTERED);
});

test('during a call, an announced one that does not come leaves the registration alone', async () => {
  createSipNetwork();
  const { user, store, getStatus } = startConnection();
  await user.announceCall(store, 'first');
  await pass();
  takeCall(store, 'first', CallWebRTCStatus.ACTIVE);

  await user.announceCall(store, 'second');
  await pass(10_000);

  expect(store.getState().sip.dataCalls).toMatchObject([{ ids: { webRTC: 'first' } }]);
  expect(getStatus()).toBe(SipStatus.REGISTERED);
  expect(selectCanHandleIncomingCallPush(store.getState())).toEqual({ canHandleIncomingCallPubNubPush: true });
});

test('a call keeps the registration alive, and after it the connection ends for good', async () => {
  const network = createSipNetwork();
  network.registrationExpires = 60;
  const { user, store, getStatus } = startConnection();
  await user.announceCall(store, 'call');
  await pass();
  takeCall(store, 'call', CallWebRTCStatus.ACTIVE);

  await pass(120_000);
  expect(network.messages.length).toBeGreaterThan(2);
  expect(getStatus()).toBe(SipStatus.REGISTERED);

  store.dispatch(setCalls([]));
  await pass(2000);
  expect(getStatus()).toBe(SipStatus.IDLE);
  const { length } = network.messages;
  await pass(600_000);
  expect(network.messages).toHaveLength(length);
});

test('a server that hangs up is not called again behind the back of the program', async () => {
  const network = createSipNetwork();
  const { user, store, getStatus } = startConnection();
  await user.announceCall(store, 'call');
  await pass();
  takeCall(store, 'call', CallWebRTCStatus.TERMINATED);

  network.hangUp('one.example');
  await pass(60_000);

  expect(getStatus()).toBe(SipStatus.IDLE);
  expect(network.connections).toHaveLength(1);
});

test('a call outlives its connection to the only server, which comes back by itself', async () => {
  const network = createSipNetwork();
  const { user, store, getStatus } = startConnection();
  await user.announceCall(store, 'call');
  await pass();
  takeCall(store, 'call', CallWebRTCStatus.ACTIVE);
  await pass();

  network.behaviours.set('one.example', 'refuses');
  network.cut('one.example');
  await pass(60_000);
  expect(getStatus()).toBe(SipStatus.FAILED_ALL);
  network.behaviours.clear();
  await pass(60_000);

  expect(getStatus()).toBe(SipStatus.REGISTERED);
  expect(getToasts()).toEqual([]);
});

test.each([
  { moment: 'waits for the microphone', getConstraints: () => new Promise<never>(() => {}) },
  { moment: 'has just failed', getConstraints: callMedia.getConstraints },
])('a socket that closes while a placed call $moment frees the line, with one message', async ({ getConstraints }) => {
  const network = createSipNetwork();
  const { user, store } = startConnection(undefined, { ...callMedia, getConstraints });
  await user.callNumber(store, '+33612345678');
  await pass();

  network.hangUp('one.example');
  await pass(3000);

  expect(store.getState().sip.dataCalls).toEqual([]);
  expect(selectCanHandleIncomingCallPush(store.getState()).canHandleIncomingCallPubNubPush).toBe(true);
  expect(getToasts()).toEqual([translate('SIP.Notifications.MakeOutgoingCallFailure.description')]);
});
