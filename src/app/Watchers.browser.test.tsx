import { useLocation } from 'react-router';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { ApiClient } from '#core/http/ApiClient.ts';
import { renderApp } from '#testing/renderApp.tsx';
import { getStartupAnswer } from '#testing/startupAnswers.ts';
import { Watchers } from './Watchers.tsx';

beforeEach(() => {
  vi.spyOn(ApiClient.prototype, 'request').mockImplementation(async ({ url = '' }) => {
    if (url.endsWith('login-by-code')) return { accessToken: 'token' };
    return getStartupAnswer(url, 'ann');
  });
});
afterEach(() => void vi.restoreAllMocks());

function Address() {
  const { pathname, search } = useLocation();
  return `at ${pathname}${search}`;
}

const openProgram = (path: string) =>
  renderApp(
    <Watchers>
      <Address />
    </Watchers>,
    { path },
  );

const countLogins = () =>
  vi.mocked(ApiClient.prototype.request).mock.calls.filter(([{ url }]) => url?.endsWith('login-by-code')).length;

test('a code in the address signs in once, and new users get started', async () => {
  const screen = await openProgram('/?ca-token=code&source=welcome-email');
  await expect.element(screen.getByText('at /get-started')).toBeVisible();
  expect(countLogins()).toBe(1);
});

test('who is signed out keeps the rest of the address, and gets started after the login', async () => {
  const screen = await openProgram('/?source=welcome-email&lang=fr');
  await expect.element(screen.getByText('at /?lang=fr')).toBeVisible();
  expect(sessionStorage.getItem('navigationSource')).toBe('welcome-email');
});
