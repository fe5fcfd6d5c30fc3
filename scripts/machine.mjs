/** Brings a fresh machine to where the program can be built. It runs before the packages are there, so it uses none. */
import { existsSync, readFileSync } from 'node:fs';
import { findChromium } from './chromium.mjs';
import { run } from './run.mjs';

/** Ends the command with one sentence on what to do. */
export function stop(/** @type {string} */ message) {
  console.error(message);
  process.exit(1);
}

export async function installPackages() {
  const [major = 0, minor = 0] = process.versions.node.split('.').map(Number);
  if (major < 20 || (major === 20 && minor < 19)) {
    stop(`This needs Node 20.19 or newer, and this is Node ${process.versions.node}: install a newer one.`);
  }
  if (arePackagesCurrent()) return;
  console.log('Installs the packages (about a minute)...');
  // Under npm its own path is known, which spares Windows a shell.
  const npm = process.env.npm_execpath ? [process.execPath, process.env.npm_execpath] : ['npm'];
  // Without a network npm would try for minutes.
  const patience = ['--fetch-retry-mintimeout=1000', '--fetch-retry-factor=2'];
  const isInstalled = await run([
    ...npm,
    'ci',
    '--prefer-offline',
    '--no-audit',
    '--no-fund',
    '--loglevel=error',
    ...patience,
  ]);
  if (!isInstalled) stop('The packages could not be installed: check that the package registry can be reached.');
}

/** Whether each package of the lock file is there in its version. Optional ones are for other systems. */
function arePackagesCurrent() {
  if (!existsSync('node_modules/.package-lock.json')) return false;
  const readPackages = (/** @type {string} */ file) => JSON.parse(readFileSync(file, 'utf8')).packages;
  const { '': _ourselves, ...wanted } = readPackages('package-lock.json');
  const installed = readPackages('node_modules/.package-lock.json');
  return Object.entries(wanted).every(
    ([path, { version, optional }]) => optional || installed[path]?.version === version,
  );
}

export async function installChromium() {
  if (findChromium()) return;
  if (process.getuid?.() !== 0 || !existsSync('/usr/bin/apt-get')) {
    stop('This needs Chromium: install it, or name its program in the variable CHROMIUM.');
  }
  console.log('Installs Chromium (a minute or two)...');
  const env = { ...process.env, DEBIAN_FRONTEND: 'noninteractive' };
  const isInstalled =
    (await run(['apt-get', 'update', '-qq'], { env })) &&
    (await run(['apt-get', 'install', '-qq', '--no-install-recommends', 'chromium', 'fonts-dejavu-core'], {
      env,
      stdio: ['ignore', 'ignore', 'inherit'],
    }));
  if (!isInstalled) stop('Chromium could not be installed: check that the package server of Debian can be reached.');
}
