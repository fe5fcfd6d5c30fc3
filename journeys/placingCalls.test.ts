/*
 * Places and receives calls between one running program and three phones. The tests share the
 * page, the account and the phones, so they must run in the order written: the call to Ann that
 * the first one answers is still going on when the second one starts. From there on each test ends
 * by waiting for an idle program, so that the next can open the dial pad.
 */
import { app } from 'electron';
import { test } from 'vitest';
import { Refusal } from '#standin/service/requests.ts';
import { hearsSomeone, listenToProgram } from './listenToProgram.ts';
import { openPhones } from './openPhones.ts';
import { startProgram } from './startProgram.ts';
import { stepsOn } from './steps.ts';

const ANN = '+33639980001';
const BEN = '+33639980002';

// A link starts the program, before anybody has signed in.
process.argv.push(`tel:${ANN}`);
const { page, service } = await startProgram();
const [account] = service.state.accounts;
const brussels = account?.categories.find(({ name }) => name === 'Bruxelles');
if (!account || !brussels) throw new Error('The service has no account');
account.announcements = [];
// Switched off before the login; a later test meets this state and ends it with "Turn ON".
brussels.callEnabled = false;

const { ann, ben, elodie } = await openPhones(service);

const { press, skipTags, submitLogin } = stepsOn(page);
async function openDialPad() {
  await press('Make a call');
  // The tests type through `page.keyboard`, which reaches whatever has the focus, so the field
  // must have it first.
  await page.locator('input[type=tel]:focus').waitFor();
}
async function isReadyToCall() {
  // The dial pad, which has such a button too, may still fade out.
  await page.getByRole('dialog').waitFor({ state: 'detached' });
  await page.getByRole('button', { name: 'Make a call', disabled: false }).waitFor();
}

test('the phone link that started the program is called after the login, and both hear each other', async () => {
  const user = await listenToProgram(page);
  await submitLogin(account.user.email, account.password);

  await ann.says('Called by +33 7 57 59 00 01');
  await ann.answer();
  await user.hears(ann.tone);
  await hearsSomeone(ann);
});

test('a phone link opened during a call is called when that one has ended', async () => {
  // The event is raised by hand in this same process, so it carries its own `preventDefault`.
  // Ann's call is still open here.
  app.emit('open-url', { preventDefault() {} }, `tel:${BEN}`);
  await press('End call');
  await ann.says('Call ended');
  await ben.says('Called by');
  await ben.hangUp();
  await skipTags();
  await isReadyToCall();
});

test('who declined a call can be called again at once, by the name of the contact', async () => {
  // The first round declines and the second answers. Nothing waits for an idle program between
  // them, which is what "at once" means.
  for (const answer of [elodie.hangUp, elodie.answer]) {
    await openDialPad();
    await page.keyboard.type('elodie');
    await page.keyboard.press('ArrowDown');
    await page.keyboard.press('Enter');
    // One Enter takes the highlighted contact, the other places the call.
    await page.keyboard.press('Enter');
    await elodie.says('Called by');
    await page.getByRole('dialog').waitFor({ state: 'detached' });
    await answer();
  }
  await page.getByRole('button', { name: 'More actions' }).waitFor();
  await elodie.hangUp();
  await skipTags();
  await isReadyToCall();
});

test('from a number that is switched off the user can call after switching it on', async () => {
  await openDialPad();
  await page.keyboard.type(ANN);
  await press('Accueil');
  await page.getByRole('option', { name: 'Bruxelles' }).click();
  const call = page.getByRole('dialog').getByRole('button', { name: 'Make a call' });
  // With the number off, this click only brings up the offer to turn it on; the second click
  // places the call.
  await call.click();
  await press('Turn ON');
  await page.getByText('Calls are turned OFF').waitFor({ state: 'detached' });
  await call.click();
  // The +32 caller shows that the chosen number was used, as calls from the other one show +33 7.
  await ann.says('Called by +32 460 00 05 01');
  await ann.hangUp();
  await isReadyToCall();
});

test('a number that the service refuses stays on the dial pad, to be corrected', async () => {
  service.interruptions.failNext(
    'POST /mobile/v2/prepare-outgoing-call',
    new Refusal(209, { code: 'invalid-callee-number' }),
  );
  await openDialPad();
  await page.keyboard.type('+33639980009');
  await page.keyboard.press('Enter');
  await page.getByText('The number is invalid. Please check and try again.').waitFor();

  // Only the last digit changes: +33639980009 becomes +33639980001, Ann's number. The refusal was
  // for one request, so this attempt goes through.
  await page.keyboard.press('Backspace');
  await page.keyboard.type('1');
  await page.keyboard.press('Enter');
  await ann.says('Called by +33 7 57 59 00 01');
  await ann.hangUp();
  await isReadyToCall();
});
