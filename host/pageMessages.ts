import { type BrowserWindow, ipcMain, type WebContents } from 'electron';
import type { ToHost, ToPage } from './bridge.ts';
import { isOwnAddress } from './ownAddress.ts';

export function sendToPage<Channel extends keyof ToPage>(
  window: BrowserWindow,
  channel: Channel,
  payload: ToPage[Channel],
): void {
  if (!window.isDestroyed()) window.webContents.send(channel, payload);
}

/** Listens to one message of the bridge. Messages from any frame but the program's own page are ignored. */
export function onMessageFromPage(
  channel: keyof ToHost,
  listener: (payload: unknown, page: WebContents) => void,
): void {
  ipcMain.on(channel, ({ sender, senderFrame }, payload: unknown) => {
    if (isOwnAddress(senderFrame?.url)) listener(payload, sender);
  });
}
