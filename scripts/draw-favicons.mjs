/** Draws the icons of the page from host/images/logo.svg. Run it after a change of the logo: node scripts/draw-favicons.mjs */
import { mkdir, readFile, writeFile } from 'node:fs/promises';
import { chromium } from 'playwright-core';
import { findChromium } from './chromium.mjs';

const SIZE = 64;
const CALL_COLOUR = '#f54436';
const folder = new URL('../public/favicons/', import.meta.url);

const logo = await readFile(new URL('../host/images/logo.svg', import.meta.url), 'utf8');
const browser = await chromium.launch({ executablePath: findChromium() });
const page = await browser.newPage({ viewport: { width: SIZE, height: SIZE } });

/** An icon file around one picture. */
async function drawIcon(/** @type {string} */ svg) {
  await page.setContent(`<style>body { margin: 0 } svg { display: block }</style>${svg}`);
  const png = await page.screenshot({ omitBackground: true });
  const header = Buffer.alloc(22);
  header.writeUInt16LE(1, 2);
  header.writeUInt16LE(1, 4);
  header.writeUInt8(SIZE, 6);
  header.writeUInt8(SIZE, 7);
  header.writeUInt16LE(1, 10);
  header.writeUInt16LE(32, 12);
  header.writeUInt32LE(png.length, 14);
  header.writeUInt32LE(header.length, 18);
  return Buffer.concat([header, png]);
}

await mkdir(folder, { recursive: true });
await writeFile(new URL('business.ico', folder), await drawIcon(logo));
await writeFile(new URL('call.ico', folder), await drawIcon(logo.replace('#2dd08c', CALL_COLOUR)));
await browser.close();
