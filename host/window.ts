import { BrowserWindow } from 'electron';
import { installContextMenu } from './contextMenu.ts';
import { keepPageInWindow } from './links.ts';
import { BRIDGE_SCRIPT, DEV_SERVER_URL, PRODUCT_NAME, START_URL } from './settings.ts';
import { isInstallAllowanceOn } from './updates.ts';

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

/** Completes when the start page has loaded. */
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
      // The page keeps its lines to the service alive with timers, and must do so while it is hidden too.
      backgroundThrottling: false,
    },
  });
  mainWindow = window;
  hideOnClose(window);
  keepPageInWindow(window.webContents, isOwnAddress);
  installContextMenu(window.webContents);
  if (DEV_SERVER_URL) showDevelopmentAids(window);
  await window.loadURL(DEV_SERVER_URL ?? START_URL);
  return window;
}

/** Calls must still arrive after the user has closed the window, so it is only hidden. */
function hideOnClose(window: BrowserWindow): void {
  window.on('close', (event) => {
    if (isQuitting || (isInstallAllowanceOn() && !window.isFocused())) return;
    event.preventDefault();
    window.hide();
  });
  window.on('closed', () => {
    if (mainWindow === window) mainWindow = undefined;
  });
}

/** Compares scheme and host: a scheme of one's own has no origin here, so all such origins would be equal. */
function isOwnAddress(address: string): boolean {
  const { protocol, host } = new URL(address);
  return [START_URL, DEV_SERVER_URL].some((own) => {
    const ownUrl = own ? new URL(own) : undefined;
    return ownUrl?.protocol === protocol && ownUrl.host === host;
  });
}

function showDevelopmentAids(window: BrowserWindow): void {
  window.webContents.openDevTools({ mode: 'detach' });
  window.webContents.on('did-navigate', (_event, url) => window.setTitle(url));
  window.webContents.on('did-navigate-in-page', (_event, url) => window.setTitle(url));
}
