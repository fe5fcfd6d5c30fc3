import type { AddressInfo } from 'node:net';
import { join } from 'node:path';
import { chromium } from 'playwright-core';
import { build } from 'vite';
import { findChromium } from '../chromium.mjs';
import { servePage } from '../page-server.mjs';
import type { Measure } from './measure.ts';

const FRAMES = 600;
const FRAME_MS = 1000 / 60;

async function startGallery(folder: string) {
  await build({ logLevel: 'warn', build: { outDir: folder, rolldownOptions: { input: 'gallery.html' } } });
  const server = await servePage(folder, 0);
  return { server, address: `http://127.0.0.1:${(server.address() as AddressInfo).port}/gallery.html` };
}

/** Scrolls by more than a row with each frame, and counts the frames that the page was too late for. */
async function measureDroppedFrames(pageFolder: string) {
  const { server, address } = await startGallery(join(pageFolder, 'gallery'));
  const browser = await chromium.launch({ executablePath: findChromium() });
  const page = await browser.newPage();
  await page.goto(`${address}?only=Long side list`);
  const scrollingTimeMs = await page
    .getByTestId('virtuoso-scroller')
    .first()
    .evaluate(
      (list, frames) =>
        new Promise<number>((resolve) => {
          let startedAt = 0;
          let count = 0;
          requestAnimationFrame(function scroll(time) {
            startedAt ||= time;
            list.scrollTop += 100;
            if (count === frames) resolve(time - startedAt);
            else requestAnimationFrame(scroll);
            count += 1;
          });
        }),
      FRAMES,
    );
  await browser.close();
  server.close();
  return Math.round(scrollingTimeMs / FRAME_MS) - FRAMES;
}

export default [
  {
    name: 'Frames dropped while a list of 10,000 calls scrolls',
    unit: `of ${FRAMES}`,
    runs: 1,
    run: ({ pageFolder }) => measureDroppedFrames(pageFolder),
  },
] satisfies Measure[];
