/*
 * Runs DeviceMenu in a browser with a faked list of devices and checks which rows it shows, how
 * the keyboard moves through them and which preference is stored. Each test starts with empty
 * local storage and the same four devices. A change of hardware is played by giving the spy
 * another list.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { getPreferredAudioDevices, setPreferredMicrophone } from '#calling/audio/preferredDevices.ts';
import { renderApp } from '#testing/renderApp.tsx';
import { DeviceMenu } from '../buttons/DeviceMenu.tsx';

/**
 * The cast is needed because a real MediaDeviceInfo also has a toJSON method.
 */
const device = (kind: MediaDeviceKind, deviceId: string, label: string) =>
  ({ kind, deviceId, label, groupId: `group of ${deviceId}` }) as MediaDeviceInfo;

/**
 * Kept out of the shared list, so that one test can plug it in and the other can treat it as gone.
 */
const headset = device('audioinput', 'headset', 'Headset');
const devices = [
  device('audioinput', 'default', 'Default - Built-in microphone'),
  device('audioinput', 'built-in', 'Built-in microphone'),
  device('audiooutput', 'default', 'Default - Loudspeaker'),
  device('audiooutput', 'monitor', 'Monitor'),
];

/**
 * The first test swaps in a longer list, so the four devices have to be set again before each
 * test.
 */
const enumerateDevices = vi.spyOn(navigator.mediaDevices, 'enumerateDevices');
beforeEach(() => {
  localStorage.clear();
  enumerateDevices.mockResolvedValue(devices);
});
afterEach(() => vi.clearAllMocks());

/**
 * Gives each row as one string, with '* ' before the pressed one. textContent joins label and hint
 * without a space, hence 'Built-in microphoneSystem default'.
 */
const getRows = () =>
  page
    .getByRole('tabpanel')
    .getByRole('button')
    .elements()
    .map((row) => `${row.ariaPressed === 'true' ? '* ' : ''}${row.textContent}`);

const openMenu = async () => {
  await renderApp(<DeviceMenu isDisabled={false} />);
  await page.getByRole('button', { name: 'Audio' }).click();
};

test('by keyboard alone, the user takes a headset that is plugged in just now, and another speaker', async () => {
  await openMenu();
  // Polled, because the devices arrive asynchronously.
  await expect.poll(getRows).toEqual(['* Built-in microphoneSystem default', 'Built-in microphone']);

  // The new list must be in place before the event, which makes the menu read the devices again.
  enumerateDevices.mockResolvedValue([...devices, headset]);
  navigator.mediaDevices.dispatchEvent(new Event('devicechange'));
  await expect.element(page.getByRole('button', { name: 'Headset' })).toBeVisible();
  // Focus is on the first row, the chosen one, so ArrowUp wraps round to the last, the headset.
  await userEvent.keyboard('{ArrowUp}{Enter}');
  expect(getPreferredAudioDevices().preferredInputDevice).toEqual({ deviceId: 'headset', label: 'Headset' });
  await expect.element(page.getByRole('button', { name: 'Audio' })).toHaveFocus();

  // The choice closed the menu and gave focus back to the trigger, so Enter opens it again.
  await userEvent.keyboard('{Enter}');
  await expect.element(page.getByRole('button', { name: 'Headset' })).toHaveFocus();
  await userEvent.keyboard('{ArrowRight}');
  await expect.element(page.getByRole('button', { name: 'Loudspeaker' })).toHaveFocus();
  await userEvent.keyboard('{ArrowDown}{Enter}');
  expect(getPreferredAudioDevices().preferredOutputDevice?.deviceId).toBe('monitor');
});

test('a microphone that was pulled out is not shown as chosen', async () => {
  // The stored preference names a device that the list lacks, so the system default is marked
  // instead.
  setPreferredMicrophone(headset);
  await openMenu();
  await expect.poll(getRows).toEqual(['* Built-in microphoneSystem default', 'Built-in microphone']);
});
