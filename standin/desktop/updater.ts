/*
 * Mimics the updater without touching the installation: a check resolves to no available update,
 * and quitAndInstall just raises a counter that can be read back.
 */
import { EventEmitter } from 'node:events';
import type { AppUpdater, UpdateCheckResult } from 'electron-updater';

/** Finds no update until a test says otherwise. */
class Updater extends EventEmitter {
  logger: AppUpdater['logger'] = null;
  updateConfigPath: string | undefined;
  installs = 0;
  checkForUpdates = async (): Promise<Partial<UpdateCheckResult> | null> => ({ isUpdateAvailable: false });
  quitAndInstall = (): void => {
    this.installs += 1;
  };
}

export const autoUpdater = new Updater();
