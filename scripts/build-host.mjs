import { writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { build } from 'esbuild';
import { loadEnv } from 'vite';
import { DESKTOP_STAND_INS } from './desktop-stand-ins.mjs';

const root = fileURLToPath(new URL('..', import.meta.url));
const settings = loadEnv('production', root);

/**
 * Everything is CommonJS: a sandboxed bridge script cannot be a module,
 * and the main script must have run before the shell is ready.
 * @satisfies {import('esbuild').BuildOptions}
 */
const OPTIONS = {
  absWorkingDir: root,
  outdir: 'dist-host',
  outExtension: { '.js': '.cjs' },
  bundle: true,
  platform: 'node',
  target: 'node20',
  format: 'cjs',
  define: {
    'import.meta.dirname': '__dirname',
    'import.meta.env': JSON.stringify(settings),
  },
  logLevel: 'warning',
};

/** The configuration file of the updater. It expects YAML, of which JSON is a subset. */
export function formatUpdateConfig(/** @type {Record<string, string | undefined>} */ settings) {
  const { VITE_UPDATE_FEED_URL: url, VITE_UPDATE_PUBLISHER_NAME: publisher } = settings;
  const publisherName = publisher ? [publisher] : undefined;
  return JSON.stringify({ provider: 'generic', url, publisherName, updaterCacheDirName: 'zelvo-zivoduzu-updater' });
}

/** Writes the host for the desktop shell (`main.cjs`, `preload.cjs`), and the same host on Chromium (`chromium.cjs`). */
export async function buildHost() {
  await Promise.all([
    build({ ...OPTIONS, entryPoints: ['host/main.ts', 'host/preload.ts'], external: ['electron'] }),
    build({ ...OPTIONS, entryPoints: { chromium: 'host/main.ts' }, alias: DESKTOP_STAND_INS }),
  ]);
  await writeFile(join(root, 'dist-host/app-update.yml'), formatUpdateConfig(settings));
}

/** Vitest calls it before the tests that open a window. */
export { buildHost as setup };

if (process.argv[1] === fileURLToPath(import.meta.url)) await buildHost();
