import type { AddressInfo } from 'node:net';
import { join } from 'node:path';
import { chromium } from 'playwright-core';
import { build } from 'vite';
import { getLaunchOptions } from '../chromium.mjs';
import { servePage } from '../page-server.mjs';
import type { Measure } from './measure.ts';
import { countDroppedFrames, FRAMES } from './window/timing.ts';

async function startGallery(folder: string) {
  await build({ logLevel: 'warn', build: { outDir: folder, rolldownOptions: { input: 'gallery.html' } } });
  const server = await servePage(folder, 0);
  return { server, address: `http://127.0.0.1:${(server.address() as AddressInfo).port}/gallery.html` };
}

async function measureDroppedFrames(pageFolder: string) {
  const { server, address } = await startGallery(join(pageFolder, 'gallery'));
  const browser = await chromium.launch(getLaunchOptions());
  const page = await browser.newPage();
  await page.goto(`${address}?only=Long side list`);
  const droppedFrames = await countDroppedFrames(page.getByTestId('virtuoso-scroller').first());
  await browser.close();
  server.close();
  return droppedFrames;
}

export default [
  {
    name: 'Frames dropped while a list of 10,000 calls scrolls',
    unit: `of ${FRAMES}`,
    runs: 1,
    run: ({ pageFolder }) => measureDroppedFrames(pageFolder),
  },
] satisfies Measure[];
