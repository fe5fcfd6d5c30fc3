import { fileURLToPath } from 'node:url';

const standIn = (/** @type {string} */ file) => fileURLToPath(new URL(`../standin/${file}`, import.meta.url));

/** What answers in place of the desktop's own packages, for tests and on a machine without the desktop shell. */
export const DESKTOP_STAND_INS = {
  electron: standIn('electron.ts'),
  'electron-log/main': standIn('desktop/log.ts'),
  'electron-updater': standIn('desktop/updater.ts'),
  '@sentry/electron/main': standIn('desktop/errorReporter.ts'),
};
