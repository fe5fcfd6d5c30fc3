import { expect, test } from 'vitest';
import { listenToProgram } from './listenToProgram.ts';
import { openPhones } from './openPhones.ts';
import { expectCharges, payInProgram } from './payInProgram.ts';
import { signInAs } from './signInAs.ts';
import { startProgram } from './startProgram.ts';

const program = await startProgram();
const { page, service } = program;
const { ann } = await openPhones(service);
const { button, press, sees, addCard, chooseCredits } = payInProgram(page);

test('credits are bought with a new card in the middle of a call, which goes on', async () => {
  const account = await signInAs(program, 'private');
  const user = await listenToProgram(page);
  await button('Make a call').and(page.locator(':enabled')).waitFor();
  await ann.call(account.categories[0]?.virtualPhoneNumber.number ?? '');
  await press('Answer');
  await user.hears(ann.tone);
  const getLoadTime = () => page.evaluate(() => performance.timeOrigin);
  const loadedAt = await getLoadTime();

  await chooseCredits(25);
  for (const text of ['Discount', '-€4.96 (17%)', '€24.99']) await sees(text);
  await addCard('0002');

  await sees('Purchased successfully!');
  await page.keyboard.press('Escape');
  await page.getByRole('button', { name: /balance.*37\.4/i }).waitFor();
  expectCharges(account, ['0002 credits-25 24.99']);
  expect(await getLoadTime()).toBe(loadedAt);
  await user.hears(ann.tone);
  await ann.page.getByLabel('Heard sound').filter({ hasText: 'Hz' }).waitFor();
});
