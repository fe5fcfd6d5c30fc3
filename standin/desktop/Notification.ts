/*
 * Records notifications in desk.notifications while they are shown, instead of drawing them.
 */
import { EventEmitter } from 'node:events';
import type * as Electron from 'electron';
import { desk } from './desk.ts';

export class Notification extends EventEmitter {
  static isSupported = (): boolean => true;

  constructor(readonly options: Electron.NotificationConstructorOptions = {}) {
    super();
  }

  show(): void {
    desk.notifications.push(this);
  }

  close(): void {
    // This builds a new array, so an array read earlier keeps its entries.
    desk.notifications = desk.notifications.filter((shown) => shown !== this);
  }
}
