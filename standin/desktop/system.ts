/*
 * Gives the host's desktop calls in-memory answers. Calls that would act outside the program are
 * recorded in `desk`, and the answers to permission and message box requests come from there; the
 * plain emitters do nothing until something emits on them.
 */
import { EventEmitter } from 'node:events';
import type * as Electron from 'electron';
import { desk } from './desk.ts';
import { assertReady } from './ready.ts';

export const ipcMain = new EventEmitter();
export const powerMonitor = new EventEmitter();
export const autoUpdater = new EventEmitter();
export const nativeTheme = Object.assign(new EventEmitter(), { shouldUseDarkColors: false });

export const shell = {
  openExternal: async (address: string) => {
    desk.opened.push(address);
  },
} satisfies Partial<Electron.Shell>;

export const powerSaveBlocker = {
  start: (type: string) => {
    const id = desk.blockers.size + 1;
    desk.blockers.set(id, type);
    return id;
  },
  stop: (id: number) => desk.blockers.delete(id),
  isStarted: (id: number) => desk.blockers.has(id),
} satisfies Electron.PowerSaveBlocker;

export const systemPreferences = {
  getMediaAccessStatus: () => desk.microphone,
  askForMediaAccess: async () => {
    // Asking turns an undecided status into a grant; a status that is already decided, such as a
    // denial, stays.
    desk.microphone = desk.microphone === 'not-determined' ? 'granted' : desk.microphone;
    return desk.microphone === 'granted';
  },
} satisfies Partial<Electron.SystemPreferences>;

export const dialog = {
  showMessageBox: async (options: Electron.MessageBoxOptions) => {
    assertReady('A dialog');
    desk.dialogs.push(options);
    // A queued answer is used up first, then the cancel button's index, then button 0.
    return { response: desk.answers.shift() ?? options.cancelId ?? 0, checkboxChecked: false };
  },
};
