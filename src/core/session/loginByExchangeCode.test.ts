/*
 * Tries `loginByExchangeCode` on top of an open session, with a code for another account, a code
 * the program asked for itself, and one that is refused. The checks cover whose session the stored
 * token opens and what is left of the earlier user in the store.
 */
import { expect, test, vi } from 'vitest';
import { Refusal } from '#standin/service/requests.ts';
import { createTestStore } from '#testing/createTestStore.ts';
import { selectUserId } from '../user/selectors.ts';
import { updateUserData } from '../user/state.ts';
import { exchangeCodeApi } from './exchangeCodeApi.ts';
import { isLoggedIn } from './isLoggedIn.ts';
import { loginUser } from './login.ts';
import { loginByExchangeCode } from './loginByExchangeCode.ts';
import { selectAuthenticationStatuses } from './selectors.ts';

const service = await vi.hoisted(async () => (await import('#testing/localService.ts')).startLocalService());

/**
 * Looks up the stored access token among the service's sessions, which tells whose keys this
 * window holds.
 */
const readAccount = () => service.state.sessions.get(localStorage.getItem('accessToken') ?? '')?.account;

async function signIn() {
  vi.stubGlobal('window', { innerWidth: 1280 });
  const account = service.addAccount();
  const store = createTestStore();
  await store.dispatch(loginUser({ email: account.user.email, password: account.password }));
  // The login loads no user data, so the id is set by hand; with it `loginByExchangeCode` also
  // ends the old account's work.
  store.dispatch(updateUserData({ userId: account.user.userId }));
  return { account, ...store };
}

test('a code from another site signs in its user, and nothing is left of the one before', async () => {
  const { dispatch, getState } = await signIn();
  const invited = service.addAccount();
  service.state.exchangeCodes.set('invitation', invited);

  expect(await dispatch(loginByExchangeCode('invitation'))).toBe(true);

  expect(readAccount()).toBe(invited);
  expect(selectUserId(getState())).toBe('');
  expect(selectAuthenticationStatuses(getState()).statusLogin).toBe('SUCCEEDED');
});

test('the code that the program itself asks for opens a session elsewhere', async () => {
  const { account, dispatch } = await signIn();
  const { code = '' } = await dispatch(exchangeCodeApi.endpoints.createExchangeCode.initiate({})).unwrap();
  // The keys are gone but the user id is still in the store, so the id alone causes the old data
  // to be cleared.
  localStorage.clear();

  expect(await dispatch(loginByExchangeCode(code))).toBe(true);
  expect(readAccount()).toBe(account);
});

// When the service refuses the log-out, the session is left a second time without calling it, so
// both rows must end alike.
test.each([
  { outcome: 'answers', logout: undefined },
  { outcome: 'does not', logout: new Refusal(500) },
])('a code that is no good ends the open session, when the service hears of it or $outcome', async ({ logout }) => {
  const { dispatch, getState } = await signIn();
  if (logout) service.interruptions.failNext('POST /mobile/logout', logout);

  // A refused code gives `false` and does not reject.
  expect(await dispatch(loginByExchangeCode('used'))).toBe(false);

  expect(isLoggedIn()).toBe(false);
  expect(selectUserId(getState())).toBe('');
  // This status is set after the session has been left, so it is the last one written.
  expect(selectAuthenticationStatuses(getState()).statusLogin).toBe('FAILED');
});
