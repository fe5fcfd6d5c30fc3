/*
 * Plays Electron's app object: an event emitter whose methods record their effects on the desk or
 * pass them to the modules for readiness, the single instance and Chromium. Quitting goes through
 * the windows first and reaches exit only when none is left.
 */
import { EventEmitter } from 'node:events';
import type * as Electron from 'electron';
import { version } from '../../package.json';
import { BrowserWindow } from './BrowserWindow.ts';
import { closeChromium } from './browser.ts';
import { desk } from './desk.ts';
import { isShellReady, whenShellReady } from './ready.ts';
import { requestSingleInstanceLock } from './singleInstance.ts';

const events = new EventEmitter();

export const app = Object.assign(events, {
  isPackaged: process.env.PACKAGED === '1',
  isReady: isShellReady,
  whenReady: whenShellReady,
  setName: () => {},
  setAppUserModelId: () => {},
  getVersion: () => version,
  // For example, 'de_DE.UTF-8' is cut to 'de_DE' and becomes 'de-DE'.
  getLocale: () => (process.env.LANG ?? 'en_US').slice(0, 5).replace('_', '-'),
  setAboutPanelOptions: (options) => {
    desk.aboutPanel = options;
  },
  setAsDefaultProtocolClient: (scheme) => {
    desk.protocolClients.push(scheme);
    return true;
  },
  setBadgeCount: (count = 0) => {
    desk.badge = count;
    return true;
  },
  isInApplicationsFolder: () => desk.isInApplicationsFolder,
  moveToApplicationsFolder: () => true,
  requestSingleInstanceLock: () =>
    requestSingleInstanceLock((commandLine) => events.emit('second-instance', {}, commandLine, process.cwd())),
  quit: () => {
    events.emit('before-quit', {});
    for (const window of BrowserWindow.getAllWindows()) window.close();
    // The windows are counted again, because one that stayed open must keep the program running.
    if (BrowserWindow.getAllWindows().length === 0) app.exit(0);
  },
  exit: (code = 0) => {
    // closeChromium marks the end as intended first; otherwise the end of Chromium would itself
    // exit with code 0 and this code would be lost.
    void closeChromium().then(() => desk.exit(code));
  },
} satisfies Partial<Electron.App>);
