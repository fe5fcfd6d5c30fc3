import { accessSync, constants } from 'node:fs';
import { delimiter, join } from 'node:path';

const NAMES = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable'];

/** The machine's Chromium: the one that CHROMIUM names, else the first on the PATH. */
export function findChromium() {
  if (process.env.CHROMIUM) return process.env.CHROMIUM;
  const folders = (process.env.PATH ?? '').split(delimiter);
  return NAMES.flatMap((name) => folders.map((folder) => join(folder, name))).find(isExecutable);
}

function isExecutable(/** @type {string} */ file) {
  try {
    accessSync(file, constants.X_OK);
    return true;
  } catch {
    return false;
  }
}

/**
 * How Playwright is to start that Chromium for tests and measures. Sound plays without a click.
 * @param {string[]} args
 */
export const getLaunchOptions = (...args) => ({
  executablePath: findChromium(),
  args: [
    '--autoplay-policy=no-user-gesture-required',
    // Each window would load the pop-ups of its address bar, for seconds of processor time. This list replaces that of
    // Playwright, which needs the last entry so that a page takes clicks before it is first painted.
    '--disable-features=WebUIOmniboxPopup,WebUIOmniboxAimPopup,PaintHolding',
    ...args,
  ],
});

/** With these, a page gets a microphone that beeps, and is not asked for it. */
export const FAKE_MICROPHONE = ['--use-fake-device-for-media-stream', '--use-fake-ui-for-media-stream'];
