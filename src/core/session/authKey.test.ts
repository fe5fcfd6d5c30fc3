/*
 * Checks what a renewal of the channel key leaves behind: the status in the store, the keys in
 * local storage and whether the page was replaced. Each case swaps in its own `renewAuthKey` and
 * runs the real thunk against a test store.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { createTestStore } from '#testing/createTestStore.ts';
import { UNREADABLE_ANSWER } from '../http/readAnswer.ts';
import { refreshAuthKey } from './authKey.ts';
import { selectAuthenticationStatuses } from './selectors.ts';

const replacePage = vi.fn();

beforeEach(() => {
  vi.stubGlobal('location', { replace: replacePage });
  // The mock is shared by the whole module, so its calls would otherwise add up across cases.
  replacePage.mockClear();
  // The old values get the thunk past its `isLoggedIn` check, and give a reset something to clear.
  for (const key of ['accessToken', 'authKey', 'userDeviceId', 'multiDeviceToken']) localStorage.setItem(key, 'old');
});

const renewWith = async (renewAuthKey: () => Promise<object>) => {
  const { dispatch, getState } = createTestStore({ services: { authService: { renewAuthKey } } });
  await dispatch(refreshAuthKey());
  return selectAuthenticationStatuses(getState()).statusRenewAuthKey;
};

test('a new key takes the place of the old one', async () => {
  expect(await renewWith(async () => ({ key: 'new', userDeviceId: 'device' }))).toBe('SUCCEEDED');
  expect(localStorage.getItem('authKey')).toBe('new');
  expect(localStorage.getItem('userDeviceId')).toBe('device');
});

// Only a refusal may wipe the storage. An empty key counts as one, because `fetchAuthKey` throws a
// plain error without a status for it.
test.each([
  { answer: 'a refusal', renew: () => Promise.reject({ code: 'unknown_error', status: 403 }), isCleared: true },
  {
    answer: 'a failure of the service',
    renew: () => Promise.reject({ code: 'unknown_error', status: 500 }),
    isCleared: false,
  },
  {
    answer: 'a session that is over',
    renew: () => Promise.reject({ code: 'unknown_error', status: 401 }),
    isCleared: false,
  },
  { answer: 'a busy service', renew: () => Promise.reject({ code: 'unknown_error', status: 429 }), isCleared: false },
  {
    answer: 'a request that took too long',
    renew: () => Promise.reject({ code: 'unknown_error', status: 408 }),
    isCleared: false,
  },
  { answer: 'a web page', renew: () => Promise.reject(UNREADABLE_ANSWER), isCleared: false },
  { answer: 'an empty key', renew: () => Promise.resolve({ key: '', userDeviceId: 'device' }), isCleared: true },
  { answer: 'no answer', renew: () => Promise.reject({ code: 'unknown_error' }), isCleared: false },
])('$answer: all that is stored is cleared: $isCleared', async ({ renew, isCleared }) => {
  // The thunk catches the failure itself, so awaiting it does not throw even when the request was
  // rejected.
  expect(await renewWith(renew)).toBe('FAILED');
  expect(localStorage.length === 0).toBe(isCleared);
  expect(replacePage).toHaveBeenCalledTimes(isCleared ? 1 : 0);
});
