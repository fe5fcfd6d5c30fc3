import { mkdtemp, readdir, rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { installChromium, installPackages } from './machine.mjs';
import { run } from './run.mjs';

await installPackages();
await installChromium();

const { buildHost } = await import('./build-host.mjs');
const { buildTestPage } = await import('./build-test-page.mjs');

const temporaryFolder = await mkdtemp(join(tmpdir(), 'bench-'));
const pageFolder = join(temporaryFolder, 'page');
await Promise.all([buildTestPage(pageFolder), buildHost()]);

/** These files take many minutes each, so they run only when they are named. */
const LONG = ['pages', 'week'];
// `npm run bench -- start contacts` runs only these files.
const names = process.argv.slice(2);
if (names.length === 0) console.log(`Runs only when named, since it takes long: ${LONG.join(', ')}.`);
const files = (await readdir('scripts/bench'))
  .filter((file) => file.endsWith('.ts') && file !== 'measure.ts')
  .map((file) => file.replace('.ts', ''))
  .filter((name) => (names.length > 0 ? names.includes(name) : !LONG.includes(name)));

console.log('Medians of several runs:');
// The temporary folders of the benchmarks and their browsers lie in this one, and are removed with it.
const env = { ...process.env, TMPDIR: temporaryFolder };
for (const file of files.sort()) {
  const hasSucceeded = await run([process.execPath, 'scripts/run-benchmark.mjs', file, pageFolder], { env });
  if (hasSucceeded) continue;
  console.error(`${file} failed.`);
  process.exitCode = 1;
}
// The browser of a failed benchmark still writes while it closes.
await rm(temporaryFolder, { recursive: true, maxRetries: 10 });
