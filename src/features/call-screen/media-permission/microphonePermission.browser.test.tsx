import { beforeEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { getPreferredAudioDevices } from '#calling/audio/preferredDevices.ts';
import { selectMicrophonePermission } from '#core/interface/browser-permissions/selectors.ts';
import { setMicrophonePermission } from '#core/interface/browser-permissions/state.ts';
import { ModalProvider } from '#core/modals/ModalProvider.tsx';
import { modalStackStore, showModal } from '#core/modals/modalStackStore.ts';
import { answerLater } from '#testing/answerLater.ts';
import { renderApp } from '#testing/renderApp.tsx';
import ModalMicrophonePermission from '../ModalMicrophonePermission.tsx';

const button = (name: string) => page.getByRole('button', { name });
const isClosed = () => expect.poll(() => modalStackStore.getSnapshot().modalStack).toEqual([]);

async function openDialog() {
  const { store } = await renderApp(
    <ModalProvider modals={{ MICROPHONE_PERMISSION: ModalMicrophonePermission }}>the page</ModalProvider>,
  );
  void showModal('MICROPHONE_PERMISSION', {});
  await expect.element(page.getByRole('dialog', { name: 'Microphone access needed' })).toBeVisible();
  return { store, getPermission: () => selectMicrophonePermission(store.getState()) };
}

beforeEach(() => localStorage.clear());

test('the user allows the microphone, and takes another one than the first', async () => {
  const { getPermission } = await openDialog();
  await button('Grant access').click();
  await expect.element(page.getByRole('dialog', { name: 'Choose your audio devices' })).toBeVisible();
  expect(getPermission()).toBe('granted');

  await page.getByRole('button', { name: /^Microphone/ }).click();
  await page.getByRole('option', { name: 'Fake Audio Input 2' }).click();
  expect(getPreferredAudioDevices().preferredInputDevice?.label).toBe('Fake Audio Input 2');
  await button('Continue').click();
  await isClosed();
});

test('while the system asks, the dialog waits; a refusal closes it', async () => {
  const { request, refuse } = answerLater<MediaStream>();
  const getUserMedia = vi.spyOn(navigator.mediaDevices, 'getUserMedia').mockImplementation(request);
  const { getPermission } = await openDialog();
  await button('Grant access').click();
  await expect.element(button('Not now')).toBeDisabled();

  refuse(new DOMException('refused', 'NotAllowedError'));
  await isClosed();
  expect(getPermission()).toBe('denied');
  getUserMedia.mockRestore();
});

test('the dialog goes when the user allows the microphone for a call, and a late "Not now" takes nothing back', async () => {
  const { store, getPermission } = await openDialog();
  const notNow = button('Not now').element() as HTMLButtonElement;
  store.dispatch(setMicrophonePermission('granted'));
  notNow.click();
  await isClosed();
  expect(getPermission()).toBe('granted');
});
