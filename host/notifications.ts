import { type BrowserWindow, ipcMain, Notification } from 'electron';
import { type DesktopNotificationRequest, NOTIFICATION_KINDS, type ToHost } from './bridge.ts';
import { sendToPage } from './sendToPage.ts';
import { showMainWindow } from './window.ts';

/** Kept from the garbage collector, which would take their click listeners too. */
const shown = new Set<Notification>();

function isNotificationRequest(payload: unknown): payload is DesktopNotificationRequest {
  if (typeof payload !== 'object' || payload === null) return false;
  const { kind, title, body } = payload as Record<string, unknown>;
  return NOTIFICATION_KINDS.some((known) => known === kind) && typeof title === 'string' && typeof body === 'string';
}

function showNotification(main: BrowserWindow, { kind, title, body }: DesktopNotificationRequest): void {
  // The page rings for a call itself.
  const notification = new Notification({ title, body, silent: kind === 'call' });
  notification.on('click', () => {
    showMainWindow();
    sendToPage(main, 'notification-click', { kind });
    notification.close();
    shown.delete(notification);
  });
  notification.on('close', () => shown.delete(notification));
  shown.add(notification);
  notification.show();
}

export function installNotificationHandler(main: BrowserWindow): void {
  ipcMain.on('notification-show' satisfies keyof ToHost, (_event, payload: unknown) => {
    if (Notification.isSupported() && isNotificationRequest(payload)) showNotification(main, payload);
  });
}
