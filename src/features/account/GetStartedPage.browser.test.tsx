/*
 * Runs the start page in a real browser at two widths, 900 for a desktop window and 500 for a
 * phone. The tests resize a page that is already mounted, so they also cover its reaction to a
 * changed width.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { renderApp } from '#testing/renderApp.tsx';
import GetStarted from './GetStartedPage.tsx';

// The spies sit on the shared navigator and window objects, and would otherwise reach into the
// next test.
afterEach(() => vi.restoreAllMocks());

test('the browser extension is for Chrome, and for windows that are no phone', async () => {
  await page.viewport(900, 600);
  const { unmount } = await renderApp(<GetStarted />);
  const extension = page.getByRole('button', { name: 'Chrome Extension' });
  await expect.element(extension).toBeEnabled();
  await page.viewport(500, 600);
  await expect.element(extension).not.toBeInTheDocument();
  // Back at 900 this first page would show its button again, and the locator would then match two.
  await unmount();

  await page.viewport(900, 600);
  // Replaced before the render, so that the page sees the other browser from its first draw.
  vi.spyOn(navigator, 'userAgent', 'get').mockReturnValue('Firefox/150.0');
  await renderApp(<GetStarted />);
  await expect.element(extension).toBeDisabled();
});

test('the mobile app comes by a code to scan, or at once on a phone', async () => {
  const open = vi.spyOn(window, 'open').mockReturnValue(null);
  await page.viewport(900, 600);
  await renderApp(<GetStarted />);
  const install = page.getByRole('button', { name: 'Install mobile application' });
  await install.click();
  await expect.element(page.getByRole('img', { name: 'QR code for mobile app' })).toBeVisible();
  await page.getByRole('button', { name: 'Close' }).click();
  expect(open).not.toHaveBeenCalled();

  await page.viewport(500, 600);
  // The same button on the same mounted page: only the width has changed, and now the click opens
  // a tab.
  await install.click();
  expect(open).toHaveBeenCalledWith('https://zelvo.example/mobile-app/en/b2b', '_blank');
});
