import { app, Menu, type NativeImage, nativeImage, Tray } from 'electron';
import { TRAY_IMAGE } from './images/pictures.ts';
import { addLanguageListener } from './language.ts';
import { PRODUCT_NAME } from './settings.ts';
import { getTexts } from './texts.ts';
import { showMainWindow } from './window.ts';

/** Kept for the life of the program: the icon would vanish with its object. */
let tray: Tray | undefined;

export function createTray(): void {
  if (tray) return;
  const created = new Tray(createTrayImage());
  const fillMenu = () => created.setContextMenu(buildTrayMenu());
  created.setToolTip(PRODUCT_NAME);
  fillMenu();
  addLanguageListener(fillMenu);
  // On macOS a click opens the menu.
  if (process.platform !== 'darwin') created.on('click', showMainWindow);
  tray = created;
}

function buildTrayMenu(): Menu {
  const texts = getTexts();
  return Menu.buildFromTemplate([
    { label: texts.trayOpen, click: showMainWindow },
    { type: 'separator' },
    { label: texts.trayQuit, click: () => app.quit() },
  ]);
}

/** The picture in the size of a tray, for common and for dense screens. */
function createTrayImage(): NativeImage {
  const picture = nativeImage.createFromBuffer(Buffer.from(TRAY_IMAGE, 'base64'));
  if (picture.isEmpty()) return picture;
  const image = nativeImage.createEmpty();
  for (const scaleFactor of [1, 2]) {
    const size = 16 * scaleFactor;
    const buffer = picture.resize({ width: size, height: size, quality: 'best' }).toPNG();
    image.addRepresentation({ scaleFactor, width: size, height: size, buffer });
  }
  return image;
}
