import { beforeEach, expect, test, vi } from 'vitest';
import { createTestStore } from '#testing/createTestStore.ts';
import { UNREADABLE_ANSWER } from '../http/readAnswer.ts';
import { refreshAuthKey } from './authKey.ts';
import { selectAuthenticationStatuses } from './selectors.ts';

const replacePage = vi.fn();

beforeEach(() => {
  vi.stubGlobal('location', { replace: replacePage });
  replacePage.mockClear();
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

test.each([
  { answer: 'a refusal', renew: () => Promise.reject({ code: 'unknown_error', status: 403 }), isOver: true },
  {
    answer: 'a failure of the service',
    renew: () => Promise.reject({ code: 'unknown_error', status: 500 }),
    isOver: false,
  },
  { answer: 'a busy service', renew: () => Promise.reject({ code: 'unknown_error', status: 429 }), isOver: false },
  {
    answer: 'a request that took too long',
    renew: () => Promise.reject({ code: 'unknown_error', status: 408 }),
    isOver: false,
  },
  { answer: 'a web page', renew: () => Promise.reject(UNREADABLE_ANSWER), isOver: false },
  { answer: 'an empty key', renew: () => Promise.resolve({ key: '', userDeviceId: 'device' }), isOver: true },
  { answer: 'no answer', renew: () => Promise.reject({ code: 'unknown_error' }), isOver: false },
])('$answer: the session is over is $isOver', async ({ renew, isOver }) => {
  expect(await renewWith(renew)).toBe('FAILED');
  expect(localStorage.length === 0).toBe(isOver);
  expect(replacePage).toHaveBeenCalledTimes(isOver ? 1 : 0);
});
