import type { BrowserWindow } from 'electron';
import type { ToPage } from './bridge.ts';

export function sendToPage<Channel extends keyof ToPage>(
  window: BrowserWindow,
  channel: Channel,
  payload: ToPage[Channel],
): void {
  if (!window.isDestroyed()) window.webContents.send(channel, payload);
}
