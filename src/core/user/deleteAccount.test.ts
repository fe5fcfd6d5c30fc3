/*
 * Runs the account deletion on a test store with a replaced user service, once through a lost
 * answer to success and twice into a refusal. What counts is the state left behind: the stored
 * login, the user in the store, and the toasts.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { createTestStore } from '#testing/createTestStore.ts';
import { toastNotifications } from '#ui/toast/toastNotifications.ts';
import { isLoggedIn } from '../session/isLoggedIn.ts';
import { deleteAccount } from './deleteAccount.ts';
import { selectUserId } from './selectors.ts';
import { updateUserData } from './state.ts';

const deletion = { password: 'secret', errorNotification: 'That is not your password', deletionReasonId: 'price' };
const shownMessages = () => toastNotifications.getState().toasts.map(({ message }) => message);

const signIn = (deleteUser: () => Promise<unknown>) => {
  // Puts the login into storage directly, so no login request is needed before the deletion.
  for (const key of ['accessToken', 'authKey', 'userDeviceId']) localStorage.setItem(key, 'x');
  // Handed back to the test, which checks that signing out makes no request of its own.
  const logout = vi.fn();
  const store = createTestStore({ services: { userService: { deleteUser }, authService: { logout } } });
  store.dispatch(updateUserData({ userId: 'ann' }));
  return { store, logout };
};

// The toasts live outside the test store, so a message from one test would otherwise be counted in
// the next.
beforeEach(() => {
  toastNotifications.reset();
  vi.stubGlobal('window', { innerWidth: 1280 });
});

test('who deletes the account is signed out, and nothing of it stays', async () => {
  // The first answer is lost.
  const deleteUser = vi.fn().mockRejectedValueOnce({ code: 'unknown_error' }).mockResolvedValue({});
  const { store, logout } = signIn(deleteUser);

  // The first call rejects with `unknown_error`, which is repeated; the second resolves, and only
  // then is the session left.
  await store.dispatch(deleteAccount(deletion));

  expect(isLoggedIn()).toBe(false);
  expect(selectUserId(store.getState())).toBe('');
  expect(logout).not.toHaveBeenCalled();
});

// A wrong password shows the text given by the caller in place of the service's `Invalid`. Any
// other refusal shows the service's own description.
test.each([
  { failure: { code: 'password.invalid', description: 'Invalid' }, message: 'That is not your password' },
  { failure: { code: 'internal.error', description: 'Try again later' }, message: 'Try again later' },
])('after "$failure.code" the account stays, and the user reads why', async ({ failure, message }) => {
  const { store } = signIn(() => Promise.reject(failure));

  await store.dispatch(deleteAccount(deletion));

  expect(isLoggedIn()).toBe(true);
  expect(selectUserId(store.getState())).toBe('ann');
  expect(shownMessages()).toEqual([message]);
});
