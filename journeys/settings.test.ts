import { expect, test } from 'vitest';
import { OTHER_DEVICES } from '#standin/service/demo/user.ts';
import { startProgram } from './startProgram.ts';
import { stepsOn } from './steps.ts';

const { page, load, service } = await startProgram();
const { state } = service;
const [account] = state.accounts;
if (!account) throw new Error('The service has no account');
account.announcements = [];
account.otherDevices = OTHER_DEVICES;

const emails: string[] = [];
state.sendEmail = ({ text }) => void emails.push(text);

const { press, submitLogin } = stepsOn(page);
const seeTitle = (name: string) => page.getByRole('heading', { name, exact: true }).waitFor();

test('who is signed in on too many devices disconnects some, and goes on', async () => {
  await submitLogin(account.user.email, account.password);

  const dialog = page.getByRole('dialog', { name: 'Before login...' });
  await dialog.waitFor();
  await page.keyboard.press('Escape');
  for (const name of ['Téléphone de Camille', 'Front desk']) {
    await dialog.getByRole('listitem').filter({ hasText: name }).getByRole('button').click();
  }
  await dialog.waitFor({ state: 'detached' });
  expect(account.otherDevices.filter(({ loggedIn }) => loggedIn)).toHaveLength(2);
});

test('the settings lead to the licences of all that the program ships', async () => {
  await load('/settings');
  await page.getByRole('link', { name: 'Open Source Licences' }).click();
  await page.getByText('Last updated:').waitFor();
  const licences = await page.getByRole('main').innerText();
  // Of the page, of the desktop host, and of what a package contains.
  for (const part of ['react-dom 19', 'flag-icons 7', 'electron-updater 6', 'RNNoise', 'Jean-Marc Valin']) {
    expect(licences).toContain(part);
  }
});

test('a private user changes the name and the address, and then deletes the account', async () => {
  account.user.b2bUser = false;
  await load('/settings');
  await page.getByLabel('First name').fill('Zoé');
  await press('Save changes');
  await page.getByText('Your name has been successfully changed').waitFor();
  await page.getByRole('button', { name: 'Zoé' }).waitFor();

  await page.getByLabel('New email address').fill('zoe@zelvo.example');
  await press('Change email');
  await page.keyboard.type(account.password);
  await page.keyboard.press('Enter');
  await seeTitle('Email verification');
  service.interruptions.cutNext('POST /mobile/auth/change-email');
  await page.keyboard.type(emails.at(-1)?.slice(-6) ?? 'none came');
  await page.keyboard.press('Enter');
  await page.getByText('Your email has been successfully changed!').waitFor();
  expect(account.user).toMatchObject({ firstName: 'Zoé', email: 'zoe@zelvo.example' });

  await press('Select a reason');
  await page.getByRole('option', { name: 'Too expensive' }).click();
  await press('Delete account');
  for (const box of await page.getByRole('checkbox').all()) await box.check();
  await press('Continue');
  await page.keyboard.type(account.password);
  await press('Delete my account');
  await seeTitle('Log in to Zelvo Zivoduzu');
  expect(state.accounts).not.toContain(account);
});
