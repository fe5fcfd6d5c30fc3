import { chromium } from 'playwright-core';
import { afterAll, test } from 'vitest';
import { openPhone } from '#standin/service/phone/openPhone.ts';
import { findChromium } from '../scripts/chromium.mjs';
import { listenToProgram } from './listenToProgram.ts';
import { startProgram } from './startProgram.ts';

const ANN = '+33639980001';
const ELODIE = '+33639981001';

const { page, service } = await startProgram();
const [account] = service.state.accounts;
if (!account) throw new Error('The service has no account');
account.announcements = [];

const phones = await chromium.launch({
  executablePath: findChromium(),
  args: ['--autoplay-policy=no-user-gesture-required'],
});
afterAll(() => phones.close());
const ann = await openPhone(phones, service, ANN);
const elodie = await openPhone(phones, service, ELODIE);
const user = await listenToProgram(page);

const press = (name: string) => page.getByRole('button', { name, exact: true }).click();

async function callAnn() {
  await press('Make a call');
  await page.locator('input[type=tel]:focus').waitFor();
  await page.keyboard.type(ANN);
  await page.keyboard.press('Enter');
  await ann.answer();
  await user.hears(ann.tone);
}

async function startTransferToElodie(type: string) {
  await press('More actions');
  await page.getByRole('menuitemradio', { name: 'Transfer' }).click();
  const dialog = page.getByRole('dialog', { name: 'Choose transfer type' });
  await dialog.getByRole('button', { name: type }).click();
  await dialog.getByRole('searchbox').fill('elodie');
  await dialog.getByText('+33 6 39 98 10 01').click();
  await dialog.getByRole('button', { name: 'Start transferring' }).click();
  await dialog.waitFor({ state: 'detached' });
}

test('a call handed on directly leaves the user free, and the two others in a call', async () => {
  await page.getByLabel('Email address').fill(account.user.email);
  await page.getByRole('textbox', { name: 'Password' }).fill(account.password);
  await press('Continue');
  await callAnn();
  await startTransferToElodie('Direct Transfer');
  await page.getByText('Call transfer initiated successfully.').waitFor();
  await elodie.answer();
  await elodie.hears(ann.tone);
  await ann.hears(elodie.tone);
  await ann.hangUp();
  await elodie.says('Call ended');

  // The program asks for the tags of the call.
  await page.getByRole('dialog', { name: 'Call details' }).waitFor();
  await page.keyboard.press('Escape');
  await page.getByRole('button', { name: 'Make a call', disabled: false }).waitFor();
});

test('the user talks to the next agent while the caller waits, then connects them', async () => {
  await callAnn();
  await startTransferToElodie('Chat & Transfer');
  await elodie.answer();
  await user.hears(elodie.tone);
  await press('Transfer the call');
  await page.getByText('Call transfer initiated successfully.').waitFor();
  await elodie.hears(ann.tone);
  await ann.hears(elodie.tone);
});
