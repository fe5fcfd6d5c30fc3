/*
 * Checks the life of freshly generated backup codes: they must outlast an Escape and a second
 * dialog while the request is under way, and must be gone from the store after closing. The
 * request is answered by hand, so that both disturbances fall before the answer.
 */
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { rootApiClient } from '#core/http/clients.ts';
import { ModalProvider } from '#core/modals/ModalProvider.tsx';
import { ModalId } from '#core/modals/modalIds.ts';
import { closeModal, showModal } from '#core/modals/modalStackStore.ts';
import { answerLater } from '#testing/answerLater.ts';
import { renderApp } from '#testing/renderApp.tsx';
import MfaLastBackupCodeUsed from './MfaLastBackupCodeUsed.tsx';

/**
 * The second dialog needs no behaviour of its own; it only has to take the place of the first for
 * a while.
 */
const modals = { MFA_LAST_BACKUP_CODE_USED: MfaLastBackupCodeUsed, DIALPAD: () => <p>Another dialog</p> };
const getButton = (name: string) => page.getByRole('button', { name });

test('new codes are lost neither to Escape during their request nor to another dialog, and go when it closes', async () => {
  // Keeps the request open until answer is called below.
  const generation = answerLater<object>();
  vi.spyOn(rootApiClient, 'request').mockImplementation(generation.request);
  const { store } = await renderApp(<ModalProvider modals={modals}>{null}</ModalProvider>);
  void showModal(ModalId.MFA_LAST_BACKUP_CODE_USED, {});
  await getButton('Generate new codes').click();
  await page.getByRole('textbox', { name: 'Password' }).fill('secret');
  await getButton('Generate new backup codes').click();

  await expect.element(getButton('Cancel')).toBeDisabled();
  await userEvent.keyboard('{Escape}');
  void showModal(ModalId.DIALPAD, {});
  await expect.element(page.getByText('Another dialog')).toBeVisible();
  // The answer arrives while the other dialog is showing, so the codes have to be kept somewhere
  // that outlives the covered one.
  generation.answer({ recoveryCodes: ['abcd-1234'] });
  closeModal(ModalId.DIALPAD);
  await expect.element(page.getByText('abcd-1234')).toBeVisible();

  await getButton('Close').click();
  // The whole state is searched as text, so a copy in any slice would be found. It is polled
  // because the removal may come a little after the click.
  await expect.poll(() => JSON.stringify(store.getState())).not.toContain('abcd-1234');
});
