/*
 * Takes the machine from missing packages to an open program: it installs, starts the local
 * service, builds, then opens a window or serves the page. The order matters, since Vite can be
 * imported only once installed, and the build needs the service's address in the environment.
 */
import { installChromium, installPackages } from './machine.mjs';
import { run } from './run.mjs';

await installPackages();

// These need the packages.
const { build } = await import('vite');
const { startLocalService } = await import('./local-service.mjs');

await startLocalService();
console.log('Builds the program...');
await build({ logLevel: 'warn' });

const ELECTRON_FLAGS = [
  // The page may talk to the local service on this machine.
  '--disable-features=LocalNetworkAccessChecks',
  // The sandbox refuses root.
  ...(process.getuid?.() === 0 ? ['--no-sandbox'] : []),
];

/**
 * Only Linux can lack a display: either X11 or Wayland will do.
 */
const hasDisplay = process.platform !== 'linux' || process.env.DISPLAY || process.env.WAYLAND_DISPLAY;
await (hasDisplay ? openWindow() : serveInBrowser());

async function openWindow() {
  const { buildHost } = await import('./build-host.mjs');
  const { findElectron } = await import('./electron.mjs');
  await buildHost();
  const electron = await findElectron();
  // Chromium is needed only when no Electron can be found, downloaded or run.
  if (!electron) await installChromium();
  console.log(electron ? 'Opens the program.' : 'Opens the program in Chromium, since Electron is not to be had here.');
  const host = electron ? [electron, '.', ...ELECTRON_FLAGS] : [process.execPath, 'dist-host/chromium.cjs'];
  const hasEndedWell = await run([...host, ...process.argv.slice(2)]);
  // The explicit exit also ends what still runs in this process, such as the local service.
  process.exit(hasEndedWell ? 0 : 1);
}

async function serveInBrowser() {
  const { servePage } = await import('./page-server.mjs');
  // If the fixed port cannot be had, the system picks one, so the port is read back. The listening
  // server keeps the process alive.
  const server = await servePage('build', 4781).catch(() => servePage('build', 0));
  const { port } = /** @type {import('node:net').AddressInfo} */ (server.address());
  console.log(`There is no display here. Open the program in a browser of this machine: http://127.0.0.1:${port}`);
}
