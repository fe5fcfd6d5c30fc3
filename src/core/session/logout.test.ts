/*
 * Runs `logoutAndResetStore` with a log-out request that succeeds, fails once, is refused, or
 * fails in a session that is already lost. The tests then look at what remains in the store, both
 * storages, open dialogs, running requests and toasts.
 */
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { createTestStore } from '#testing/createTestStore.ts';
import { toastNotifications } from '#ui/toast/toastNotifications.ts';
import { selectUnseenCallsCount } from '../calls/selectors.ts';
import { saveUnseenCallsCount } from '../calls/unseenCallsCount.ts';
import { SESSION_STORAGE_KEYS } from '../constants/storageKeys.ts';
import { setSessionLost } from '../http/lostSession.ts';
import { getSessionSignal } from '../http/requestSteps.ts';
import { ModalId } from '../modals/modalIds.ts';
import { showModal } from '../modals/modalStackStore.ts';
import { selectUserId } from '../user/selectors.ts';
import { updateUserData } from '../user/state.ts';
import { isLoggedIn } from './isLoggedIn.ts';
import { logoutAndResetStore } from './logout.ts';

const signIn = (logout: () => Promise<unknown>) => {
  // The first three keys make `isLoggedIn` true. The fourth is no part of that and has to outlast
  // the log-out.
  for (const key of ['accessToken', 'authKey', 'userDeviceId', 'multiDeviceToken']) localStorage.setItem(key, 'x');
  const store = createTestStore({ services: { authService: { logout } } });
  store.dispatch(updateUserData({ userId: 'ann' }));
  return store;
};

beforeEach(() => {
  toastNotifications.reset();
  vi.stubGlobal('window', { innerWidth: 1280 });
});

test('after a log-out nothing of the account is left, on screen or under way', async () => {
  const store = signIn(() => Promise.resolve({}));
  // Taken before the log-out, so that it is the signal of the session that ends.
  const requests = getSessionSignal();
  const dialPad = showModal(ModalId.DIALPAD, {});

  await store.dispatch(logoutAndResetStore());

  expect(isLoggedIn()).toBe(false);
  expect(selectUserId(store.getState())).toBe('');
  expect(requests.aborted).toBe(true);
  // Goes on only if the log-out has closed the dialog; one left open would hold the test until it
  // times out.
  await dialPad;
  expect(localStorage.getItem('multiDeviceToken')).toBe('x');
});

test('the next user finds nothing of the last one in the window, but the page that they came for', async () => {
  const { PURCHASE_EMAIL, CALL_NOTES, LOGIN_REDIRECT_NAVIGATION } = SESSION_STORAGE_KEYS;
  // No constant names the last key, so it disappears only if the log-out clears everything except
  // what it means to keep.
  for (const key of [PURCHASE_EMAIL, CALL_NOTES, LOGIN_REDIRECT_NAVIGATION, 'what a later version keeps']) {
    sessionStorage.setItem(key, '{}');
  }
  // Saved before `signIn` creates the store, which is expected to start with this count.
  saveUnseenCallsCount(2);
  const store = signIn(() => Promise.resolve({}));
  expect(selectUnseenCallsCount(store.getState())).toBe(2);

  await store.dispatch(logoutAndResetStore());

  expect(sessionStorage).toHaveLength(1);
  expect(sessionStorage.getItem(LOGIN_REDIRECT_NAVIGATION)).toBe('{}');
  expect(selectUnseenCallsCount(store.getState())).toBe(0);
});

test('a log-out whose answer is lost is asked for again', async () => {
  // Only the first call fails, so one repeated request is enough to sign the user out.
  const logout = vi.fn().mockRejectedValueOnce({ code: 'unknown_error' }).mockResolvedValue({});
  await signIn(logout).dispatch(logoutAndResetStore());
  expect(isLoggedIn()).toBe(false);
});

test('a log-out that the service did not hear keeps the user signed in, and says so', async () => {
  // This refusal carries a code and a description of its own, and the description becomes the
  // toast.
  const store = signIn(() => Promise.reject({ code: 'internal.error', description: 'Try again later' }));

  await store.dispatch(logoutAndResetStore());

  expect(isLoggedIn()).toBe(true);
  expect(selectUserId(store.getState())).toBe('ann');
  expect(toastNotifications.getState().toasts).toMatchObject([{ message: 'Try again later' }]);
});

test('a user whose session is over already can leave, also in the middle of a call', async () => {
  const store = signIn(() => Promise.reject({ code: 'unknown_error' }));
  // The flag lives outside the store, so it is put back even when the test fails.
  onTestFinished(() => setSessionLost(false));
  setSessionLost(true);

  await store.dispatch(logoutAndResetStore());

  // `isLoggedIn` stays true while the session is marked as lost, so the empty user id is what
  // shows that the user has left.
  expect(selectUserId(store.getState())).toBe('');
  expect(toastNotifications.getState().toasts).toEqual([]);
});
