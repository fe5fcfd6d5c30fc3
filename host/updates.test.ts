import { EventEmitter } from 'node:events';
import { readFileSync } from 'node:fs';
import type { UpdateCheckResult } from 'electron-updater';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { formatUpdateConfig } from '../scripts/build-host.mjs';

const MINUTE_MS = 60_000;
const FEED = 'https://updates.zelvo.example';
const { platform } = process;

/** A fresh installed program with its main window. */
async function prepare(system: NodeJS.Platform = 'linux', { feed = FEED, publisher = 'Zelvo Telecom' } = {}) {
  vi.stubEnv('VITE_UPDATE_FEED_URL', feed);
  vi.stubEnv('VITE_UPDATE_PUBLISHER_NAME', publisher);
  vi.resetModules();
  Object.defineProperty(process, 'platform', { value: system });
  const electron = await import('electron');
  const { desk } = await import('#standin/desktop/desk.ts');
  const { autoUpdater } = await import('#standin/desktop/updater.ts');
  const { BrowserWindow } = await import('#standin/desktop/BrowserWindow.ts');
  const { registerCallInProgressIpc } = await import('./callInProgress.ts');
  const { registerLanguageIpc } = await import('./language.ts');
  const { startAutoUpdates } = await import('./updates.ts');
  const { checkForUpdatesManually } = await import('./updateCheck.ts');
  const { createMainWindow } = await import('./window.ts');

  Object.assign(electron.app, { isPackaged: true });
  vi.spyOn(BrowserWindow.prototype, 'loadURL').mockResolvedValue();
  void electron.app.whenReady();
  await vi.advanceTimersByTimeAsync(0);
  registerCallInProgressIpc();
  registerLanguageIpc();
  const main = await createMainWindow();
  const page = new EventEmitter();
  const send = (channel: string, payload: unknown) =>
    electron.ipcMain.emit(channel, { sender: page, senderFrame: { url: 'zelvo://app/' } }, payload);
  return { ...electron, desk, updater: autoUpdater, main, send, startAutoUpdates, checkForUpdatesManually };
}

beforeEach(() => vi.useFakeTimers());
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllEnvs();
  Object.defineProperty(process, 'platform', { value: platform });
});

test('an update waits until nobody is on the phone, writing or looking, and then may close the window', async () => {
  const { updater, main, send, startAutoUpdates } = await prepare();
  await startAutoUpdates();
  updater.emit('update-downloaded');
  send('set-call-in-progress', true);
  main.hide();
  await vi.advanceTimersByTimeAsync(MINUTE_MS);
  send('set-call-in-progress', false);
  send('set-writing', true);
  await vi.advanceTimersByTimeAsync(MINUTE_MS);
  send('set-writing', false);
  main.show();
  await vi.advanceTimersByTimeAsync(MINUTE_MS);
  expect(updater.installs).toBe(0);

  main.hide();
  await vi.advanceTimersByTimeAsync(MINUTE_MS);
  expect(updater.installs).toBe(1);
  await vi.advanceTimersByTimeAsync(10_000);
  main.close();
  expect(main.isDestroyed()).toBe(false);

  await vi.advanceTimersByTimeAsync(50_000);
  main.focus();
  main.close();
  expect(main.isDestroyed()).toBe(false);
  main.close();
  expect(main.isDestroyed()).toBe(true);
});

test('a new version is looked for at the start and every four hours, and a failure is no end to that', async () => {
  const { updater, startAutoUpdates } = await prepare();
  const check = vi.spyOn(updater, 'checkForUpdates').mockRejectedValue(new Error('offline'));
  await startAutoUpdates();
  expect(check).toHaveBeenCalledTimes(1);
  await vi.advanceTimersByTimeAsync(8 * 60 * MINUTE_MS);
  expect(check).toHaveBeenCalledTimes(3);
});

test('on Windows a second attempt waits until the first has failed', async () => {
  const { updater, main, startAutoUpdates } = await prepare('win32');
  main.hide();
  await startAutoUpdates();
  updater.emit('update-downloaded');
  await vi.advanceTimersByTimeAsync(3 * MINUTE_MS);
  expect(updater.installs).toBe(1);
  updater.emit('error', new Error());
  await vi.advanceTimersByTimeAsync(MINUTE_MS);
  expect(updater.installs).toBe(2);
});

test('on macOS an update waits until the system has it ready', async () => {
  const { autoUpdater: nativeUpdater, updater, main, startAutoUpdates } = await prepare('darwin');
  main.hide();
  await startAutoUpdates();
  updater.emit('update-downloaded');
  await vi.advanceTimersByTimeAsync(3 * MINUTE_MS);
  expect(updater.installs).toBe(0);
  nativeUpdater.emit('update-downloaded');
  await vi.advanceTimersByTimeAsync(MINUTE_MS);
  expect(updater.installs).toBe(1);
});

const found = { isUpdateAvailable: true, updateInfo: { version: '5.0.0' } } as UpdateCheckResult;

test.each([
  { outcome: 'a new version', result: async () => found, message: 'La version 5.0.0 est en cours de téléchargement.' },
  { outcome: 'no new version', result: async () => ({ isUpdateAvailable: false }), message: 'Vous êtes à jour.' },
  { outcome: 'no answer', result: () => Promise.reject(), message: 'Impossible de rechercher les mises à jour.' },
  {
    outcome: 'an updater that is off',
    result: async () => null,
    message: 'Impossible de rechercher les mises à jour.',
  },
])('the manual check tells of $outcome', async ({ result, message }) => {
  const { desk, updater, send, checkForUpdatesManually } = await prepare();
  send('set-language', 'FR');
  updater.checkForUpdates = result;
  await checkForUpdatesManually();
  expect(desk.dialogs.map((dialog) => dialog.message)).toEqual([message]);
});

test('a macOS program outside Applications offers to move in place of the manual check', async () => {
  const { desk, updater, checkForUpdatesManually } = await prepare('darwin');
  const check = vi.spyOn(updater, 'checkForUpdates');
  desk.isInApplicationsFolder = false;
  await checkForUpdatesManually();
  expect(desk.dialogs).toMatchObject([{ buttons: ['Move to Applications', 'Not Now'] }]);
  expect(check).not.toHaveBeenCalled();
});

test.each([
  { system: 'linux', feed: '', publisher: 'Zelvo Telecom' },
  { system: 'darwin', feed: 'http://updates.zelvo.example', publisher: 'Zelvo Telecom' },
  { system: 'win32', feed: FEED, publisher: '' },
] as const)('on $system nothing is asked of the feed $feed with the publisher $publisher', async (row) => {
  const { desk, updater, startAutoUpdates, checkForUpdatesManually } = await prepare(row.system, row);
  const check = vi.spyOn(updater, 'checkForUpdates');
  await startAutoUpdates();
  await checkForUpdatesManually();
  expect(check).not.toHaveBeenCalled();
  expect(desk.dialogs).toMatchObject([{ message: 'Could not check for updates.' }]);
});

test('the updater reads feed and publisher from the file that the build writes', async () => {
  const { updater, startAutoUpdates } = await prepare('win32');
  await startAutoUpdates();
  expect(JSON.parse(readFileSync(updater.updateConfigPath ?? '', 'utf8'))).toMatchObject({ provider: 'generic' });

  const config = formatUpdateConfig({ VITE_UPDATE_FEED_URL: FEED, VITE_UPDATE_PUBLISHER_NAME: 'Zelvo Telecom' });
  expect(JSON.parse(config)).toMatchObject({ url: FEED, publisherName: ['Zelvo Telecom'] });
});

test('a packaged program shows its own page, whatever its environment names', async () => {
  vi.stubEnv('DEV_SERVER_URL', 'https://elsewhere.example/');
  const { main } = await prepare();
  const { isOwnAddress } = await import('./ownAddress.ts');
  expect(main.loadURL).toHaveBeenLastCalledWith('zelvo://app/');
  expect(isOwnAddress('https://elsewhere.example/')).toBe(false);
});

test('a page that crashes again and again is loaded after a pause', async () => {
  const { main } = await prepare();
  const load = vi.mocked(main.loadURL).mockClear();
  const crash = () => main.webContents.emit('render-process-gone');
  crash();
  await vi.advanceTimersByTimeAsync(0);
  crash();
  await vi.advanceTimersByTimeAsync(4000);
  expect(load).toHaveBeenCalledTimes(1);
  await vi.advanceTimersByTimeAsync(1000);
  expect(load).toHaveBeenCalledTimes(2);
});
