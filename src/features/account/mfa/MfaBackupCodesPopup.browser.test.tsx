/*
 * Checks in a browser that a failed copy leaves the popup open and a successful one closes it.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { renderApp } from '#testing/renderApp.tsx';
import { toastNotifications } from '#ui/toast/toastNotifications.ts';
import { MfaBackupCodesPopup } from './MfaBackupCodesPopup.tsx';

const readToasts = () => toastNotifications.getState().toasts.map(({ type }) => type);

// The toast store is shared by the whole module, so toasts left by an earlier test would show up
// in readToasts.
beforeEach(() => toastNotifications.reset());

test('the codes stay on screen until they have been copied', async () => {
  // The first write fails and later ones succeed, so two clicks cover both branches of copyCodes.
  const writeText = vi.spyOn(navigator.clipboard, 'writeText').mockRejectedValueOnce(new Error('not allowed'));
  writeText.mockResolvedValue();
  const onClose = vi.fn();
  await renderApp(<MfaBackupCodesPopup recoveryCodes={['abcd-1', 'efgh-2']} onClose={onClose} />);

  await expect.element(page.getByRole('list')).toHaveFocus();
  // A second Enter, meant for the form that asked for them.
  await userEvent.keyboard('{Enter}');
  await page.getByRole('button', { name: 'Copy Codes' }).click();
  await vi.waitFor(() => expect(readToasts()).toEqual(['error']));
  // One call, from the click: the Enter before it must not have reached the copy button.
  expect(writeText).toHaveBeenCalledOnce();
  expect(onClose).not.toHaveBeenCalled();

  await page.getByRole('button', { name: 'Copy Codes' }).click();
  await vi.waitFor(() => expect(onClose).toHaveBeenCalled());
  expect(writeText).toHaveBeenLastCalledWith('ABCD-1\nEFGH-2');
});
