import { expect, test } from 'vitest';
import { testIds } from '#core/testIds.ts';
import { Refusal } from '#standin/service/requests.ts';
import { expectAccessible } from './expectAccessible.ts';
import { openPhones } from './openPhones.ts';
import { signInAs } from './signInAs.ts';
import { startProgram } from './startProgram.ts';
import { requestsTo, stepsOn } from './steps.ts';

const CALLS_REQUEST = 'GET /mobile/v2/retrieve-all-call-logs';

const program = await startProgram();
const { page, load, service } = program;
const { ann } = await openPhones(service);
const account = await signInAs(program);

const main = page.getByRole('main');
const dialog = page.getByRole('dialog');
const rows = main.getByRole('list', { name: 'Calls' }).getByRole('button');
const searchBox = main.getByRole('textbox', { name: 'Search' });
const { button, press, see } = stepsOn(page);
const { sent } = requestsTo(service);
const choose = (name: string) => page.getByRole('menuitem', { name }).click();

async function selectCall(searchText: string) {
  await searchBox.fill(searchText);
  await rows.first().filter({ hasText: searchText }).locator('mark').first().waitFor();
  await rows.first().click();
}

test('the history loads page by page, can be searched, and starts afresh at each visit', async () => {
  await rows.first().filter({ hasText: 'Élodie Vauquelard' }).filter({ hasText: 'Mobile' }).waitFor();
  const scroller = main.getByTestId('virtuoso-scroller');
  const scrollToLastCall = async () => {
    await scroller.evaluate((list) => list.scrollTo(0, list.scrollHeight));
    return main.locator(`[aria-posinset="${account.callLogs.length}"]`).count();
  };
  await expect.poll(scrollToLastCall).toBe(1);
  await rows.last().click();
  await see('Details');

  await searchBox.fill('zzz');
  await see('No results for “zzz”');
  await page
    .getByRole('status')
    .filter({ hasText: /^No results$/ })
    .waitFor({ state: 'attached' });
  await see('See your call details here');
  expect(sent(CALLS_REQUEST)).toEqual([{}, { offset: account.callLogs[49]?.id }, { offset: account.callLogs[99]?.id }]);

  await selectCall('Vauquelard');
  await page.getByRole('link', { name: 'Contacts' }).click();
  await page.getByRole('heading', { level: 1, name: 'Contacts' }).waitFor();
  await page.getByRole('link', { name: 'Calls' }).click();
  await see('See your call details here');
  expect(await searchBox.inputValue()).toBe('');
});

test('a missed caller becomes a contact, and three presses call them back once', async () => {
  await ann.call(account.categories[0]?.virtualPhoneNumber.number ?? '');
  await page.getByRole('button', { name: 'Answer' }).waitFor();
  await ann.hangUp();
  await rows.first().filter({ hasText: '+33 6 39 98 00 01' }).click();

  await press('More actions', main);
  await choose('Add to contacts');
  const form = page.getByRole('dialog');
  await form.getByLabel('First name').fill('Ann');
  await form.getByTestId(testIds.modalAddEditContactButtonConfirm).click();
  await see('Contact added');
  await rows.first().filter({ hasText: 'Ann' }).waitFor();

  await form.waitFor({ state: 'detached' });
  await button('Call', main).click({ clickCount: 3 });
  await ann.says('Called by +33 7 57 59 00 01');
  await ann.answer();
  await page.getByText('CRM', { exact: true }).waitFor();
  await page.getByText('Info', { exact: true }).waitFor();
  await ann.hangUp();
  await expect.poll(() => account.callLogs[0]).toMatchObject({ incoming: false });
  expect(service.received.filter(({ name }) => name.includes('prepare'))).toHaveLength(1);
  await load();
});

test('a spam call cannot be called back, and can be deleted', async () => {
  await selectCall('+33 1 89 99 77 01');
  await rows.first().filter({ hasText: 'Call not delivered' }).getByRole('img', { name: 'spam' }).waitFor();
  await main.getByText('This call was identified as potential spam').waitFor();
  expect(await button('Call', main).count()).toBe(0);
  await press('More actions', main);
  expect(await page.getByRole('menuitem').allInnerTexts()).toEqual(['Unblock number', 'Delete call']);
  await expectAccessible(page, 'main');

  await choose('Delete call');
  await press('Delete', dialog);
  await see('Your call history has been successfully deleted');
  await see('See your call details here');
  expect(account.callLogs.map(({ id }) => id)).not.toContain('call-log-7');
});

test('a recording plays, and a saved note and tag are there after a reload', async () => {
  await selectCall('Mirepoulx');
  await see('3min 48sec');
  await press('Play', main);
  await page.waitForFunction(() => (document.querySelector<HTMLAudioElement>('main audio')?.currentTime ?? 0) > 0);

  await press('+ Add call notes', main);
  await page.keyboard.insertText('x'.repeat(5001));
  expect(await button('Save', main).isDisabled()).toBe(true);
  await main.locator('textarea:focus').fill('Wants the oak one');
  await press('Save', main);
  await see('The call note saved successfully.');
  await press('Edit call tags', main);
  await press('Devis', dialog);
  await press('Save', dialog);
  await see('Call tags were saved successfully');

  await load();
  await selectCall('Mirepoulx');
  for (const text of ['Wants the oak one', 'Delivery', 'Devis']) await see(text);
  await expectAccessible(page, 'main');
});

test('a campaign call has two tabs and no notes of its own, and leaves the focus in the list', async () => {
  await selectCall('Hugo Tavolard');
  await see('Menuiserie Tavolard');
  expect(await main.getByRole('tab').allInnerTexts()).toEqual(['Call Information', 'Timeline']);
  expect(await main.getByRole('heading', { name: 'Notes', exact: true }).count()).toBe(0);
  expect(await rows.and(page.locator(':focus')).count()).toBe(1);
  await expectAccessible(page, 'main');

  await main.getByRole('tab', { name: 'Timeline' }).click();
  await see('Duration: 2m 5s');
  await press('Read more', main);
  await button('Show less', main).waitFor();
  await expectAccessible(page, 'main');
});

test('when the first page is refused, "Retry" brings the list', async () => {
  service.interruptions.failNext(CALLS_REQUEST, new Refusal(500));
  await load();
  await see('Something went wrong while loading the data. Please try again.');
  await press('Retry', main);
  await rows.first().waitFor();
});

test('a private user sees neither the player nor tags', async () => {
  await signInAs(program, 'private', {
    prepare: ({ kyc }) => Object.assign(kyc, { kycRequired: false, countriesToValidate: [] }),
  });
  await selectCall('Mirepoulx');
  await see('3min 48sec');
  expect(await main.getByRole('heading', { level: 3 }).allInnerTexts()).toEqual(['Details', 'Notes']);
  expect(await main.locator('audio').count()).toBe(0);
});
