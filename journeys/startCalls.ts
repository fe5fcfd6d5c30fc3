import { chromium } from 'playwright-core';
import { afterAll } from 'vitest';
import { openPhone } from '#standin/service/phone/openPhone.ts';
import { findChromium } from '../scripts/chromium.mjs';
import { listenToProgram } from './listenToProgram.ts';
import { startProgram } from './startProgram.ts';

/** Starts the program with a user signed in, and around it the phones of Ann, Ben and Élodie. */
export async function startCalls() {
  const { page, service, ...program } = await startProgram();
  const [account] = service.state.accounts;
  if (!account) throw new Error('The service has no account');
  account.announcements = [];

  const phones = await chromium.launch({
    executablePath: findChromium(),
    args: ['--autoplay-policy=no-user-gesture-required'],
  });
  afterAll(() => phones.close());
  const ann = await openPhone(phones, service, '+33639980001');
  const ben = await openPhone(phones, service, '+33639980002');
  const elodie = await openPhone(phones, service, '+33639981001');

  const user = await listenToProgram(page);
  await page.getByLabel('Email address').fill(account.user.email);
  await page.getByRole('textbox', { name: 'Password' }).fill(account.password);
  await page.getByRole('button', { name: 'Continue' }).click();
  await page.getByRole('button', { name: 'Make a call', disabled: false }).waitFor();

  return { ...program, page, service, account, ann, ben, elodie, user };
}
