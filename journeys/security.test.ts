import { expect, test } from 'vitest';
import { Refusal } from '#standin/service/requests.ts';
import { expectAccessible } from './expectAccessible.ts';
import { signInAs } from './signInAs.ts';
import { startProgram } from './startProgram.ts';
import { stepsOn } from './steps.ts';

const METHOD = 'POST /mobile/auth/mfa/method';

const program = await startProgram();
const { page, load, service } = program;
const account = await signInAs(program);

const dialog = page.getByRole('dialog');
const codeField = dialog.getByRole('textbox', { name: 'Enter 6-digit code' });
const backupField = dialog.getByLabel('Any current backup code');
const emailSwitch = page.getByRole('switch', { name: 'Email address' });
const { button, pressByKey, see, seeWords } = stepsOn(page);
const getSteps = () =>
  service.received.flatMap(({ name }) => /mfa\/method\/(create|send|delete)/.exec(name)?.[1] ?? []);
const isFocusIn = (selector: string) =>
  page.evaluate((selector) => Boolean(document.activeElement?.closest(selector)), selector);

async function enterCode(code: string) {
  while (await codeField.inputValue()) await codeField.press('Backspace');
  await codeField.pressSequentially(code);
}

test('the second factor is turned on with the e-mailed code, and the dialog stays until the backup codes show', async () => {
  await load('/settings/security');
  await pressByKey('Set up two-factor authentication');
  await enterCode('00000');
  expect(await button('Verify code').isDisabled()).toBe(true);
  await enterCode('000000');
  await pressByKey('Verify code');
  await see('The code is invalid');
  expect([getSteps(), await codeField.inputValue()]).toEqual([['create', 'send'], '000000']);

  await enterCode(account.secondFactor.code);
  const verification = service.interruptions.holdNext(`${METHOD}/verify`);
  await pressByKey('Verify code');
  await verification.arrived;
  await page.keyboard.press('Escape');
  verification.release();
  await see('Save backup codes');
  await see('Two-factor authentication activated successfully.');
  expect(await dialog.getByRole('listitem').count()).toBe(10);
  await pressByKey('Close');
  await see('2FA is ON');
  await expect.poll(() => isFocusIn('main section')).toBe(true);
  await expectAccessible(page, 'main');
});

test('new backup codes are made for a current one, and the old ones are void', async () => {
  const [first = '', second = ''] = account.secondFactor.recoveryCodes;
  const password = dialog.locator('input[type=password]');
  await pressByKey('Regenerate codes');
  await password.fill('wrong');
  await pressByKey('Generate new backup codes');
  await see('Password is invalid');
  await backupField.fill(first.toUpperCase());
  expect(await password.inputValue()).toBe('');
  await pressByKey('Generate new backup codes');
  await pressByKey('Close');

  await pressByKey('Regenerate codes');
  await backupField.fill(second);
  await pressByKey('Generate new backup codes');
  await see('The code is invalid');
  await pressByKey('Cancel');
});

test('turning it off sends one code and one deletion, also over a reopening; a new set-up then starts afresh', async () => {
  service.received.length = 0;
  await emailSwitch.press('Space');
  await codeField.waitFor();
  await pressByKey('Cancel');
  expect(await emailSwitch.isChecked()).toBe(true);
  await emailSwitch.press('Space');
  await enterCode(account.secondFactor.code);
  const deletion = service.interruptions.holdNext(`${METHOD}/delete`);
  await pressByKey('Disable method');
  await deletion.arrived;
  await pressByKey('Cancel');
  await emailSwitch.press('Space');
  await enterCode('000000');
  await codeField.press('Enter');
  deletion.release();
  await see('Two-factor authentication is disabled.');
  expect(getSteps()).toEqual(['send', 'delete']);

  service.interruptions.failNext(`${METHOD}/send`, new Refusal(500));
  await pressByKey('Set up two-factor authentication');
  await pressByKey('Resend code');
  await expect.poll(getSteps).toEqual(['send', 'delete', 'create', 'send', 'send']);
  await pressByKey('Cancel');
});

test('a lost answer ends the dialog that turned the second factor off or on, and the page shows which', async () => {
  account.secondFactor.methods = ['EMAIL'];
  await load('/settings/security');
  await emailSwitch.press('Space');
  await codeField.waitFor();
  await enterCode(account.secondFactor.code);
  service.interruptions.cutNext(`${METHOD}/delete`);
  await pressByKey('Disable method');
  await button('Set up two-factor authentication').waitFor();
  await expect.poll(() => dialog.count()).toBe(0);

  await pressByKey('Set up two-factor authentication');
  await seeWords('Resend in');
  await enterCode(account.secondFactor.code);
  service.interruptions.cutNext(`${METHOD}/verify`);
  await pressByKey('Verify code');
  await see('2FA is ON');
  await expect.poll(() => dialog.count()).toBe(0);
  account.secondFactor.methods = [];
});

test('a wrong password is told under its field and keeps all three; the right one changes it', async () => {
  const fields = ['Current password', 'New password', 'Repeat new password'].map((name) =>
    page.getByRole('textbox', { name, exact: true }),
  );
  const readFields = () => Promise.all(fields.map((field) => field.inputValue()));
  for (const field of fields.slice(1)) await field.fill('Nouveau-5678');
  expect(await button('Set new password').isDisabled()).toBe(true);
  await fields[0]?.fill('wrong');
  await pressByKey('Set new password');
  await see('Password is invalid');
  expect(await readFields()).toEqual(['wrong', 'Nouveau-5678', 'Nouveau-5678']);

  await fields[0]?.fill(account.password);
  await pressByKey('Set new password');
  await see('Password has successfully been changed');
  expect([account.password, await readFields()]).toEqual(['Nouveau-5678', ['', '', '']]);
});

test('the address of the devices opens at their list, which a user without Premium has not', async () => {
  await load('/calls');
  await load('/settings/security#multi-device-management');
  const phone = page.getByText('Téléphone de Camille');
  await expect.poll(() => phone.evaluate((row) => row.getBoundingClientRect().top < innerHeight)).toBe(true);

  await signInAs(program, 'starter');
  await load('/settings/security');
  await see('Set up 2FA');
  expect(await page.getByText('Multi-device management').count()).toBe(0);
});

test('numbers and contacts are unblocked, and the last page gives way to the one before', async () => {
  await signInAs(program);
  await load('/settings/blocked-numbers');
  const numbers = page.locator('[data-hash-id="#blocked-numbers"]');
  await see('1-5 of 7');
  await expectAccessible(page, 'main');
  await numbers.getByRole('button', { name: 'Next page' }).press('Enter');
  await see('6-7 of 7');
  await pressByKey('Unblock +44 20 7946 0777');
  await see('Unblocked successfully');
  await pressByKey('Unblock +32 2 808 00 99');
  await see('1-5 of 5');
  await expect.poll(() => isFocusIn('[data-hash-id="#blocked-numbers"]')).toBe(true);
  expect(account.blockedNumbers).toHaveLength(5);

  service.interruptions.failNext(
    'POST /mobile/block-simple-contact',
    new Refusal(209, { code: 'refused', description: 'Not now' }),
  );
  await pressByKey('Unblock Jasper Nethercliffe');
  await see('Not now');
  await pressByKey('Unblock Jasper Nethercliffe');
  await see('Contact deleted from block list');
  await see('1-1 of 1');

  await signInAs(program, 'new');
  await load('/settings/blocked-numbers');
  await see('No blocked contacts');
  await see('No blocked numbers');
});
