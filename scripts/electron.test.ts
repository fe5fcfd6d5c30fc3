/*
 * Runs findElectron in a child Node process whose working directory is a temporary folder, and
 * compares everything it prints. Each case lays out a node_modules there, with a failure mark of a
 * given age and perhaps a runtime. A runtime wins over the mark; without one, the mark's age
 * decides whether a download is tried.
 */
import { execFileSync } from 'node:child_process';
import { mkdirSync, mkdtempSync, rmSync, symlinkSync, utimesSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, onTestFinished, test } from 'vitest';

test.each([
  { hoursAgo: 1, hasRuntime: true, printed: 'node_modules/electron/dist/runtime' },
  { hoursAgo: 1, hasRuntime: false, printed: 'undefined' },
  { hoursAgo: 25, hasRuntime: false, printed: 'Looks for the runtime of Electron...\nundefined' },
])('$hoursAgo h after a failed download, with a runtime $hasRuntime', ({ hoursAgo, hasRuntime, printed }) => {
  const cwd = mkdtempSync(join(tmpdir(), 'electron-'));
  onTestFinished(() => rmSync(cwd, { recursive: true }));
  const packages = join(cwd, 'node_modules');
  for (const folder of ['.cache/scripts', 'electron/dist']) mkdirSync(join(packages, folder), { recursive: true });
  const mark = join(packages, '.cache/scripts/no-electron');
  const failedAt = new Date(Date.now() - hoursAgo * 60 * 60 * 1000);
  writeFileSync(mark, '');
  // The age is read from the modification time: 25 hours lies past the one-day limit, 1 hour
  // within it.
  utimesSync(mark, failedAt, failedAt);
  if (hasRuntime) {
    writeFileSync(join(packages, 'electron/path.txt'), 'runtime');
    // A link to Node itself answers `--version`, so it passes as a runtime that can run.
    symlinkSync(process.execPath, join(packages, 'electron/dist/runtime'));
  }

  const script = new URL('electron.mjs', import.meta.url).href;
  const code = `import('${script}').then(async ({ findElectron }) => console.log(String(await findElectron())))`;
  // Nothing should listen on port 1, so the attempt ends before any download. This replaces the
  // whole environment, which keeps out an outer ELECTRON_OVERRIDE_DIST_PATH.
  const env = { ELECTRON_MIRROR: 'http://127.0.0.1:1/' };
  expect(execFileSync(process.execPath, ['-e', code], { cwd, env, encoding: 'utf8' }).trim()).toBe(printed);
});
