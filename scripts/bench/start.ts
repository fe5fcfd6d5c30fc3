import { mkdtemp, rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { Measure } from './measure.ts';
import { readRendererMemory, startProgram, startSignedIn } from './window/startProgram.ts';

async function measureFirstPaint(pageFolder: string) {
  const profile = await mkdtemp(join(tmpdir(), 'bench-'));
  const { startedAt, page, quit } = await startProgram(pageFolder, profile);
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
  await quit();
  await rm(profile, { recursive: true, maxRetries: 5 });
  return paintedAt - startedAt;
}

async function measureSignedInStart(pageFolder: string) {
  const { startedAt, usableAt, quit } = await startSignedIn(pageFolder);
  await quit();
  return usableAt - startedAt;
}

async function measureMemory(pageFolder: string) {
  const program = await startSignedIn(pageFolder);
  const memory = await readRendererMemory(program);
  await program.quit();
  return memory;
}

export default [
  { name: 'Start to first paint', unit: 'ms', run: ({ pageFolder }) => measureFirstPaint(pageFolder) },
  { name: 'Start to a usable signed-in page', unit: 'ms', run: ({ pageFolder }) => measureSignedInStart(pageFolder) },
  { name: 'Memory of the signed-in page', unit: 'MB', runs: 3, run: ({ pageFolder }) => measureMemory(pageFolder) },
] satisfies Measure[];
