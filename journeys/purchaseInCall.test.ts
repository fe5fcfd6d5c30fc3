import { expect, test } from 'vitest';
import { expectAccessible } from './expectAccessible.ts';
import { hearsSomeone, listenToProgram } from './listenToProgram.ts';
import { openPhones } from './openPhones.ts';
import { expectCharges, payInProgram } from './payInProgram.ts';
import { signInAs } from './signInAs.ts';
import { startProgram } from './startProgram.ts';
import { stepsOn } from './steps.ts';

const program = await startProgram();
const { page, service } = program;
const { ann } = await openPhones(service);
const { button, press, seeWords } = stepsOn(page);
const { addCard, chooseCredits } = payInProgram(page);

// A login, a call, a new card and a payment in one journey take longer than most.
test('credits are bought with a new card in the middle of a call, which goes on', { timeout: 120_000 }, async () => {
  const account = await signInAs(program, 'private');
  const user = await listenToProgram(page);
  await button('Make a call').and(page.locator(':enabled')).waitFor();
  await ann.call(account.categories[0]?.virtualPhoneNumber.number ?? '');
  await press('Answer');
  await user.hears(ann.tone);
  const getLoadTime = () => page.evaluate(() => performance.timeOrigin);
  const loadedAt = await getLoadTime();

  await page.setViewportSize({ width: 960, height: 600 });
  await chooseCredits(25);
  await press('Summary');
  for (const text of ['Discount', '-€4.96 (17%)', '€24.99']) await seeWords(text);
  await expectAccessible(page);
  await press('Summary');
  // The call's card must leave the tray's button free.
  await button('Confirm purchase').click({ trial: true, position: { x: 10, y: 22 } });
  await addCard('0002');

  await seeWords('Purchased successfully!');
  await page.keyboard.press('Escape');
  await button('Balance: 37.4').waitFor();
  expectCharges(account, ['0002 credits-25 24.99']);
  expect(await getLoadTime()).toBe(loadedAt);
  await user.hears(ann.tone);
  await hearsSomeone(ann);
});
