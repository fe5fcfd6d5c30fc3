import { app, BrowserWindow, nativeTheme } from 'electron';
import { ABOUT_PALETTES, ABOUT_TITLE, renderAboutHtml } from './aboutPage.ts';
import { keepPageInWindow } from './links.ts';
import { COMPANY_NAME, PRODUCT_NAME } from './settings.ts';

let aboutWindow: BrowserWindow | undefined;

const getColourScheme = () => (nativeTheme.shouldUseDarkColors ? 'dark' : 'light');

/** The platform's own panel, which macOS can also open without our menu. */
export function setAboutPanelOptions(): void {
  app.setAboutPanelOptions({
    applicationName: PRODUCT_NAME,
    applicationVersion: app.getVersion(),
    copyright: `Copyright © ${new Date().getFullYear()} ${COMPANY_NAME}`,
  });
}

export function showAboutWindow(): void {
  if (aboutWindow) {
    aboutWindow.focus();
    return;
  }
  const window = new BrowserWindow({
    width: 360,
    height: 320,
    resizable: false,
    minimizable: false,
    maximizable: false,
    fullscreenable: false,
    title: ABOUT_TITLE,
    backgroundColor: ABOUT_PALETTES[getColourScheme()].background,
    webPreferences: { contextIsolation: true, sandbox: true, nodeIntegration: false },
  });
  aboutWindow = window;
  window.setMenuBarVisibility(false);
  keepPageInWindow(window.webContents, () => false);
  window.on('closed', () => {
    aboutWindow = undefined;
  });
  renderAboutWindow(window);
}

function renderAboutWindow(window: BrowserWindow): void {
  const page = Buffer.from(renderAboutHtml(getColourScheme())).toString('base64');
  window.loadURL(`data:text/html;charset=utf-8;base64,${page}`).catch(() => {});
}

/** An open About window changes its colours with the system. */
export function followColourScheme(): void {
  nativeTheme.on('updated', () => {
    if (aboutWindow) renderAboutWindow(aboutWindow);
  });
}
