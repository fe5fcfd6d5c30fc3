import { afterEach, beforeEach, expect, test, vi } from 'vitest';

const createMainWindow = vi.fn();
vi.mock('./window.ts', () => ({ createMainWindow, allowQuit: vi.fn(), showMainWindow: vi.fn() }));

const { platform } = process;

/** A fresh program on a fresh desktop. */
async function prepare() {
  vi.resetModules();
  const { app } = await import('electron');
  const { desk } = await import('#standin/desktop/desk.ts');
  const { reporter } = await import('#standin/desktop/errorReporter.ts');
  const { autoUpdater } = await import('#standin/desktop/updater.ts');
  const { startApplication } = await import('./start.ts');
  desk.exit = vi.fn();
  return { app, desk, reporter, autoUpdater, startApplication };
}

beforeEach(() => {
  vi.useFakeTimers();
  vi.spyOn(console, 'error').mockImplementation(() => {});
  createMainWindow.mockReset();
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllEnvs();
  Object.defineProperty(process, 'platform', { value: platform });
});

test('a failed start is reported, and ends the program within two seconds even if the report does not leave', async () => {
  const { app, desk, reporter, startApplication } = await prepare();
  const failure = new Error('The start page did not load');
  createMainWindow.mockRejectedValue(failure);
  reporter.deliver = () => new Promise(() => {});
  const beforeQuit = vi.fn();
  app.on('before-quit', beforeQuit);

  void startApplication();
  await vi.advanceTimersByTimeAsync(1900);
  expect(reporter.reported).toEqual([failure]);
  expect(desk.exit).not.toHaveBeenCalled();
  await vi.advanceTimersByTimeAsync(100);
  expect(desk.exit).toHaveBeenCalledWith(1);
  expect(beforeQuit).not.toHaveBeenCalled();
});

test('the reporter names release and program, and puts no script of its own into pages', async () => {
  const { reporter, startApplication } = await prepare();
  createMainWindow.mockRejectedValue(new Error());
  void startApplication();
  const { integrations, ...options } = reporter.options;
  expect(options).toMatchObject({
    environment: 'production',
    release: expect.stringMatching(/^desktop-b2b@\d+\.\d+\.\d+$/),
    initialScope: { tags: { app: 'desktop' } },
  });
  const defaults = [{ name: 'PreloadInjection' }, { name: 'Console' }];
  expect(typeof integrations === 'function' && integrations(defaults)).toEqual([{ name: 'Console' }]);
});

test.each([
  { choice: 'agrees', answer: 0, opensWindow: false },
  { choice: 'declines', answer: 1, opensWindow: true },
])('a macOS program outside Applications offers to move; a user who $choice', async ({ answer, opensWindow }) => {
  const { app, desk, autoUpdater, startApplication } = await prepare();
  Object.defineProperty(process, 'platform', { value: 'darwin' });
  vi.stubEnv('LANG', 'fr_FR.UTF-8');
  Object.assign(app, { isPackaged: true, requestSingleInstanceLock: () => true });
  Object.assign(desk, { isInApplicationsFolder: false, answers: [answer] });
  const { BrowserWindow } = await import('electron');
  createMainWindow.mockImplementation(async () => new BrowserWindow());
  const checkForUpdates = vi.spyOn(autoUpdater, 'checkForUpdates');

  void startApplication();
  await vi.advanceTimersByTimeAsync(100);
  expect(desk.dialogs).toMatchObject([{ message: 'Déplacer Zelvo Zivoduzu dans le dossier Applications ?' }]);
  expect(createMainWindow).toHaveBeenCalledTimes(opensWindow ? 1 : 0);
  expect(desk.trays).toHaveLength(opensWindow ? 1 : 0);
  expect(checkForUpdates).not.toHaveBeenCalled();
});
