import { execFileSync } from 'node:child_process';
import { existsSync, mkdirSync, readFileSync, statSync, writeFileSync } from 'node:fs';
import { dirname } from 'node:path';
import { run } from './run.mjs';

const DOWNLOADS = process.env.ELECTRON_MIRROR ?? 'https://github.com/electron/electron/releases/download/';
const FAILURE_MARK = 'node_modules/.cache/scripts/no-electron';
const DAY_MS = 24 * 60 * 60 * 1000;

/**
 * The runtime of Electron: the one that is there, else one downloaded now. The package itself brings none. After a
 * failed download the next one is tried a day later, so that a machine without a network starts at once.
 * @returns {Promise<string | undefined>}
 */
export async function findElectron() {
  const program = readProgram() ?? (hasFailedLately() ? undefined : await download());
  return program && canRun(program) ? program : undefined;
}

const hasFailedLately = () => Date.now() - (statSync(FAILURE_MARK, { throwIfNoEntry: false })?.mtimeMs ?? 0) < DAY_MS;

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
  if (isReachable) {
    console.log('Downloads the runtime of Electron (about 120 MB)...');
    if (await run([process.execPath, 'node_modules/electron/install.js'])) return readProgram();
  }
  mkdirSync(dirname(FAILURE_MARK), { recursive: true });
  writeFileSync(FAILURE_MARK, '');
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
