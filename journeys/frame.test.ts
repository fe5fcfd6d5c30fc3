/*
 * Drives the program in its Electron window and checks how it deals with a start link, messages,
 * clicks on notifications, a lost network, an aborted file and foreign markup, then its
 * accessibility and its layout in small windows. The first test signs in and the others build on
 * that session, so they need the order they stand in. `receiveText` changes the service's state
 * directly, and the tests then watch the page and `desk` for the effect.
 */
import { BrowserWindow } from 'electron';
import { expect, test } from 'vitest';
import { addMessage } from '#standin/service/messages.ts';
import { USUAL_ORIGIN } from '#standin/service/usualAddress.ts';
import { expectAccessible } from './expectAccessible.ts';
import { startProgram } from './startProgram.ts';
import { stepsOn } from './steps.ts';

// A link starts the program, before anybody has signed in.
process.argv.push('zelvo://open?dial=0612345678');
const { page, load, service, desk } = await startProgram();
const [account] = service.state.accounts;
if (!account) throw new Error('The service has no account');
account.announcements = [];

const { seeTitle, submitLogin } = stepsOn(page);

/**
 * Adds an incoming message to the account's first conversation. `add` is bound because it is
 * handed over on its own and would lose its `this`.
 */
const receiveText = (body: string) => {
  const [conversation] = account.conversations;
  if (!conversation) throw new Error('There is no conversation');
  const push = account.pushes.add.bind(account.pushes);
  addMessage({ account, push }, conversation, { incoming: true, body });
};

test('the link that started the program waits until the user has signed in', async () => {
  await submitLogin(account.user.email, account.password);
  await seeTitle('Calls');

  const dialPad = page.getByRole('dialog');
  await expect.poll(() => dialPad.locator('input[type=tel]').inputValue()).toBe('0612345678');
  await dialPad.getByRole('button', { name: 'Close' }).click();
  await dialPad.waitFor({ state: 'detached' });
});

test('a message that comes in is counted wherever the user is, and its notification leads to it', async () => {
  const tab = page.getByRole('link', { name: 'Messages' });
  const countBefore = Number(await tab.getByText(/^\d+$/).textContent());
  const badgeBefore = desk.badge;
  // The window is behind others; the browser of the test keeps it focused.
  await page.evaluate(() => {
    // The replacement lasts as long as the document, so it also covers the next test unless the
    // page loads anew.
    document.hasFocus = () => false;
  });

  receiveText('Are you still there?');
  // With 4 unread before, this waits for "5". Without `exact` a count such as 15 would match as
  // well.
  await tab.getByText(String(countBefore + 1), { exact: true }).waitFor();
  await expect.poll(() => desk.badge).toBe(badgeBefore + 1);
  expect(await page.title()).toBe(`(${desk.badge}) Zelvo Zivoduzu - Call Logs`);

  await expect.poll(() => desk.notifications).toHaveLength(1);
  const [notification] = desk.notifications;
  expect(notification?.options).toMatchObject({
    title: expect.stringMatching(/^New message from ./),
    body: 'Are you still there?',
  });
  notification?.emit('click');
  await seeTitle('Messages');
});

test('a notification leads away from the page, unless something is written that would go with it', async () => {
  const pressNext = async () => {
    receiveText('Hello?');
    await expect.poll(() => desk.notifications).toHaveLength(1);
    desk.notifications[0]?.emit('click');
    // The page has heard of it, since the host's messages arrive in their order.
    await BrowserWindow.getAllWindows()[0]?.webContents.executeJavaScript('');
  };
  const dialog = page.getByRole('dialog');
  await page.getByRole('link', { name: 'Contacts' }).click();
  await page.getByRole('button', { name: 'Callum Dunwhistle' }).click();
  await page.getByRole('button', { name: 'Edit contact' }).click();
  await dialog.getByLabel('First name').fill('Cal');
  await pressNext();
  // Following the notification would have closed this dialog and lost the name, so the click must
  // leave the page as it is.
  expect(await dialog.getByLabel('First name').inputValue()).toBe('Cal');
  await page.keyboard.press('Escape');
  await dialog.waitFor({ state: 'detached' });

  // This dialog belongs to no page.
  await page.getByRole('button', { name: 'New message' }).click();
  const text = dialog.getByRole('textbox', { name: 'Write a message...' });
  await text.fill('Dear Ann,');
  await pressNext();
  await seeTitle('Messages');
  expect(await text.inputValue()).toBe('Dear Ann,');
  await page.keyboard.press('Escape');
  await dialog.waitFor({ state: 'detached' });
});

test('markup that gets into the page cannot run a script', async () => {
  // The first call of `resolve` decides: the policy's refusal or the script itself. If neither
  // came, the promise would stay open until the test times out.
  const outcome = await page.evaluate(
    () =>
      new Promise((resolve) => {
        // An inline handler looks names up on `window`, so `resolve` has to be there for the
        // `onerror` below.
        Object.assign(window, { resolve });
        document.addEventListener('securitypolicyviolation', () => resolve('refused'), { once: true });
        // The element need not be in the document: an image set through `innerHTML` starts to load
        // at once, and since `data:,` holds no image, its `onerror` is due.
        document.createElement('div').innerHTML = `<img src="data:," onerror="resolve('ran')">`;
      }),
  );
  expect(outcome).toBe('refused');
});

test('a start without a network goes on by itself when the network is back', async () => {
  // Playwright's offline mode would also cut off the program's own files, so it begins only after the load.
  await page.route(`${USUAL_ORIGIN}/**`, (route) => route.abort('internetdisconnected'));
  await load('/contacts');
  await page.getByRole('button', { name: 'Refresh page' }).waitFor();
  await page.context().setOffline(true);
  // The page must have noticed that it is offline, or no `online` event would follow. The routes
  // go while it is still offline, so that the first attempt afterwards gets through.
  await page.waitForFunction(() => !navigator.onLine);
  await page.unrouteAll();
  await page.context().setOffline(false);
  await seeTitle('Contacts');
});

test('a page whose file is missing makes the program load anew once, and then tells the user', async () => {
  let loads = 0;
  page.on('load', () => {
    loads += 1;
  });
  await page.route(/VoicemailsPage/, (route) => route.abort());
  await page.getByRole('link', { name: 'Voicemails' }).click();
  await page.getByRole('heading', { name: 'Something went wrong' }).waitFor();
  // The one load is the program's own second attempt, which the route aborts too. More than one
  // would mean that it keeps reloading instead of telling the user.
  expect(loads).toBe(1);

  await page.unroute(/VoicemailsPage/);
  await page.getByRole('button', { name: 'Refresh page' }).click();
  await seeTitle('Voicemails');
});

test.each(['/calls', '/settings/account', '/open-source-licenses', '/get-started', '/nowhere'])(
  'nothing on %s bars people who hear the page, or have no mouse',
  async (path) => {
    await load(path);
    await page.getByRole('heading').first().waitFor();
    await page.getByRole('button', { name: account.user.firstName }).click();
    await page.getByRole('menu').getByText('Log out').waitFor();

    await expectAccessible(page);
  },
);

test.each([
  { path: '/calls', person: 'Marie-Françoise', note: 'Rappeler avec le devis.' },
  { path: '/contacts', person: 'Callum Dunwhistle', note: 'Paie à réception.' },
])('in the smallest window, nothing around the note on $person scrolls sideways', async ({ path, person, note }) => {
  await page.setViewportSize({ width: 960, height: 600 });
  await load(path);
  const main = page.getByRole('main');
  await main.getByRole('button', { name: person }).first().click();

  // Looks at the ancestors of the note up to the root. An element that is set to scroll just
  // vertically computes to `auto` sideways as well, so content 620 pixels wide in such a box of
  // 600 would make it scroll, and the result would be true.
  const scrollsSideways = await main.getByRole('button', { name: note }).evaluate((element) => {
    for (let parent = element.parentElement; parent; parent = parent.parentElement) {
      if (getComputedStyle(parent).overflowX === 'auto' && parent.scrollWidth > parent.clientWidth) return true;
    }
    return false;
  });
  expect(scrollsSideways).toBe(false);
});

test.each([
  { path: '/settings/account', role: 'textbox' },
  { path: '/tasks', role: 'checkbox' },
] as const)('in the smallest window, zoomed in, $path keeps room for its content', async ({ path, role }) => {
  // The 960 by 600 of the smallest window divided by 1.75 gives 549 by 343.
  await page.setViewportSize({ width: 549, height: 343 });
  await load(path);
  const main = page.getByRole('main');
  await main.getByRole(role).first().waitFor();

  const box = await main.boundingBox();
  expect(box?.height).toBeGreaterThan(250);
  // This is more than the 549 of the viewport: the content must keep its width and overflow the
  // window rather than be squeezed.
  expect(box?.width).toBeGreaterThan(600);
});
