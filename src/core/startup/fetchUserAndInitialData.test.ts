/*
 * Runs the start of the program against a local service: a full start, a start with one failing
 * request, a log-out halfway and a call that comes in early. The service is shared by the tests,
 * while each sign-in gets an account and a store of its own. Requests are made to fail or are held
 * back at the service, so the code under test runs unchanged.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { Refusal, type RequestName } from '#standin/service/requests.ts';
import { announceCall, findParty } from '#standin/service/sip/calls.ts';
import { createTestStore } from '#testing/createTestStore.ts';
import { toastNotifications } from '#ui/toast/toastNotifications.ts';
import { selectCategories } from '../categories/selectors.ts';
import { createPushDispatcher } from '../push/pushDispatcher.ts';
import { selectIsPushHistoryKnown } from '../push/selectors.ts';
import { loginUser } from '../session/login.ts';
import { leaveSession } from '../session/logout.ts';
import { selectAuthenticationLogin } from '../session/selectors.ts';
import { selectSipCalls } from '../sip/selectors.ts';
import { selectLoggedInDevices } from '../user/multi-device/selectors.ts';
import { selectAllowedCountries, selectUserData, selectUserId } from '../user/selectors.ts';
import { completeUser } from './completeUser.ts';
import { fetchUserAndInitialData } from './fetchUserAndInitialData.ts';
import { loadInitialLists } from './loadInitialLists.ts';

/**
 * Hoisted code runs before the static imports, so the service is up when the modules under test
 * load. That is also why its helper is imported dynamically.
 */
const service = await vi.hoisted(async () => (await import('#testing/localService.ts')).startLocalService());

beforeEach(() => void vi.stubGlobal('window', { innerWidth: 1280 }));

/**
 * Only logs in; the user record and the lists are left for the test to load.
 */
async function signIn() {
  const account = service.addAccount();
  const store = createTestStore();
  await store.dispatch(loginUser({ email: account.user.email, password: account.password }));
  return { account, ...store };
}

test('a signed-in user finds all that is theirs, and the pushes from before are gone', async () => {
  const { account, dispatch, getState } = await signIn();
  // The name differs from the one on record, so applying this old push would show up in the check
  // for 'Camille' below.
  account.pushes.add('USER_CHANGE', { firstName: 'Old news' });

  await dispatch(fetchUserAndInitialData());
  await dispatch(loadInitialLists());

  const state = getState();
  expect(selectUserData(state)).toMatchObject({ userId: account.user.userId, firstName: 'Camille' });
  expect(selectCategories(state)).toHaveLength(account.categories.length);
  expect(selectAllowedCountries(state)).not.toHaveLength(0);
  expect(selectLoggedInDevices(state)).toContainEqual(expect.objectContaining({ isOwnDevice: true }));
  expect(selectIsPushHistoryKnown(state)).toBe(true);
  expect(account.pushes.since('')).toEqual([]);
});

// The KYC request is unwrapped at the start and so rejects, whereas the preferences request is
// not, and its promise resolves even on failure.
test.each<{ request: RequestName; isNeeded: boolean }>([
  { request: 'GET /mobile/get-user', isNeeded: true },
  { request: 'GET /mobile/kyc/status', isNeeded: true },
  { request: 'GET /mobile/devices/list', isNeeded: true },
  { request: 'POST /mobile/user/preference/get', isNeeded: false },
  { request: 'GET /mobile/push/get-pushes', isNeeded: false },
])('the program cannot start without $request: $isNeeded', async ({ request, isNeeded }) => {
  const { dispatch, getState } = await signIn();
  service.interruptions.failNext(request, new Refusal(500));

  const start = dispatch(fetchUserAndInitialData());
  if (isNeeded) await expect(start).rejects.toMatchObject({ status: 500 });
  else await start;
  expect(selectAuthenticationLogin(getState()).loginErrorCode).toBe(isNeeded ? '500' : '');

  // Only the next request was set to fail, so a second start has to go through; a rejection here
  // would fail the test.
  await dispatch(fetchUserAndInitialData());
});

test.each<RequestName>([
  'GET /mobile/get-user',
  'GET /json',
  'GET /mobile/authenticated/category/get-color-names',
  'GET /mobile/v3/get-categories',
  'GET /mobile/kyc/status',
  'POST /mobile/user/preference/get',
  'GET /mobile/push/get-pushes',
  'POST /mobile/push/delete-pushes',
])('a start that outlives its session leaves no trace in the next one: log-out during %s', async (request) => {
  const { account, dispatch, getState } = await signIn();
  account.pushes.add('USER_CHANGE', {});
  const held = service.interruptions.holdNext(request);
  // The expectation is attached before the log-out, because the start may reject while the session
  // is being left, and a rejection without a handler would count as an error.
  const end = expect(dispatch(fetchUserAndInitialData())).rejects.toBeDefined();
  await held.arrived;

  await dispatch(leaveSession());
  // Released only after the log-out, so that the answer arrives when its session is already over.
  held.release();

  await end;
  expect(selectUserId(getState())).toBe('');
  expect(selectCategories(getState())).toEqual([]);
  // The start rejects here too, but it stores an error code only while its session is still going
  // on.
  expect(selectAuthenticationLogin(getState()).loginErrorCode).toBe('');
});

test('a call that comes in before the numbers are there is taken once they are', async () => {
  const { account, dispatch, getState } = await signIn();
  const { state, interruptions } = service;
  // Holding the categories stops the start at a point where the store does not yet know the user's
  // own numbers.
  const held = interruptions.holdNext('GET /mobile/v3/get-categories');
  const start = dispatch(fetchUserAndInitialData());
  await held.arrived;

  // Read from the account at the service, since the store cannot supply it yet.
  const ownNumber = account.categories[0]?.virtualPhoneNumber.number ?? '';
  const { transactionId } = announceCall(state, findParty(state, '33639980001'), findParty(state, ownNumber));
  const [push] = account.pushes.since('');
  await createPushDispatcher({ dispatch, getState }).handlePubNubMessage(push?.payload);
  // The call is kept back, not dropped: the start takes it up after the initial data has loaded.
  expect(selectSipCalls(getState()).dataSIPCalls).toEqual([]);
  held.release();
  await start;

  // The start dispatches the taking of the call without awaiting it, so the call may appear a
  // little after the start has finished.
  await vi.waitFor(() =>
    expect(selectSipCalls(getState()).dataSIPCalls).toMatchObject([{ ids: { transaction: transactionId } }]),
  );
  expect(toastNotifications.getState().toasts).toEqual([]);
});

test('what the service leaves out of the user gets its usual value', () => {
  const user = { userId: 'user', email: 'ann@zelvo.example' };
  expect(completeUser({ ...user, nationalCountryIsoCode: 'BE', countryIsoCode: 'FR' })).toMatchObject({
    countryIsoCode: 'BE',
    b2bUser: false,
    preferences: { webNotificationsForMessagesEnabled: true },
  });
  // An id alone is not enough; without an email the record is refused.
  expect(() => completeUser({ userId: 'user' })).toThrow('User Response');
});
