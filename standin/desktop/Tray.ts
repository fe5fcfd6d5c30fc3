/*
 * Records tray icons in desk.trays and keeps the last tooltip and menu each was given.
 */
import { EventEmitter } from 'node:events';
import type * as Electron from 'electron';
import { desk } from './desk.ts';
import type { Menu } from './Menu.ts';
import { assertReady } from './ready.ts';

export class Tray extends EventEmitter {
  menu: Menu | null = null;
  toolTip = '';

  constructor(readonly image: Electron.NativeImage) {
    super();
    // This throws before the push, so an icon made too early is not recorded.
    assertReady('A tray icon');
    desk.trays.push(this);
  }

  setToolTip(text: string): void {
    this.toolTip = text;
  }

  setContextMenu(menu: Menu | null): void {
    this.menu = menu;
  }
}
