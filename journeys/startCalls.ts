import { listenToProgram } from './listenToProgram.ts';
import { openPhones } from './openPhones.ts';
import { startProgram } from './startProgram.ts';

/** Starts the program with a user signed in, and around it the phones of Ann, Ben and Élodie. */
export async function startCalls() {
  const { page, service, ...program } = await startProgram();
  const [account] = service.state.accounts;
  if (!account) throw new Error('The service has no account');
  account.announcements = [];

  const phones = await openPhones(service);
  const user = await listenToProgram(page);
  await page.getByLabel('Email address').fill(account.user.email);
  await page.getByRole('textbox', { name: 'Password' }).fill(account.password);
  await page.getByRole('button', { name: 'Continue' }).click();
  await page.getByRole('button', { name: 'Make a call', disabled: false }).waitFor();

  return { ...program, page, service, account, ...phones, user };
}
