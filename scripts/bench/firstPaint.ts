import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { mkdtemp, readFile, rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { setTimeout as wait } from 'node:timers/promises';
import { chromium } from 'playwright-core';
import type { Measure } from './measure.ts';

/** Chromium writes it into its profile as soon as it can be spoken to. */
async function readDevToolsPort(profile: string): Promise<string> {
  for (;;) {
    const text = await readFile(join(profile, 'DevToolsActivePort'), 'utf8').catch(() => '');
    const [port, path] = text.split('\n');
    if (port && path) return port;
    await wait(20);
  }
}

/** Starts the host as a user does, with a fresh profile, and asks its page when it was first painted. */
async function measureFirstPaint(pageFolder: string) {
  const profile = await mkdtemp(join(tmpdir(), 'bench-'));
  const startedAt = Date.now();
  const host = spawn(process.execPath, ['dist-host/chromium.cjs', `--user-data-dir=${profile}`], {
    stdio: 'inherit',
    env: { ...process.env, PAGE_FOLDER: pageFolder, CHROMIUM_FLAGS: '--remote-debugging-port=0' },
  });
  const browser = await chromium.connectOverCDP(`http://127.0.0.1:${await readDevToolsPort(profile)}`);
  const page = browser.contexts()[0]?.pages()[0];
  if (!page) throw new Error('The program has no window');
  await page.waitForURL('https://app.zelvo.localhost/**');
  const paintedAt = await page.evaluate(
    () =>
      new Promise<number>((resolve) => {
        const observer = new PerformanceObserver((entries) => {
          const [paint] = entries.getEntriesByName('first-contentful-paint');
          if (paint) resolve(performance.timeOrigin + paint.startTime);
        });
        observer.observe({ type: 'paint', buffered: true });
      }),
  );
  await browser.close();
  host.kill();
  await once(host, 'exit');
  await rm(profile, { recursive: true, maxRetries: 5 });
  return paintedAt - startedAt;
}

export default [
  { name: 'Start to first paint', unit: 'ms', run: ({ pageFolder }) => measureFirstPaint(pageFolder) },
] satisfies Measure[];
