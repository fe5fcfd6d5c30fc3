import { BrowserWindow } from 'electron';
import { installContextMenu } from './contextMenu.ts';
import { reportError } from './errorReporting.ts';
import { keepPageInWindow } from './links.ts';
import { loadPage } from './loadPage.ts';
import { getDevServerUrl, getStartUrl, isOwnAddress } from './ownAddress.ts';
import { BRIDGE_SCRIPT, PRODUCT_NAME } from './settings.ts';
import { isInstallAllowanceOn } from './updates.ts';

const CRASH_LOOP_MS = 60_000;
const CRASH_LOOP_PAUSE_MS = 5000;

let mainWindow: BrowserWindow | undefined;
let isQuitting = false;

/** From now on closing the main window ends it. */
export function allowQuit(): void {
  isQuitting = true;
}

export function showMainWindow(): void {
  if (!mainWindow || mainWindow.isDestroyed()) return;
  if (mainWindow.isMinimized()) mainWindow.restore();
  mainWindow.show();
  mainWindow.focus();
}

/** Completes when the start page has loaded, or already loads anew. */
export async function createMainWindow(): Promise<BrowserWindow> {
  const window = new BrowserWindow({
    width: 1280,
    height: 800,
    minWidth: 960,
    minHeight: 600,
    backgroundColor: '#f8f8f8',
    title: PRODUCT_NAME,
    webPreferences: {
      preload: BRIDGE_SCRIPT,
      contextIsolation: true,
      sandbox: true,
      webSecurity: true,
      nodeIntegration: false,
      // The page keeps its connections alive with timers, and must do so while it is hidden too.
      backgroundThrottling: false,
    },
  });
  mainWindow = window;
  hideOnClose(window);
  keepPageInWindow(window.webContents, isOwnAddress);
  installContextMenu(window.webContents);
  reloadAfterCrash(window);
  if (getDevServerUrl()) showDevelopmentAids(window);
  await loadPage(window, getStartUrl());
  return window;
}

/** Calls must still arrive after the user has closed the window, so it is only hidden. */
function hideOnClose(window: BrowserWindow): void {
  window.on('close', (event) => {
    if (isQuitting || (isInstallAllowanceOn() && !window.isFocused())) return;
    event.preventDefault();
    if (!window.isFullScreen()) return window.hide();
    // On macOS, a window that is hidden in full screen leaves a black screen behind.
    window.once('leave-full-screen', () => window.hide());
    window.setFullScreen(false);
  });
  window.on('closed', () => {
    if (mainWindow === window) mainWindow = undefined;
  });
}

/** No call rings without the page. A page that crashes again soon is loaded only after a pause. */
function reloadAfterCrash(window: BrowserWindow): void {
  let lastCrashAt = Number.NEGATIVE_INFINITY;
  const reload = () => {
    if (!isQuitting && !window.isDestroyed()) loadPage(window, getStartUrl()).catch(reportError);
  };
  window.webContents.on('render-process-gone', () => {
    setTimeout(reload, Date.now() - lastCrashAt < CRASH_LOOP_MS ? CRASH_LOOP_PAUSE_MS : 0);
    lastCrashAt = Date.now();
  });
}

function showDevelopmentAids(window: BrowserWindow): void {
  window.webContents.openDevTools({ mode: 'detach' });
  window.webContents.on('did-navigate', (_event, url) => window.setTitle(url));
  window.webContents.on('did-navigate-in-page', (_event, url) => window.setTitle(url));
}
