import { mkdtemp, rm, writeFile } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { Measure } from './measure.ts';
import { readRendererMemory, startProgram, startSignedIn, waitUntilShown } from './window/startProgram.ts';

const FIRST_ROW = '[role="list"][aria-label="Calls"] button';

async function withFolder(use: (folder: string) => Promise<number>): Promise<number> {
  const folder = await mkdtemp(join(tmpdir(), 'bench-'));
  try {
    return await use(folder);
  } finally {
    await rm(folder, { recursive: true, maxRetries: 5 });
  }
}

const measureFirstPaint = (pageFolder: string) =>
  withFolder(async (profile) => {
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
    return paintedAt - startedAt;
  });

/** What the host and the browser take, whatever the page is. */
const measureEmptyStart = () =>
  withFolder(async (pageFolder) => {
    await writeFile(join(pageFolder, 'index.html'), '<!doctype html><p>Empty</p>');
    return measureFirstPaint(pageFolder);
  });

const measureSignInForm = (pageFolder: string) =>
  withFolder(async (profile) => {
    const program = await startProgram(pageFolder, profile);
    const shownAt = await waitUntilShown(program, 'input[type="password"]');
    const navigatedAt = await program.page.evaluate(() => performance.timeOrigin);
    await program.quit();
    return shownAt - navigatedAt;
  });

async function measureSignedInStart(pageFolder: string, email?: string) {
  const program = await startSignedIn(pageFolder, email);
  const shownAt = await waitUntilShown(program, FIRST_ROW);
  await program.quit();
  return shownAt - program.startedAt - (await measureEmptyStart());
}

async function measureMemory(pageFolder: string) {
  const program = await startSignedIn(pageFolder);
  await waitUntilShown(program, FIRST_ROW);
  const memory = await readRendererMemory(program);
  await program.quit();
  return memory;
}

export default [
  { name: 'Start to first paint', unit: 'ms', run: ({ pageFolder }) => measureFirstPaint(pageFolder) },
  { name: 'Start to first paint of an empty page', unit: 'ms', run: measureEmptyStart },
  { name: 'Navigation to the sign-in form', unit: 'ms', run: ({ pageFolder }) => measureSignInForm(pageFolder) },
  {
    name: 'Start to a usable signed-in page with its first rows, less the start of an empty page',
    unit: 'ms',
    run: ({ pageFolder }) => measureSignedInStart(pageFolder),
  },
  {
    name: 'The same for the busy user',
    unit: 'ms',
    run: ({ pageFolder }) => measureSignedInStart(pageFolder, 'busy@zelvo.example'),
  },
  { name: 'Memory of the signed-in page', unit: 'MB', runs: 3, run: ({ pageFolder }) => measureMemory(pageFolder) },
] satisfies Measure[];
