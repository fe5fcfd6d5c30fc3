import { listenToProgram } from './listenToProgram.ts';
import { openPhones } from './openPhones.ts';
import { startProgram } from './startProgram.ts';
import { stepsOn } from './steps.ts';

/** Starts the program with a user signed in, and around it the phones of Ann, Ben and Élodie. */
export async function startCalls() {
  const { page, service, ...program } = await startProgram();
  const [account] = service.state.accounts;
  if (!account) throw new Error('The service has no account');
  account.announcements = [];

  const phones = await openPhones(service);
  const user = await listenToProgram(page);
  await stepsOn(page).submitLogin(account.user.email, account.password);
  await page.getByRole('button', { name: 'Make a call', disabled: false }).waitFor();

  const userNumber = account.categories[0]?.virtualPhoneNumber.number ?? '';
  return { ...program, page, service, account, userNumber, ...phones, user };
}
