/*
 * Opens the announcement through the real modal stack, clicks its button, and checks where the
 * user ends up after a confirmation that succeeds or fails. Only the HTTP client is replaced, so
 * the request, the navigation and the toasts run as in the app.
 */
import { useLocation } from 'react-router';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { rootApiClient } from '#core/http/clients.ts';
import { ModalProvider } from '#core/modals/ModalProvider.tsx';
import { modalStackStore, showModal } from '#core/modals/modalStackStore.ts';
import { renderApp } from '#testing/renderApp.tsx';
import { toastNotifications } from '#ui/toast/toastNotifications.ts';
import UserAnnouncements from '../UserAnnouncements.tsx';

/**
 * Prints the current path as the page's content, which lets the test read a navigation from the
 * screen.
 */
const Program = () => (
  <ModalProvider modals={{ USER_ANNOUNCEMENTS: UserAnnouncements }}>{useLocation().pathname}</ModalProvider>
);

beforeEach(() => toastNotifications.reset());
afterEach(() => vi.restoreAllMocks());

test.each([
  { outcome: 'noted', answer: () => Promise.resolve({}), path: '/settings/preferences', messages: [] },
  {
    outcome: 'refused',
    // The description is what the toast is expected to say.
    answer: () => Promise.reject({ code: 'internal.error', description: 'Try again later' }),
    path: '/calls',
    messages: ['Try again later'],
  },
])('an announcement whose confirmation is $outcome closes, and the user is at $path', async (expected) => {
  const request = vi.spyOn(rootApiClient, 'request').mockImplementation(expected.answer);
  await renderApp(<Program />, { path: '/calls' });
  void showModal('USER_ANNOUNCEMENTS', {});
  await page.getByRole('button', { name: 'Check it out' }).click();

  // The dialog closes last, so the path and the toasts are settled from here on. In the refused
  // case `/calls` is on the screen from the start, and checking it earlier would prove nothing.
  await expect.poll(() => modalStackStore.getSnapshot().modalStack).toEqual([]);
  await expect.element(page.getByText(expected.path)).toBeVisible();
  expect(toastNotifications.getState().toasts.map(({ message }) => message)).toEqual(expected.messages);
  expect(request.mock.lastCall?.[0]).toMatchObject({
    url: 'mobile/confirm-user-announcement',
    data: { announcement: 'ANNOUNCEMENT_NOISE_CANCELLATION' },
  });
});
