/*
 * Keeps menus as plain templates, so that a test can read them and click on them without a screen.
 * A menu that pops up is recorded in desk.popups; the application menu is one value shared by the
 * whole class.
 */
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

  get labels(): string[] {
    // An entry without a label shows its role, then its type, so { type: 'separator' } reads as
    // 'separator'.
    return this.items.map(({ label, role, type }) => label ?? role ?? type ?? '');
  }

  /** What the user's click on an entry does. */
  choose(label: string): void {
    const entry = this.findEntry(label);
    if (!entry?.click) throw new Error(`The menu has no entry "${label}" to click on`);
    (entry.click as () => void)();
  }

  private findEntry(label: string, entries: Entry[] = this.items): Entry | undefined {
    for (const entry of entries) {
      // A submenu is searched before its own parent, so a nested entry wins over a parent of the
      // same label.
      const found = Array.isArray(entry.submenu) ? this.findEntry(label, entry.submenu) : undefined;
      if (found ?? entry.label === label) return found ?? entry;
    }
    return undefined;
  }
}
