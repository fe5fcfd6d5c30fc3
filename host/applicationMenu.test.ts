import { Menu } from 'electron';
import { afterEach, expect, test } from 'vitest';
import { buildApplicationMenu } from './applicationMenu.ts';

const { platform } = process;
afterEach(() => Object.defineProperty(process, 'platform', { value: platform }));

test.each([
  { system: 'darwin', place: 0, name: 'Zelvo Zivoduzu', help: 0 },
  { system: 'win32', place: 3, name: 'help', help: 2 },
])('on $system the program speaks of itself in the menu $name', ({ system, place, name, help }) => {
  Object.defineProperty(process, 'platform', { value: system });
  buildApplicationMenu();
  const menus = Menu.getApplicationMenu()?.items ?? [];
  expect(menus[place]).toMatchObject({
    submenu: expect.arrayContaining([
      expect.objectContaining({ label: 'About Zelvo Zivoduzu' }),
      expect.objectContaining({ label: 'Check for Updates…' }),
    ]),
  });
  expect([menus[place]?.label, menus[place]?.role]).toContain(name);
  expect(menus.at(-1)).toMatchObject({ role: 'help', submenu: { length: help } });
});
