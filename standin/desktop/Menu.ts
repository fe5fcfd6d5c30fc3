import type * as Electron from 'electron';
import { desk } from './desk.ts';

type Entry = Electron.MenuItemConstructorOptions;

export class Menu {
  private static application: Menu | null = null;
  static buildFromTemplate = (entries: Entry[]): Menu => new Menu(entries);
  static getApplicationMenu = (): Menu | null => Menu.application;
  static setApplicationMenu = (menu: Menu | null): void => {
    Menu.application = menu;
  };

  constructor(readonly items: Entry[] = []) {}

  popup(): void {
    desk.popups.push(this);
  }
}
