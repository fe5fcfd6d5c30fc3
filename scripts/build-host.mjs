import { fileURLToPath } from 'node:url';
import { build } from 'esbuild';
import { loadEnv } from 'vite';
import { DESKTOP_STAND_INS } from './desktop-stand-ins.mjs';

const root = fileURLToPath(new URL('..', import.meta.url));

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
    'import.meta.env': JSON.stringify(loadEnv('production', root)),
  },
  logLevel: 'warning',
};

/** Writes the host for the desktop shell (`main.cjs`, `preload.cjs`), and the same host on Chromium (`chromium.cjs`). */
export async function buildHost() {
  await Promise.all([
    build({ ...OPTIONS, entryPoints: ['host/main.ts', 'host/preload.ts'], external: ['electron'] }),
    build({ ...OPTIONS, entryPoints: { chromium: 'host/main.ts' }, alias: DESKTOP_STAND_INS }),
  ]);
}

/** Vitest calls it before the tests that open a window. */
export { buildHost as setup };

if (process.argv[1] === fileURLToPath(import.meta.url)) await buildHost();
