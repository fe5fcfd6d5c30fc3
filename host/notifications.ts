import { type BrowserWindow, Notification } from 'electron';
import { type DesktopNotificationRequest, NOTIFICATION_KINDS } from './bridge.ts';
import { onMessageFromPage, sendToPage } from './pageMessages.ts';
import { showMainWindow } from './window.ts';

const MAX_KEPT_NOTIFICATIONS = 50;

/**
 * Keeps notifications from the garbage collector, which would take their click listeners too. "close" does not end
 * that: Windows also sends it when a notification moves to the system's list, where it can still be clicked.
 */
const shown = new Set<Notification>();

function dismiss(notification: Notification): void {
  notification.close();
  shown.delete(notification);
}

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
    dismiss(notification);
  });
  shown.add(notification);
  const [oldest] = shown;
  if (oldest && shown.size > MAX_KEPT_NOTIFICATIONS) dismiss(oldest);
  notification.show();
}

export function installNotificationHandler(main: BrowserWindow): void {
  onMessageFromPage('notification-show', (payload) => {
    if (Notification.isSupported() && isNotificationRequest(payload)) showNotification(main, payload);
  });
}
