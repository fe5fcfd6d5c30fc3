import { app, BrowserWindow, autoUpdater as nativeUpdater } from 'electron';
import log from 'electron-log/main';
import type { AppUpdater } from 'electron-updater';
import { isCallInProgress } from './callInProgress.ts';
import { onMessageFromPage } from './pageMessages.ts';
import { UPDATE_CONFIG_FILE, UPDATE_FEED_URL, UPDATE_PUBLISHER_NAME } from './settings.ts';

const UPDATE_CHECK_INTERVAL_MS = 4 * 60 * 60 * 1000;
const INSTALL_ATTEMPT_INTERVAL_MS = 60_000;
const INSTALL_CLOSE_ALLOWANCE_MS = 10_000;

let isMacUpdateReady = false;
let isWriting = false;
let isAttemptInFlight = false;
let isInstallLoopRunning = false;
let installAllowance: NodeJS.Timeout | undefined;

/** For a moment after an attempt the main window may close, because the updater must end the program. */
export const isInstallAllowanceOn = (): boolean => installAllowance !== undefined;

/** Without a publisher's name the updater would skip the signature on Windows, and install whatever the feed serves. */
const hasSafeFeed = () =>
  UPDATE_FEED_URL.startsWith('https://') && (process.platform !== 'win32' || UPDATE_PUBLISHER_NAME !== '');

/** The updater is loaded on use, because only a packaged program needs it. Returns `undefined` without a safe feed. */
export async function loadUpdater(): Promise<AppUpdater | undefined> {
  if (!hasSafeFeed()) return undefined;
  const { autoUpdater } = await import('electron-updater');
  // The updater takes the publisher only from this file, which the build writes from the settings.
  autoUpdater.updateConfigPath = UPDATE_CONFIG_FILE;
  return autoUpdater;
}

/** Keeps a packaged program up to date without asking. */
export async function startAutoUpdates(): Promise<void> {
  if (!app.isPackaged) return;
  const updater = await loadUpdater();
  if (!updater) return;
  updater.logger = log;
  onMessageFromPage('set-writing', (next) => {
    isWriting = next === true;
  });
  if (process.platform === 'darwin') {
    nativeUpdater.on('update-downloaded', () => {
      isMacUpdateReady = true;
    });
  }
  updater.on('update-downloaded', () => {
    isMacUpdateReady = false;
    isAttemptInFlight = false;
    startInstallLoop(updater);
  });
  updater.on('error', () => {
    isAttemptInFlight = false;
  });
  void downloadUpdate(updater);
  setInterval(() => void downloadUpdate(updater), UPDATE_CHECK_INTERVAL_MS);
}

/** The updater itself writes failures to the log. */
async function downloadUpdate(updater: AppUpdater): Promise<void> {
  try {
    const result = await updater.checkForUpdates();
    await result?.downloadPromise;
  } catch {}
}

function startInstallLoop(updater: AppUpdater): void {
  if (isInstallLoopRunning) return;
  isInstallLoopRunning = true;
  setInterval(() => {
    if (canInstall()) install(updater);
  }, INSTALL_ATTEMPT_INTERVAL_MS);
}

/** Installing restarts the program, so it waits until nobody is on the phone, in the middle of a text, or looking. */
function canInstall(): boolean {
  if (isAttemptInFlight || isCallInProgress() || isWriting || BrowserWindow.getFocusedWindow()) return false;
  return process.platform !== 'darwin' || isMacUpdateReady;
}

function install(updater: AppUpdater): void {
  isAttemptInFlight = process.platform === 'win32';
  clearTimeout(installAllowance);
  installAllowance = setTimeout(() => {
    installAllowance = undefined;
  }, INSTALL_CLOSE_ALLOWANCE_MS);
  try {
    updater.quitAndInstall(true, true);
  } catch (error) {
    log.warn('The update could not be installed', error);
  }
}
