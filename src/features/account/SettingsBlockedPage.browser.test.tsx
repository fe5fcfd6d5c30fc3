import { expect, test, vi } from 'vitest';
import { loadBlockedNumbers } from '#core/contacts/privacy/operations.ts';
import { setFetchBlockedNumbersStatus } from '#core/contacts/privacy/state.ts';
import { renderApp } from '#testing/renderApp.tsx';
import SettingsBlockedPage from './SettingsBlockedPage.tsx';

test('blocked numbers that could not be loaded are not shown as none, and can be loaded again', async () => {
  const fetchBlockedNumbers = vi
    .fn()
    .mockRejectedValueOnce({ code: 'unknown_error' })
    .mockRejectedValueOnce({ code: 'unknown_error' })
    .mockResolvedValue(['33612345678']);
  const screen = await renderApp(<SettingsBlockedPage />, { services: { privacyService: { fetchBlockedNumbers } } });
  await expect(screen.store.dispatch(loadBlockedNumbers())).rejects.toBeDefined();

  const retry = screen.getByRole('button', { name: /retry|try again/i });
  await expect.element(retry).toBeVisible();
  expect(screen.getByText('No blocked numbers').query()).toBeNull();
  await retry.click();
  await expect.element(screen.getByText('+33 6 12 34 56 78')).toBeVisible();
});

test('a number that was blocked on another device is there when the page is opened', async () => {
  const fetchBlockedNumbers = async () => ['33612345678'];
  const screen = await renderApp(<SettingsBlockedPage />, { services: { privacyService: { fetchBlockedNumbers } } });
  screen.store.dispatch(setFetchBlockedNumbersStatus('SUCCEEDED'));
  await expect.element(screen.getByText('+33 6 12 34 56 78')).toBeVisible();
});
