import { fileURLToPath } from 'node:url';
import { build } from 'vite';
import { run } from './run.mjs';

const file = fileURLToPath(import.meta.url);

/**
 * Builds the page as it ships, for the local service and whatever the settings say. It runs in a process of its own,
 * since the environment of a test would give another build.
 */
export async function buildTestPage(/** @type {string} */ folder) {
  const inherited = Object.entries(process.env).filter(([name]) => !name.startsWith('VITE') && name !== 'NODE_ENV');
  const isBuilt = await run([process.execPath, file, folder], { env: Object.fromEntries(inherited) });
  if (!isBuilt) throw new Error('The page could not be built');
}

if (process.argv[1] === file) {
  await build({ logLevel: 'warn', envDir: false, build: { outDir: process.argv[2], emptyOutDir: true } });
}
