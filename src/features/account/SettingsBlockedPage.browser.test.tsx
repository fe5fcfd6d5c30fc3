/*
 * Checks how the page with blocked numbers deals with loads that fail or are out of date. The
 * privacy service is replaced in each test, and the expected number is given in raw digits but
 * looked for in its formatted form.
 */
import { expect, test, vi } from 'vitest';
import { loadBlockedNumbers } from '#core/contacts/privacy/operations.ts';
import { renderApp } from '#testing/renderApp.tsx';
import SettingsBlockedPage from './SettingsBlockedPage.tsx';

test('blocked numbers that could not be loaded are not shown as none, and can be loaded again', async () => {
  // Two failures are needed: one for the request the page makes at mount, one for the load
  // dispatched below. The third call, made by the retry button, succeeds.
  const fetchBlockedNumbers = vi
    .fn()
    .mockRejectedValueOnce({ code: 'unknown_error' })
    .mockRejectedValueOnce({ code: 'unknown_error' })
    .mockResolvedValue(['33612345678']);
  const screen = await renderApp(<SettingsBlockedPage />, { services: { privacyService: { fetchBlockedNumbers } } });
  await expect(screen.store.dispatch(loadBlockedNumbers())).rejects.toBeDefined();

  const retry = screen.getByRole('button', { name: /retry|try again/i });
  await expect.element(retry).toBeVisible();
  // query looks once without waiting, which is enough because the retry button is already visible.
  expect(screen.getByText('No blocked numbers').query()).toBeNull();
  await retry.click();
  await expect.element(screen.getByText('+33 6 12 34 56 78')).toBeVisible();
});

test.each([
  { load: 'has succeeded', fetchBlockedNumbers: 'SUCCEEDED' },
  { load: 'has failed', fetchBlockedNumbers: 'FAILED' },
] as const)('the page shows what another device has blocked after the load at the start $load', async (status) => {
  const { fetchBlockedNumbers } = status;
  // The status claims that the load is over before the page mounts, so the number can only appear
  // if the page asks again by itself.
  const screen = await renderApp(<SettingsBlockedPage />, {
    state: { privacy: { statuses: { fetchBlockedNumbers, blockNumber: 'IDLE', unblockNumber: 'IDLE' } } },
    services: { privacyService: { fetchBlockedNumbers: async () => ['33612345678'] } },
  });
  await expect.element(screen.getByText('+33 6 12 34 56 78')).toBeVisible();
});
