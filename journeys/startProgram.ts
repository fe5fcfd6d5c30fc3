import { mkdtemp, readFile, rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { app } from 'electron';
import { chromium } from 'playwright-core';
import { afterAll, inject, vi } from 'vitest';
import { startApplication } from '#host/start.ts';
import { desk } from '#standin/desktop/desk.ts';
import { startService } from '#standin/service/service.ts';
import { redirectUsualOrigin, USUAL_ORIGIN } from '#standin/service/usualAddress.ts';

/**
 * Starts the whole program as a user would, with a service of its own: once for each file of journeys, before its
 * tests. Gives the window's page, the service, and `desk`, the desktop around the window.
 */
export async function startProgram() {
  const service = await startService({ port: 0, publicOrigin: USUAL_ORIGIN });
  const profile = await mkdtemp(join(tmpdir(), 'journey-'));
  const hasExited = vi.fn();
  Object.assign(desk, {
    userData: profile,
    pageFolder: inject('pageFolder'),
    exit: hasExited,
    chromiumArgs: [
      '--remote-debugging-port=0',
      redirectUsualOrigin(service),
      '--use-fake-device-for-media-stream',
      '--accept-lang=en',
    ],
  });
  await startApplication();
  const [port] = (await readFile(join(profile, 'DevToolsActivePort'), 'utf8')).split('\n');
  const browser = await chromium.connectOverCDP(`http://127.0.0.1:${port}`);
  const page = browser.contexts()[0]?.pages()[0];
  if (!page) throw new Error('The program has no window');

  afterAll(async () => {
    await browser.close();
    app.exit();
    // On a busy machine the browser takes some seconds to end.
    await vi.waitFor(
      () => {
        if (hasExited.mock.calls.length === 0) throw new Error('The program still runs');
      },
      { timeout: 20_000 },
    );
    await service.close();
    await rm(profile, { recursive: true, maxRetries: 5 });
  });

  /**
   * Loads the page anew, at another place if one is given, as the page itself does it. The host takes Playwright's
   * `reload` and `goto` for the user closing the window.
   */
  const load = async (path?: string) => {
    const loaded = page.waitForEvent('load');
    await page.evaluate((path) => (path ? location.assign(path) : location.reload()), path);
    await loaded;
  };

  return { page, load, service, desk };
}
