/*
 * Drives the startup hook through sign-in, redirection, failure and log-out, with a stub in place
 * of the network. `Program` prints the load status and the address as one text, so a test waits
 * for both at once. The session keys are written before the first render, because the hook then
 * decides whether a session is already open.
 */
import { useLocation } from 'react-router';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { renderApp } from '#testing/renderApp.tsx';
import { getStartupAnswer } from '#testing/startupAnswers.ts';
import { ApiClient } from '../http/ApiClient.ts';
import { saveLoginRedirectNavigation } from '../session/loginRedirect.ts';
import { leaveSession } from '../session/logout.ts';
import { setLoginStatus } from '../session/state.ts';
import { useFetchNecessaryData } from './useFetchNecessaryData.ts';
import { saveWelcomeEmailNavigationSource } from './welcomeEmailSource.ts';

/**
 * The stub reads these two at the time of a request, so a test can change them midway and get
 * other answers from then on.
 */
let userId = 'ann';
let isServiceDown = false;

beforeEach(() => {
  userId = 'ann';
  isServiceDown = false;
  signIn();
  // The spy sits on the prototype, so it answers whichever instance of the client sends the
  // request.
  vi.spyOn(ApiClient.prototype, 'request').mockImplementation(async ({ url = '' }) => {
    if (isServiceDown) throw { code: 'unknown_error' };
    return getStartupAnswer(url, userId);
  });
});
afterEach(() => void vi.restoreAllMocks());

function signIn() {
  for (const key of ['accessToken', 'authKey', 'userDeviceId']) localStorage.setItem(key, 'x');
}

/**
 * A start asks for `get-user`, so the number of these requests tells how many starts there were.
 */
const countStarts = () =>
  vi.mocked(ApiClient.prototype.request).mock.calls.filter(([{ url }]) => url?.endsWith('get-user')).length;

function Program() {
  const { fetchNecessaryDataStatus } = useFetchNecessaryData();
  const { pathname, search } = useLocation();
  return `${fetchNecessaryDataStatus} at ${pathname}${search}`;
}

// The count of 1 also shows that setting the status to LOADING makes the load no longer due, so
// that the renders which follow do not start another.
test('who is signed in already goes on where they were going', async () => {
  saveLoginRedirectNavigation('/messages', '?thread=1', '');
  const screen = await renderApp(<Program />);
  await expect.element(screen.getByText('SUCCEEDED at /messages?thread=1')).toBeVisible();
  expect(countStarts()).toBe(1);
});

// Both an address and the e-mail mark are saved here. The hook looks at the mark first, so
// `/messages` is not visited.
test('who comes from the welcome e-mail gets started first', async () => {
  saveLoginRedirectNavigation('/messages', '', '');
  saveWelcomeEmailNavigationSource();
  const screen = await renderApp(<Program />);
  await expect.element(screen.getByText('SUCCEEDED at /get-started')).toBeVisible();
});

// The parameter keeps the hook from setting the login status to SUCCEEDED. No load becomes due,
// and the status stays IDLE with no request for the user.
test('a code in the address comes before the session that is open', async () => {
  const screen = await renderApp(<Program />, { path: '/?ca-token=code' });
  await expect.element(screen.getByText('IDLE at /?ca-token=code')).toBeVisible();
  expect(countStarts()).toBe(0);
});

test('a start that failed begins anew when the network is back', async () => {
  isServiceDown = true;
  const screen = await renderApp(<Program />);
  await expect.element(screen.getByText('FAILED at /')).toBeVisible();

  isServiceDown = false;
  // The hook listens for `online` only while its status is FAILED, so the event has to come after
  // that text has appeared. It sets the status back to IDLE, which makes the load due again.
  window.dispatchEvent(new Event('online'));
  await expect.element(screen.getByText('SUCCEEDED at /')).toBeVisible();
});

test('after a log-out the next user gets a start of their own', async () => {
  const { store, ...screen } = await renderApp(<Program />);
  await expect.element(screen.getByText('SUCCEEDED at /')).toBeVisible();

  await store.dispatch(leaveSession({ shouldCallLogoutAPI: false }));
  await expect.element(screen.getByText('IDLE at /')).toBeVisible();

  // The stub must answer for the new user before the login status changes, since that change
  // starts the load.
  userId = 'bea';
  signIn();
  store.dispatch(setLoginStatus('SUCCEEDED'));
  await expect.element(screen.getByText('SUCCEEDED at /')).toBeVisible();
  expect(store.getState().user.data.userId).toBe('bea');
});
