import { Menu, type MenuItemConstructorOptions } from 'electron';
import { showAboutWindow } from './about.ts';
import { ABOUT_TITLE } from './aboutPage.ts';
import { addLanguageListener } from './language.ts';
import { PRODUCT_NAME } from './settings.ts';
import { getTexts } from './texts.ts';
import { checkForUpdatesManually } from './updateCheck.ts';

let followsLanguage = false;

export function buildApplicationMenu(): void {
  if (!followsLanguage) {
    followsLanguage = true;
    addLanguageListener(buildApplicationMenu);
  }
  const ownEntries: MenuItemConstructorOptions[] = [
    { label: ABOUT_TITLE, click: showAboutWindow },
    { label: getTexts().menuCheckForUpdates, click: () => void checkForUpdatesManually() },
  ];
  const standardMenus: MenuItemConstructorOptions[] = [
    { role: 'editMenu' },
    { role: 'viewMenu' },
    { role: 'windowMenu' },
  ];
  const menus: MenuItemConstructorOptions[] =
    process.platform === 'darwin'
      ? [buildMacProductMenu(ownEntries), ...standardMenus, { role: 'help', submenu: [] }]
      : [...standardMenus, { role: 'help', submenu: ownEntries }];
  Menu.setApplicationMenu(Menu.buildFromTemplate(menus));
}

function buildMacProductMenu(ownEntries: MenuItemConstructorOptions[]): MenuItemConstructorOptions {
  return {
    label: PRODUCT_NAME,
    submenu: [
      ...ownEntries,
      { type: 'separator' },
      { role: 'services' },
      { type: 'separator' },
      { role: 'hide' },
      { role: 'hideOthers' },
      { role: 'unhide' },
      { type: 'separator' },
      { role: 'quit' },
    ],
  };
}
