// biome-ignore-all lint/performance/noBarrelFile: this file is the module "electron", whose names come from one place.

/**
 * Stands in for the desktop shell on a machine without it: the part of its interface that the host uses. Windows are
 * those of the machine's Chromium; what the desktop would show or do outside of them is kept in `desk`.
 */
export { app } from './desktop/app.ts';
export { BrowserWindow } from './desktop/BrowserWindow.ts';
export { Menu } from './desktop/Menu.ts';
export { Notification } from './desktop/Notification.ts';
export { nativeImage } from './desktop/nativeImage.ts';
export { net, protocol } from './desktop/protocol.ts';
export { session } from './desktop/Session.ts';
export {
  autoUpdater,
  dialog,
  ipcMain,
  nativeTheme,
  powerMonitor,
  powerSaveBlocker,
  shell,
  systemPreferences,
} from './desktop/system.ts';
export { Tray } from './desktop/Tray.ts';
