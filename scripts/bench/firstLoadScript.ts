import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import { gzipSync } from 'node:zlib';
import type { Measure } from './measure.ts';

/** All scripts that the entry page names, and so loads before it shows anything. */
async function measureFirstLoad(pageFolder: string) {
  const page = await readFile(join(pageFolder, 'index.html'), 'utf8');
  const files = [...page.matchAll(/(?:src|href)="\/?([^"]+\.js)"/g)].map(([, file = '']) => file);
  const scripts = await Promise.all(files.map((file) => readFile(join(pageFolder, file))));
  return scripts.reduce((total, script) => total + gzipSync(script).length, 0) / 1000;
}

export default [
  { name: 'First-load script, compressed', unit: 'kB', runs: 1, run: ({ pageFolder }) => measureFirstLoad(pageFolder) },
] satisfies Measure[];
