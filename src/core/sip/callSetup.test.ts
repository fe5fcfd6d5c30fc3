import { beforeEach, expect, test, vi } from 'vitest';
import { answerLater } from '#testing/answerLater.ts';
import { callFromAnn } from '#testing/calls.ts';
import { ownNumber } from '#testing/conversations.ts';
import { createTestStore, type TestStoreOptions } from '#testing/createTestStore.ts';
import { toastNotifications } from '#ui/toast/toastNotifications.ts';
import { setAllCategories, setCategoriesIsLoading } from '../categories/state.ts';
import { LOCAL_STORAGE_KEYS } from '../constants/storageKeys.ts';
import { resetStore } from '../store/reset.ts';
import { updateUserData } from '../user/state.ts';
import type { PreparedCall } from './connectionTypes.ts';
import { removeAnnouncedCall, startIncomingCallFromPush, startNextCall } from './incomingCall.ts';
import { startOutgoingCall } from './outgoingCall.ts';

const sipCredentials = { sipUsername: 'user', sipSecret: 'secret', instanceId: 'instance' };
const sipConfig = {
  domain: 'sip.example',
  techDomain: 'tech.sip.example',
  wss: [{ name: 'one.example', port: 443, priority: 1 }],
  iceServers: [{ urls: ['turn:one.example'], username: 'turn user', credential: 'turn secret' }],
};
const prepared: PreparedCall = {
  calleeNumber: '33612345678',
  categoryId: 'answered',
  transactionId: 'transaction',
  callId: 'call',
  recording: true,
  sipConfig,
  sipCredentials,
};

const fetchUserGeoLocation = () => Promise.resolve({ ip: '192.0.2.1' });
const prepareOutgoingCall = () => Promise.resolve(prepared);

function createSignedInStore(options: TestStoreOptions = {}) {
  const store = createTestStore({
    ...options,
    services: { userService: { fetchUserGeoLocation }, voipService: { prepareOutgoingCall }, ...options.services },
  });
  store.dispatch(updateUserData({ userId: 'me' }));
  store.dispatch(setAllCategories([ownNumber]));
  store.dispatch(setCategoriesIsLoading(false));
  return store;
}
const getSip = (store: ReturnType<typeof createSignedInStore>) => store.getState().sip;

const toAnn = { propPhoneNumberLocal: '+33 1 70 00 00 00', propPhoneNumberRemote: '+33 6 12 34 56 78' };
const announced = {
  propCallIdentifier: 'call',
  propIdCall: 'incoming call',
  propIdTransaction: 'transaction',
  propPhoneNumberLocal: '33170000000',
  propPhoneNumberRemote: '+33612345678',
  propIsCallRecorded: false,
  propSipConfig: {
    sipDomain: sipConfig.domain,
    sipTechDomain: sipConfig.techDomain,
    wssSrvRecord: sipConfig.wss,
    iceServers: sipConfig.iceServers,
  },
  propSipCredentials: sipCredentials,
};

beforeEach(() => {
  toastNotifications.reset();
  localStorage.clear();
  for (const key of ['ACCESS_TOKEN', 'AUTH_KEY', 'USER_DEVICE_ID'] as const) {
    localStorage.setItem(LOCAL_STORAGE_KEYS[key], key);
  }
});

test('a call is listed while the service prepares it, and then ready for the engine', async () => {
  const { request, answer } = answerLater<PreparedCall>();
  const prepareOutgoingCall = vi.fn(request);
  const store = createSignedInStore({ services: { voipService: { prepareOutgoingCall } } });

  const starting = store.dispatch(startOutgoingCall(toAnn));
  expect(getSip(store).dataCalls).toMatchObject([
    { phoneNumbers: { remote: '+33612345678' }, statuses: { callInitialising: 'initialising' } },
  ]);
  answer(prepared);
  await starting;

  expect(prepareOutgoingCall).toHaveBeenCalledWith({
    calleeNumber: '+33612345678',
    categoryId: 'office',
    isVoipCall: true,
  });
  expect(getSip(store)).toMatchObject({
    statuses: { statusInitializeCall: 'SUCCEEDED' },
    dataCalls: [
      {
        ids: { initialising: '', callIdentifier: 'call', categoryLocal: 'answered', transaction: 'transaction' },
        statuses: { callInitialising: 'initialised', webRTC: 'push_outgoing', callRecording: 'on' },
        phoneNumbers: { local: '33170000000', remote: '33612345678' },
      },
    ],
    dataSIPStartCall: { outgoingTransactionID: 'transaction', outgoingInstanceId: 'instance' },
    dataSIPConnect: { idUser: 'me', idCategory: 'office', ipAddress: '192.0.2.1' },
    dataSIPConfig: { sipDomain: 'sip.example', sipSecret: 'secret' },
    dataSIPWss: { availableUrlOrEmpty: expect.stringContaining('://one.example:443?transport=udp') },
  });
});

test('who came through a greeting is called back through it, from the number that the user chose', async () => {
  const prepareOutgoingGreetingCallback = vi.fn(prepareOutgoingCall);
  const store = createSignedInStore({ services: { voipService: { prepareOutgoingGreetingCallback } } });
  const propGreeting = { greetingNumber: '33 180 000 000', greetingName: 'Sales' };

  await store.dispatch(startOutgoingCall({ ...toAnn, propCategoryId: 'chosen', propGreeting }));

  expect(prepareOutgoingGreetingCallback).toHaveBeenCalledWith(
    expect.objectContaining({ categoryId: 'chosen', greetingNumber: '+33180000000' }),
  );
  expect(getSip(store).dataCalls[0]).toMatchObject({
    ids: { categoryLocal: 'chosen' },
    greeting: { greetingNumber: '+33180000000', greetingName: 'Sales' },
  });
});

const refusal = { code: 'out-of-credits', description: 'No credits left' };

test.each<{ failure: string; services: TestStoreOptions['services']; error: unknown }>([
  {
    failure: 'the service refuses it',
    services: { voipService: { prepareOutgoingCall: () => Promise.reject(refusal) } },
    error: refusal,
  },
  {
    failure: 'the service gives no account for it',
    services: {
      voipService: { prepareOutgoingCall: () => Promise.resolve({ ...prepared, sipCredentials: undefined }) },
    },
    error: new Error('Dev Error: (SIP Prepare) No config or credentials'),
  },
])('a call leaves the screen when $failure, and the next can be placed', async ({ services, error }) => {
  const store = createSignedInStore({ services });
  await expect(store.dispatch(startOutgoingCall(toAnn))).rejects.toEqual(error);
  expect(getSip(store)).toMatchObject({ dataCalls: [], statuses: { statusInitializeCall: 'FAILED' } });
});

test('a call whose servers have no address goes through our own', async () => {
  const iceServers = [{ urls: [] }];
  const store = createSignedInStore({
    services: {
      voipService: {
        prepareOutgoingCall: () => Promise.resolve({ ...prepared, sipConfig: { ...sipConfig, iceServers } }),
      },
    },
  });
  await store.dispatch(startOutgoingCall(toAnn));
  expect(getSip(store).dataSIPConfig.iceServers).toEqual([{ urls: [expect.stringMatching(/^stun:/)] }]);
});

test('a call goes out although the look-up of the own address is blocked', async () => {
  const fetchUserGeoLocation = () => Promise.reject(new Error('Failed to fetch'));
  const store = createSignedInStore({ services: { userService: { fetchUserGeoLocation } } });
  await store.dispatch(startOutgoingCall(toAnn));
  expect(getSip(store).statuses.statusInitializeCall).toBe('SUCCEEDED');
});

test('who logs out while a call is set up leaves nothing for the next user', async () => {
  const { request, answer } = answerLater<Record<string, unknown>>();
  const prepare = vi.fn(prepareOutgoingCall);
  const store = createSignedInStore({
    services: { userService: { fetchUserGeoLocation: request }, voipService: { prepareOutgoingCall: prepare } },
  });
  const starting = store.dispatch(startOutgoingCall(toAnn));
  store.dispatch(resetStore());
  answer({ ip: '192.0.2.1' });

  await expect(starting).rejects.toEqual({ code: 'request-aborted' });
  expect(prepare).not.toHaveBeenCalled();
  expect(getSip(store).dataSIPConnect).toEqual({ idUser: '', idCategory: '', ipAddress: '' });
});

test('an announced call is ready for its session, beside the call that goes on', async () => {
  const ongoing = callFromAnn('bob', { statuses: { webRTC: 'active' } });
  const store = createSignedInStore({ state: { sip: { dataCalls: [ongoing] } } });
  await store.dispatch(startIncomingCallFromPush(announced));
  expect(getSip(store)).toMatchObject({
    statuses: { statusInitializeCall: 'SUCCEEDED' },
    dataCalls: [
      {
        ids: { callIdentifier: 'call', categoryLocal: 'office', call: 'incoming call', transaction: 'transaction' },
        statuses: { webRTC: 'push_incoming', ringtone: 'default', callRecording: 'off' },
        originator: 'remote',
        phoneNumbers: { local: '33170000000', remote: '+33612345678' },
      },
      ongoing,
    ],
    dataSIPStartCall: { incomingTransactionID: 'transaction', incomingPhoneNumberRemote: '+33612345678' },
  });
});

test('a call to a number that is not the user’s tells them so, and keeps the call that goes on', async () => {
  const ongoing = callFromAnn('bob', { statuses: { webRTC: 'active' } });
  const store = createSignedInStore({ state: { sip: { dataCalls: [ongoing] } } });
  await store.dispatch(startIncomingCallFromPush({ ...announced, propPhoneNumberLocal: '33100000000' }));
  expect(getSip(store)).toMatchObject({
    statuses: { statusInitializeCall: 'FAILED' },
    dataCalls: [ongoing],
    dataSIPStartCall: { incomingTransactionID: '' },
  });
  expect(toastNotifications.getState().toasts).toMatchObject([{ type: 'error' }]);
});

test.each([
  { propIsCallerWithheld: true, status: 'SUCCEEDED' },
  { propIsCallerWithheld: false, status: 'FAILED' },
])('the set-up of a call without a caller, withheld $propIsCallerWithheld, has $status', async (row) => {
  const store = createSignedInStore();
  await store.dispatch(startIncomingCallFromPush({ ...announced, ...row, propPhoneNumberRemote: '' }));
  expect(getSip(store).statuses.statusInitializeCall).toBe(row.status);
});

test('a second call that is announced meanwhile changes nothing', async () => {
  const store = createSignedInStore();
  await store.dispatch(startIncomingCallFromPush(announced));
  const before = getSip(store);
  await store.dispatch(startIncomingCallFromPush({ ...announced, propIdTransaction: 'second', propIdCall: 'second' }));
  expect(getSip(store)).toBe(before);
});

const nextCall = { ...announced, propIdTransaction: 'next', propIdCall: 'next', propCallIdentifier: 'next' };
const cancel = (transactionId: string) => removeAnnouncedCall({ transactionId });

test('who found the line taken waits until it is free', async () => {
  const store = createSignedInStore();
  const starting = store.dispatch(startIncomingCallFromPush(announced));
  await store.dispatch(startIncomingCallFromPush(nextCall));
  // As at the end of the start-up.
  store.dispatch(startNextCall());
  await starting;
  expect(getSip(store).dataCalls).toMatchObject([{ ids: { transaction: 'transaction' } }]);
});

test.each([{ lookup: 'succeeds' }, { lookup: 'fails' }])(
  'a call that is cancelled during its set-up frees the line at once, and leaves no trace when its lookup $lookup',
  async ({ lookup }) => {
    const { request, answer, refuse } = answerLater<Record<string, unknown>>();
    const lookUp = vi.fn(request).mockImplementationOnce(request).mockImplementationOnce(fetchUserGeoLocation);
    const store = createSignedInStore({ services: { userService: { fetchUserGeoLocation: lookUp } } });

    const cancelled = store.dispatch(startIncomingCallFromPush(announced));
    store.dispatch(cancel('transaction'));
    expect(getSip(store).statuses.statusInitializeCall).toBe('IDLE');
    await store.dispatch(startIncomingCallFromPush(nextCall));
    const withNextCall = getSip(store);
    if (lookup === 'succeeds') answer({ ip: '192.0.2.2' });
    else refuse(new Error('Failed to fetch'));
    await cancelled;

    expect(withNextCall.dataCalls).toMatchObject([{ ids: { transaction: 'next' } }]);
    expect(getSip(store)).toBe(withNextCall);
    expect(toastNotifications.getState().toasts).toEqual([]);
  },
);

test.each([{ transactionId: 'transaction' }, { callId: 'call' }])(
  'a push that announces a call only after its end, %o, takes no line',
  async (ended) => {
    const store = createSignedInStore();
    store.dispatch(removeAnnouncedCall(ended));
    await store.dispatch(startIncomingCallFromPush(announced));
    await store.dispatch(startIncomingCallFromPush(nextCall));
    expect(getSip(store).dataCalls).toMatchObject([{ ids: { transaction: 'next' } }]);
  },
);

test('the cancel of another call touches neither a set-up nor an announced call', async () => {
  const store = createSignedInStore();
  const starting = store.dispatch(startIncomingCallFromPush(announced));
  store.dispatch(cancel('other'));
  await starting;
  store.dispatch(cancel('other'));
  expect(getSip(store).dataCalls).toMatchObject([{ ids: { transaction: 'transaction' } }]);
});
