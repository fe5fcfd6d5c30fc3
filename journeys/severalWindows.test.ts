/*
 * Checks how two windows of one program share a login and a telephone. An enabled "Make a call"
 * button marks the window that can call, and Ann's tone at the user's end proves that a call is
 * alive. The four tests run in order on one program, so each ends its call and closes its second
 * window before the next begins.
 */
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { Refusal } from '#standin/service/requests.ts';
import { findAccount } from '#standin/service/session.ts';
import { hearsSomeone } from './listenToProgram.ts';
import { startCalls } from './startCalls.ts';
import { requestsTo, stepsOn } from './steps.ts';

const { page, service, account, userNumber, ann, user } = await startCalls();

const calls = page.getByRole('region', { name: 'Calls' });
const { button, press, pressTopmost, seeToast, skipTags, logOut, submitLogin } = stepsOn(page);
const { sent } = requestsTo(service);

/** Opens a second window, as in a browser. There, every page of a test believes that it has the focus. */
async function openWindow({ isInBackground = false } = {}) {
  const window = await page.context().newPage();
  // An init script runs before the page's own scripts, so it has to be added before `goto`; then
  // the page finds itself without focus from its first look.
  if (isInBackground) await window.addInitScript(() => Object.assign(document, { hasFocus: () => false }));
  await window.goto(page.url());
  await window.getByRole('button', { name: account.user.firstName }).waitFor();
  return window;
}

async function answerAnn() {
  await ann.call(userNumber);
  await press('Answer', calls);
  await user.hears(ann.tone);
}

test('when the window that was used last is closed, the other one rings', async () => {
  const other = await openWindow();
  // The disabled button shows that the new window has taken over. Closing it sooner could let the
  // test pass without any handing back.
  await page.getByRole('button', { name: 'Make a call', disabled: true }).waitFor();
  await other.close();
  await page.getByRole('button', { name: 'Make a call', disabled: false }).waitFor();

  await answerAnn();
  await ann.hangUp();
  await skipTags();
});

test('who signs out and in again can call there, while another window loads in the background', async () => {
  const other = await openWindow({ isInBackground: true });
  const inOther = stepsOn(other);
  const seeMakeCall = (window: Page, disabled: boolean) =>
    window.getByRole('button', { name: 'Make a call', disabled }).waitFor();
  await seeMakeCall(other, true);
  await seeMakeCall(page, false);

  await logOut(account.user);
  await inOther.seeTitle('Log in to Zelvo Zivoduzu');
  await submitLogin(account.user.email, account.password);
  await seeMakeCall(other, true);
  await seeMakeCall(page, false);
  await other.close();
});

test('a log-out that the service refuses leaves the call as it was', async () => {
  await answerAnn();
  // `logOut` is of no use in this test: it waits for the login screen, which must not appear after
  // the refusal.
  service.interruptions.failNext('POST /mobile/logout', new Refusal(500));
  await press(account.user.firstName);
  await page.getByRole('menuitem', { name: 'Log out' }).click();
  await seeToast('Something went wrong');

  await user.hears(ann.tone);
  await hearsSomeone(ann);
  await ann.hangUp();
  await skipTags();
});

test('a call outlives the log-out in another window, and then the next user is here too', async () => {
  const next = findAccount(service.state, 'new@zelvo.example');
  if (!next) throw new Error('The service has no other user');
  next.announcements = [];
  // Set before the login reads it, so that the button tells this user from the first one.
  next.user.firstName = 'Noé';
  const other = await openWindow();
  // Both pages believe that they have the focus, so the event is sent by hand to bring the calls
  // back to the first window.
  await page.evaluate(() => window.dispatchEvent(new Event('focus')));
  await page.getByRole('button', { name: 'Make a call', disabled: false }).waitFor();
  await answerAnn();

  const inOther = stepsOn(other);
  await inOther.logOut(account.user);
  await inOther.submitLogin(next.user.email, next.password);
  await inOther.button('Noé').waitFor();

  await page.getByRole('link', { name: 'Contacts' }).click();
  await pressTopmost('Add contact');
  await page.getByRole('menu').getByText('Add manually').click();
  const dialog = page.getByRole('dialog');
  await dialog.getByLabel('First name').fill('Wilhelmina');
  await dialog.getByRole('textbox', { name: /phone/i }).fill('+33639980009');
  await pressTopmost('Add contact');
  await seeToast('Something went wrong');
  // The login now belongs to Noé while this window still shows the first user, so a contact
  // entered here must not reach the service.
  expect(sent('/save-simple-contact')).toEqual([]);
  await user.hears(ann.tone);
  await hearsSomeone(ann);

  // The end of the call lets this window move on to the user who signed in elsewhere.
  await ann.hangUp();
  await button('Noé').waitFor();
  await other.close();
});
