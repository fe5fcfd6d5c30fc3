import { spawn } from 'node:child_process';
import { readFile, rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { installChromium, installPackages } from './machine.mjs';

const VITEST = 'vitest run --reporter=dot --reporter=./scripts/second-tries-reporter.mjs --silent=passed-only';
const FAILED_JOURNEYS = join(tmpdir(), `failed-journeys-${process.pid}`);

/** A step that is not live prints its output only when it fails. */
const STEPS = [
  { name: 'Format and lint', command: 'biome check --error-on-warnings', isLive: false },
  { name: 'Types', command: 'tsc', isLive: false },
  { name: 'Tests, build and journeys', command: VITEST, isLive: true },
];

async function runStep(/** @type {(typeof STEPS)[number]} */ { name, command, isLive }) {
  const startedAt = Date.now();
  const env = { ...process.env, FAILED_JOURNEYS, ...(process.stdout.isTTY && { FORCE_COLOR: '1' }) };
  const output = isLive ? 'inherit' : 'pipe';
  // Under npm the packages' programs are on the path; a shell finds them on every system.
  const child = spawn(command, { shell: true, stdio: ['ignore', output, output], env });
  let printed = '';
  for (const stream of [child.stdout, child.stderr]) {
    stream?.setEncoding('utf8').on('data', (text) => {
      printed += text;
    });
  }
  const hasPassed = await new Promise((resolve) => child.once('close', (code) => resolve(code === 0)));
  const seconds = ((Date.now() - startedAt) / 1000).toFixed(1);
  console.log(hasPassed ? `✓ ${name} (${seconds} s)` : `${printed}\n✗ ${name} (${seconds} s)`);
  return hasPassed;
}

/** The journeys of a file share one program, which a failure leaves in any state. So the whole file is tried again. */
async function retryJourneys() {
  const files = await readFile(FAILED_JOURNEYS, 'utf8').catch(() => '');
  if (!files) return false;
  const hasPassed = await runStep({
    name: 'Second try',
    command: `${VITEST} --project journeys ${files}`,
    isLive: true,
  });
  if (hasPassed) console.log(`Passed only at the second try: ${files}`);
  return hasPassed;
}

await installPackages();
await installChromium();

console.log('Checks format, lint and types, builds the program and runs all tests...');
await rm(FAILED_JOURNEYS, { force: true });
const failed = [];
for (const step of STEPS) {
  const hasPassed = (await runStep(step)) || (await retryJourneys());
  if (!hasPassed) failed.push(step.name);
}
await rm(FAILED_JOURNEYS, { force: true });
console.log(failed.length === 0 ? 'All passed.' : `Failed: ${failed.join('; ')}.`);
process.exit(failed.length === 0 ? 0 : 1);
