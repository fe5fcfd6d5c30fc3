import { app, ipcMain } from 'electron';
import type { ToHost } from './bridge.ts';

export function registerBadgeIpc(): void {
  ipcMain.on('set-badge-count' satisfies keyof ToHost, (_event, count: unknown) => {
    if (typeof count === 'number' && Number.isInteger(count) && count >= 0) app.setBadgeCount(count);
  });
}
