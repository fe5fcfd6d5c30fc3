import { homedir } from 'node:os';
import { join } from 'node:path';
import type * as Electron from 'electron';
import type { Menu } from './Menu.ts';
import type { Notification } from './Notification.ts';
import type { Tray } from './Tray.ts';

const PROFILE_OPTION = '--user-data-dir=';
const profile = process.argv.find((argument) => argument.startsWith(PROFILE_OPTION))?.slice(PROFILE_OPTION.length);

/**
 * The simulated desktop: the settings that a test or a start script gives it, and a record of what the program did to
 * it.
 */
export const desk = {
  userData: profile ?? join(homedir(), '.config', 'zelvo-zivoduzu'),
  /** A folder whose files are shown in place of the built page. */
  pageFolder: process.env.PAGE_FOLDER,
  chromiumArgs: process.env.CHROMIUM_FLAGS?.split(/ (?=--)/) ?? [],
  exit: (code: number): void => process.exit(code),
  microphone: 'granted' as ReturnType<Electron.SystemPreferences['getMediaAccessStatus']>,
  isInApplicationsFolder: true,
  /** The buttons that the user presses in the next dialogs; without one, it is the cancel button. */
  answers: [] as number[],

  aboutPanel: {} as Electron.AboutPanelOptionsOptions,
  badge: 0,
  blockers: new Map<number, string>(),
  dialogs: [] as Electron.MessageBoxOptions[],
  notifications: [] as Notification[],
  opened: [] as string[],
  popups: [] as Menu[],
  protocolClients: [] as string[],
  trays: [] as Tray[],
};
