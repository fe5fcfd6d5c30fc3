import { once } from 'node:events';
import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { app, ipcMain, nativeTheme, powerMonitor } from 'electron';
import { afterAll, beforeAll, expect, onTestFinished, test, vi } from 'vitest';
import { BrowserWindow } from '#standin/desktop/BrowserWindow.ts';
import { getOpenPages } from '#standin/desktop/browser.ts';
import { desk } from '#standin/desktop/desk.ts';
import { Menu } from '#standin/desktop/Menu.ts';
import { startAnsweringServer } from '#testing/answeringServer.ts';
import { startApplication } from './start.ts';

const folder = mkdtempSync(join(tmpdir(), 'host-'));
const exit = vi.fn();
let main: BrowserWindow;

/** Waits for a check to pass, as long as a busy machine may need. */
const eventually = <Result>(check: () => Result | Promise<Result>) => vi.waitFor(check, { timeout: 10_000 });
const run = (code: string, window = main) => window.webContents.executeJavaScript(code, true);

/** Lets the page note what it hears from the host. As in the real page, that is well after it has loaded. */
const listen = () =>
  run(`
    desktopBridge.onDeepLink((link) => heard.push(link));
    desktopBridge.onPowerEvent((event) => heard.push(event));
    desktopBridge.onNotificationClick(({ kind }) => heard.push(kind));
  `);
const expectHeard = (messages: string[]) => eventually(async () => expect(await run('heard')).toEqual(messages));

const getTrayMenu = () => desk.trays[0]?.menu;

beforeAll(async () => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  writeFileSync(join(folder, 'index.html'), '<!doctype html><title>Entry page</title><script src="/page.js"></script>');
  // As the real page does when its stored session is over, this one loads anew before it has loaded.
  const script = 'var heard = []; if (!sessionStorage.isSecond) { sessionStorage.isSecond = true; location.reload(); }';
  writeFileSync(join(folder, 'page.js'), script);
  Object.assign(desk, {
    userData: join(folder, 'profile'),
    pageFolder: folder,
    exit,
    chromiumArgs: ['--use-fake-device-for-media-stream'],
  });
  process.argv.push('zelvo://open?call=1');
  await startApplication();
  const [window] = BrowserWindow.getAllWindows();
  if (!window) throw new Error(`The program did not start: ${exit.mock.calls}`);
  main = window;
  await eventually(() => expect(main.webContents.isLoadingMainFrame()).toBe(false));
  await listen();
});

afterAll(async () => {
  app.exit();
  await eventually(() => expect(exit).toHaveBeenCalled());
  rmSync(folder, { recursive: true, force: true, maxRetries: 5 });
});

test('the link that started the program reaches the page, though the page listens late', async () => {
  await expectHeard(['zelvo://open?call=1']);
});

test('the page gets its files and the bridge, and nothing else of the machine', async () => {
  const get = (address: string) => run(`fetch('${address}').then((answer) => answer.text(), () => 'failed')`);
  expect(await get('/calls/12?tab=notes')).toContain('Entry page');
  expect(await get('/page.js')).toContain('heard');
  expect(await get('/assets/missing.js')).toBe('failed');
  expect(await get('/%E0%A4%A')).toBe('failed');
  expect(await run('[isSecureContext, typeof require, typeof process, Object.isFrozen(desktopBridge)]')).toEqual([
    true,
    'undefined',
    'undefined',
    true,
  ]);
  expect(main.options.webPreferences).toMatchObject({ sandbox: true, contextIsolation: true, nodeIntegration: false });
});

test('the page may use the microphone, notifications and the clipboard, but not the place', async () => {
  const query = (name: string) => run(`navigator.permissions.query({ name: '${name}' }).then(({ state }) => state)`);
  expect(await run('navigator.mediaDevices.getUserMedia({ audio: true }).then((stream) => stream.active)')).toBe(true);
  expect(await query('notifications')).toBe('granted');
  expect(await query('clipboard-read')).toBe('granted');
  expect(await query('geolocation')).toBe('denied');
});

test('web addresses open in the system browser, others nowhere, and the page stays', async () => {
  await run("void open('https://a.example/window')");
  await run("void open('ftp://a.example/file')");
  await run(`
    document.body.innerHTML = '<a href="https://a.example/link" target="_blank">Link</a>';
    document.querySelector('a').click();
  `);
  await run("void (location.href = 'https://a.example/page')");
  await eventually(() =>
    expect(desk.opened).toEqual(['https://a.example/window', 'https://a.example/link', 'https://a.example/page']),
  );
  await expectHeard(['zelvo://open?call=1']);
  await eventually(async () => expect(await getOpenPages()).toEqual(['zelvo://app/']));
});

test('closing hides the window, its page goes on at full speed, and the tray brings it back as it was', async () => {
  main.closeAsUser();
  await eventually(() => expect(main.isVisible()).toBe(false));
  const ticksInOneSecond = await run(`new Promise((resolve) => {
    let ticks = 0;
    const start = performance.now();
    const timer = setInterval(() => {
      ticks += 1;
      if (performance.now() - start < 1000) return;
      clearInterval(timer);
      resolve(ticks);
    }, 20);
  })`);
  // Hidden pages usually get one.
  expect(ticksInOneSecond).toBeGreaterThan(5);

  getTrayMenu()?.choose('Open Zelvo Zivoduzu');
  expect([main.isVisible(), main.isFocused()]).toEqual([true, true]);
  await expectHeard(['zelvo://open?call=1']);
});

test('a window in full screen leaves it before it hides', async () => {
  main.setFullScreen(true);
  await once(main, 'enter-full-screen');
  main.close();
  expect(main.isVisible()).toBe(true);
  await eventually(() => expect([main.isFullScreen(), main.isVisible()]).toEqual([false, false]));
  main.show();
});

test('a second start and the system bring the window back and hand over their links, also during a reload', async () => {
  main.minimize();
  app.emit('second-instance', {}, ['zelvo', '--flag', 'tel:+33612345678'], '/');
  expect([main.isMinimized(), main.isFocused()]).toEqual([false, true]);
  await expectHeard(['zelvo://open?call=1', 'tel:+33612345678']);

  const loaded = once(main.webContents, 'did-finish-load');
  main.webContents.once('did-start-loading', () => {
    for (const url of ['TEL:+331', 'https://a.example', 'zelvo://one', 'tel:2']) {
      app.emit('open-url', { preventDefault: () => {} }, url);
    }
  });
  await run('void location.reload()');
  await loaded;
  await listen();
  await expectHeard(['zelvo://one', 'tel:2']);
});

test('a notification for a call is silent, and a click on it brings the window back and tells the page', async () => {
  await run(`
    heard = [];
    desktopBridge.showNotification({ kind: 'call', title: 'Ann', body: 'Incoming call' });
    desktopBridge.showNotification({ kind: 'fax', title: 'Ann', body: 'Unknown kind' });
    desktopBridge.showNotification({ kind: 'message', title: 'Ann' });
    desktopBridge.showNotification({ kind: 'message', title: 'Bob', body: 'Hello' });
  `);
  await eventually(() =>
    expect(desk.notifications.map(({ options }) => options)).toEqual([
      { title: 'Ann', body: 'Incoming call', silent: true },
      { title: 'Bob', body: 'Hello', silent: false },
    ]),
  );
  main.hide();
  desk.notifications[0]?.emit('click');
  await expectHeard(['call']);
  expect(main.isFocused()).toBe(true);
  expect(desk.notifications).toHaveLength(1);
});

test('the newest notifications are kept for a click, also after the system has moved them to its list', async () => {
  const [moved] = desk.notifications;
  moved?.emit('close');
  await run(
    `for (let n = 1; n <= 50; n++) desktopBridge.showNotification({ kind: 'message', title: '' + n, body: '' })`,
  );
  await eventually(() => expect(desk.notifications.at(-1)?.options.title).toBe('50'));
  expect(desk.notifications).toHaveLength(50);
  expect(desk.notifications).not.toContain(moved);
});

test.each(['https://bank.example/', 'zelvo://other/', '', undefined])(
  'a message from a frame at %s is ignored',
  (url) => {
    ipcMain.emit('set-badge-count', { senderFrame: url === undefined ? null : { url } }, 7);
    expect(desk.badge).toBe(0);
  },
);

test('the badge shows whole counts only', async () => {
  await run('[3, 2.5, -1, "4", null].forEach(desktopBridge.setBadgeCount)');
  await eventually(() => expect(desk.badge).toBe(3));
  await run('desktopBridge.setBadgeCount(0)');
  await eventually(() => expect(desk.badge).toBe(0));
});

test('the page hears when the machine wakes up, until it stops listening', async () => {
  await run("heard = []; globalThis.stop = desktopBridge.onPowerEvent((event) => heard.push('again: ' + event))");
  powerMonitor.emit('resume');
  await expectHeard(['resume', 'again: resume']);
  await run('stop(); stop()');
  powerMonitor.emit('lock-screen');
  await expectHeard(['resume', 'again: resume', 'lock-screen']);
});

test('menus and the About window follow the language of the page, and the About window the colours of the system', async () => {
  const openAbout = () => Menu.getApplicationMenu()?.choose('About Zelvo Zivoduzu');
  openAbout();
  openAbout();
  const [, about, ...others] = BrowserWindow.getAllWindows();
  if (!about) throw new Error('There is no About window');
  expect(others).toEqual([]);
  const readAbout = () => run('[document.body.innerText, getComputedStyle(document.body).backgroundColor]', about);
  await eventually(async () =>
    expect(await readAbout()).toEqual([expect.stringContaining('Terms & Conditions'), 'rgb(255, 255, 255)']),
  );

  await run(`['de', 'fr', 'FR'].forEach(desktopBridge.setLanguage)`);
  await eventually(() =>
    expect(getTrayMenu()?.labels).toEqual(['Ouvrir Zelvo Zivoduzu', 'separator', 'Quitter Zelvo Zivoduzu']),
  );
  Object.assign(nativeTheme, { shouldUseDarkColors: true }).emit('updated');
  await eventually(async () =>
    expect(await readAbout()).toEqual([expect.stringContaining('Conditions générales'), 'rgb(30, 35, 48)']),
  );
  await run("document.querySelector('a').click()", about);
  await eventually(() => expect(desk.opened.at(-1)).toContain('https://'));

  Menu.getApplicationMenu()?.choose('Rechercher des mises à jour…');
  expect(desk.dialogs).toMatchObject([{ message: 'Updates are unavailable in development builds.' }]);
  about.close();
  expect(BrowserWindow.getAllWindows()).toEqual([main]);
});

const OWN = 'https://app.zelvo.localhost';

test.each([
  { target: `${OWN}/checkout/success?cko-session-id=7`, result: { outcome: 'confirmed', sessionId: '7' } },
  { target: `${OWN}/checkout/success`, result: { outcome: 'failed' } },
  { target: `${OWN}/checkout/failure`, result: { outcome: 'failed' } },
  { target: 'http://bank.example/checkout/success?cko-session-id=7', result: { outcome: 'failed' } },
])("a bank's page that leads to $target ends as $result.outcome, and its window closes", async ({ target, result }) => {
  const bank = await startAnsweringServer();
  onTestFinished(bank.stop);
  bank.willAnswer({ status: 302, headers: { location: target } });
  const address = `${bank.origin}/confirm`;
  const windowCount = BrowserWindow.getAllWindows().length;

  const reported = await run(`new Promise((resolve) => {
    desktopBridge.onPaymentConfirmationResult(resolve);
    desktopBridge.setPaymentConfirmation('${address}');
  })`);

  expect(reported).toEqual({ address, ...result });
  expect(BrowserWindow.getAllWindows()).toHaveLength(windowCount);
  expect(main.webContents.getURL()).toBe('zelvo://app/');
});

test('the machine stays awake during a call; a crash ends that, and the page is loaded again unseen', async () => {
  await run('[true, true].forEach(desktopBridge.setCallInProgress)');
  await eventually(() => expect([...desk.blockers.values()]).toEqual(['prevent-app-suspension']));
  main.hide();
  const loaded = once(main.webContents, 'did-finish-load');
  main.webContents.forcefullyCrashRenderer();
  await eventually(() => expect(desk.blockers.size).toBe(0));
  await loaded;
  expect(await run('[document.title, typeof desktopBridge]')).toEqual(['Entry page', 'object']);
  expect(main.isVisible()).toBe(false);
});

test('Quit ends the program, though closing only hides the window', async () => {
  main.close();
  expect(main.isDestroyed()).toBe(false);
  getTrayMenu()?.choose('Quitter Zelvo Zivoduzu');
  expect(main.isDestroyed()).toBe(true);
  await eventually(() => expect(exit).toHaveBeenCalledWith(0));
});
