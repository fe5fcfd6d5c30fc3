import { useLocation } from 'react-router';
import { beforeAll, expect, test, vi } from 'vitest';
import { storeCheckoutCallbackPath } from '#core/billing/checkout/callbackPath.ts';
import { ApiClient } from '#core/http/ApiClient.ts';
import type { UserData } from '#core/user/types.ts';
import { createTestStore } from '#testing/createTestStore.ts';
import { renderApp } from '#testing/renderApp.tsx';
import { AppRoutes } from './AppRoutes.tsx';

const BUSINESS: Partial<UserData> = { userId: 'camille', b2bUser: true };
const CONSUMER: Partial<UserData> = { userId: 'camille', b2bUser: false };

// A service that happens to run on this machine would refuse the made-up keys, and so reload the page.
beforeAll(() => void vi.spyOn(ApiClient.prototype, 'request').mockReturnValue(new Promise(() => {})));

function Address() {
  const { pathname, search, hash, state } = useLocation();
  return <output>{`${pathname}${search}${hash} from ${state?.redirectUri ?? ''}${state?.hash ?? ''}`}</output>;
}

function openProgram(path: string, user?: Partial<UserData>) {
  if (user) for (const key of ['accessToken', 'authKey', 'userDeviceId']) localStorage.setItem(key, 'x');
  const data = { ...createTestStore().getState().user.data, ...user };
  return renderApp(
    <>
      <AppRoutes />
      <Address />
    </>,
    { path, state: { user: { data } } },
  );
}

test.each([
  { who: 'nobody', path: '/settings/account?a=1#email', leadsTo: '/?a=1 from /settings/account#email' },
  { who: 'nobody', path: '/nowhere', leadsTo: '/ from /nowhere' },
  { who: 'nobody', path: '/verify-code', leadsTo: '/ from ' },
  { who: 'a business user', user: BUSINESS, path: '/?call=33612345678', leadsTo: '/calls?call=33612345678 from /' },
  { who: 'a business user', user: BUSINESS, path: '/password-recovery?x=1#a', leadsTo: '/settings/account#a from ' },
  { who: 'a business user', user: BUSINESS, path: '/settings', leadsTo: '/settings/account from ' },
])('$path leads $who to $leadsTo', async ({ user, path, leadsTo }) => {
  const screen = await openProgram(path, user);
  await expect.element(screen.getByText(leadsTo, { exact: true })).toBeVisible();
});

test('a page that does not exist leads home, with the menus at hand', async () => {
  const screen = await openProgram('/nowhere', BUSINESS);
  await expect.element(screen.getByRole('heading', { name: 'Page not found' })).toBeVisible();
  await expect.element(screen.getByRole('button', { name: 'My account' })).toBeVisible();
  await screen.getByRole('button', { name: 'Homepage' }).click();
  await expect.element(screen.getByRole('link', { name: 'Calls' })).toHaveAttribute('aria-current', 'page');
});

test.each([
  { path: '/checkout/success?cko-session-id=7', leadsTo: '/calls?cko-session-id=7 from ' },
  { path: '/checkout/failure?cko-session-id=7', leadsTo: '/calls?error=adding_credit_card_failed from ' },
])('who paid by card at $path comes back to the page that they left', async ({ path, leadsTo }) => {
  storeCheckoutCallbackPath('/calls');
  const screen = await openProgram(path, CONSUMER);
  await expect.element(screen.getByText(leadsTo, { exact: true })).toBeVisible();
});

test('a page of the other edition does not exist', async () => {
  const screen = await openProgram('/checkout/success', BUSINESS);
  await expect.element(screen.getByRole('heading', { name: 'Page not found' })).toBeVisible();
});
