import { spawn } from 'node:child_process';
import { installChromium, installPackages } from './machine.mjs';

const STEPS = {
  'Format and lint': 'biome check --error-on-warnings',
  Types: 'tsc',
  'Tests, build and journeys': 'vitest run --reporter=dot --silent=passed-only',
};

/** Runs one step. What it prints is only worth reading when it fails. */
async function runStep(/** @type {string} */ name, /** @type {string} */ command) {
  const startedAt = Date.now();
  const colour = process.stdout.isTTY ? { FORCE_COLOR: '1' } : {};
  // Under npm the packages' programs are on the path; a shell finds them on every system.
  const child = spawn(command, { shell: true, stdio: ['ignore', 'pipe', 'pipe'], env: { ...process.env, ...colour } });
  let output = '';
  for (const stream of [child.stdout, child.stderr]) {
    stream.setEncoding('utf8').on('data', (text) => {
      output += text;
    });
  }
  const hasPassed = await new Promise((resolve) => child.once('close', (code) => resolve(code === 0)));
  const seconds = ((Date.now() - startedAt) / 1000).toFixed(1);
  console.log(hasPassed ? `✓ ${name} (${seconds} s)` : `${output}\n✗ ${name} (${seconds} s)`);
  return hasPassed;
}

await installPackages();
await installChromium();

console.log('Checks format, lint and types, builds the program and runs all tests...');
const names = Object.keys(STEPS);
const results = await Promise.all(Object.entries(STEPS).map(([name, command]) => runStep(name, command)));
const failed = names.filter((_name, index) => !results[index]);
console.log(failed.length === 0 ? 'All passed.' : `Failed: ${failed.join('; ')}.`);
process.exit(failed.length === 0 ? 0 : 1);
