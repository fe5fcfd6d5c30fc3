/*
 * Checks lazyWithFallback in a real browser with loaders that resolve or reject at once. The tests
 * share one flag in sessionStorage, which records that a reload has been tried, so those that
 * depend on it being set do so first.
 */
import { expect, test, vi } from 'vitest';
import { CallWebRTCStatus } from '#core/sip/types.ts';
import { callFromAnn } from '#testing/calls.ts';
import { renderApp } from '#testing/renderApp.tsx';
import { lazyWithFallback } from './lazyWithFallback.tsx';

const FLAG = 'lazy-with-fallback-';
const missing = () => Promise.reject(new Error('The file is gone'));

test('a page that is missing once more after a reload tells the user, until one loads again', async () => {
  // With the flag set, a failure counts as the second one, so load picks the error screen and not
  // PageReloader, which would reload the page.
  sessionStorage.setItem(FLAG, 'true');
  const Missing = lazyWithFallback(missing);
  const screen = await renderApp(<Missing />);
  await expect.element(screen.getByRole('button', { name: 'Refresh page' })).toBeVisible();
  expect(sessionStorage.getItem(FLAG)).toBe('true');

  const Found = lazyWithFallback(async () => ({ default: () => 'the page' }));
  await expect.element((await renderApp(<Found />)).getByText('the page')).toBeVisible();
  expect(sessionStorage.getItem(FLAG)).toBe('false');
});

test('a missing page does not end a call', async () => {
  // The flag is not 'true' here, so load picks PageReloader, and the active call alone holds back
  // the reload.
  const call = callFromAnn('ann', { statuses: { webRTC: CallWebRTCStatus.ACTIVE } });
  const Missing = lazyWithFallback(missing);
  const screen = await renderApp(<Missing />, { state: { sip: { dataCalls: [call] } } });
  await expect.element(screen.getByRole('button', { name: 'Refresh page' })).toBeVisible();
});

test('a preloaded page shows without a spinner, and only showing it allows another reload', async () => {
  sessionStorage.setItem(FLAG, 'true');
  const Spinner = vi.fn(() => null);
  const Page = lazyWithFallback(async () => ({ default: () => 'the page' }), { whileLoading: <Spinner /> });
  await Page.preload();
  // Otherwise a start at another page, which is missing, would reload for ever.
  expect(sessionStorage.getItem(FLAG)).toBe('true');

  await expect.element((await renderApp(<Page />)).getByText('the page')).toBeVisible();
  expect(Spinner).not.toHaveBeenCalled();
  // Polled, because load runs in an effect after the preloaded page is already visible.
  await expect.poll(() => sessionStorage.getItem(FLAG)).toBe('false');
});
