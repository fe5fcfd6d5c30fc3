/** Prints the figures of one file of `scripts/bench/`. What a failed one has left running ends with this process. */
import { importSource } from './import-source.mjs';

const [, , file, pageFolder = ''] = process.argv;
/** @type {import('./bench/measure.ts').Measure[]} */
const measures = (await importSource(`scripts/bench/${file}.ts`)).default;
for (const { name, unit, runs = 7, run } of measures) {
  const results = [];
  for (let count = 0; count < runs; count += 1) results.push(await run({ pageFolder }));
  const median = results.sort((a, b) => a - b)[Math.floor(runs / 2)] ?? Number.NaN;
  console.log(`${name}: ${median.toLocaleString('en', { maximumSignificantDigits: 3 })} ${unit}`);
}
process.exit();
