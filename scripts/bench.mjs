import { mkdtemp, readdir, rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { installChromium, installPackages } from './machine.mjs';

await installPackages();
await installChromium();

const { buildHost } = await import('./build-host.mjs');
const { buildTestPage } = await import('./build-test-page.mjs');
const { importSource } = await import('./import-source.mjs');

const pageFolder = await mkdtemp(join(tmpdir(), 'bench-'));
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
for (const file of files.sort()) {
  /** @type {import('./bench/measure.ts').Measure[]} */
  const measures = (await importSource(`scripts/bench/${file}.ts`)).default;
  for (const { name, unit, runs = 7, run } of measures) {
    const results = [];
    for (let count = 0; count < runs; count += 1) results.push(await run({ pageFolder }));
    const median = results.sort((a, b) => a - b)[Math.floor(runs / 2)] ?? Number.NaN;
    console.log(`${name}: ${median.toLocaleString('en', { maximumSignificantDigits: 3 })} ${unit}`);
  }
}
await rm(pageFolder, { recursive: true });
process.exit(0);
