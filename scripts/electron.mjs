import { execFileSync } from 'node:child_process';
import { existsSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { run } from './run.mjs';

const DOWNLOADS = process.env.ELECTRON_MIRROR ?? 'https://github.com/electron/electron/releases/download/';
const FAILURE_MARK = 'node_modules/.cache/scripts/no-electron';

/**
 * The runtime of Electron: the one that is there, else one downloaded now. The package itself brings none. A machine
 * that cannot have it is asked once, until the packages are installed anew.
 * @returns {Promise<string | undefined>}
 */
export async function findElectron() {
  if (existsSync(FAILURE_MARK)) return;
  const program = readProgram() ?? (await download());
  if (program && canRun(program)) return program;
  mkdirSync('node_modules/.cache/scripts', { recursive: true });
  writeFileSync(FAILURE_MARK, '');
}

function readProgram() {
  const folder = process.env.ELECTRON_OVERRIDE_DIST_PATH ?? 'node_modules/electron/dist';
  const pathFile = 'node_modules/electron/path.txt';
  return existsSync(pathFile) ? `${folder}/${readFileSync(pathFile, 'utf8')}` : undefined;
}

async function download() {
  console.log('Looks for the runtime of Electron...');
  const isReachable = await fetch(DOWNLOADS, { method: 'HEAD', signal: AbortSignal.timeout(4000) }).then(
    () => true,
    () => false,
  );
  if (!isReachable) return;
  console.log('Downloads the runtime of Electron (about 120 MB)...');
  return (await run([process.execPath, 'node_modules/electron/install.js'])) ? readProgram() : undefined;
}

/** A bare Linux may lack libraries that it needs. */
function canRun(/** @type {string} */ program) {
  try {
    execFileSync(program, ['--version'], { stdio: 'ignore', env: { ...process.env, ELECTRON_RUN_AS_NODE: '1' } });
    return true;
  } catch {
    return false;
  }
}
