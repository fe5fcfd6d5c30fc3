import { app } from 'electron';
import { onMessageFromPage } from './pageMessages.ts';

export function registerBadgeIpc(): void {
  onMessageFromPage('set-badge-count', (count) => {
    if (typeof count === 'number' && Number.isInteger(count) && count >= 0) app.setBadgeCount(count);
  });
}
