import { expect, test } from 'vitest';
import { testIds } from '#core/testIds.ts';
import { Refusal } from '#standin/service/requests.ts';
import { signInAs } from './signInAs.ts';
import { startCalls } from './startCalls.ts';
import { requestsTo, stepsOn } from './steps.ts';

const program = await startCalls();
const { page, service, ann } = program;

const SAVE = 'POST /mobile/save-simple-contact';
const SEARCH = 'POST /mobile/integrations/contacts/basic-search';
const PIXEL = Buffer.from('R0lGODlhAQABAIAAAP8AAP///yH5BAAAAAAALAAAAAABAAEAAAICRAEAOw==', 'base64');

const main = page.getByRole('main');
const dialog = page.getByRole('dialog');
const list = main.getByRole('list', { name: 'Contacts' });
const rows = (name: string) => list.getByRole('button', { name });
const { button, pressTopmost, seeToast } = stepsOn(page);
const { sent } = requestsTo(service);
const search = (text: string) => main.getByPlaceholder('Search').fill(text);
const openContacts = (user = 'demo') => signInAs(program, user, { path: '/contacts' });

async function chooseFromAddMenu(option: string) {
  await pressTopmost('Add contact');
  await page.getByRole('menu').getByText(option).click();
}

test('a refused contact keeps its fields and its photo, and the second try makes one contact, who can be called', async () => {
  const account = await openContacts();
  await chooseFromAddMenu('Add manually');
  await pressTopmost('Add contact');
  await dialog.getByText('First or last name field is mandatory').waitFor();
  await dialog.getByText('Phone number field is mandatory').waitFor();
  expect(sent(SAVE)).toEqual([]);

  await dialog.getByLabel('First name').fill('Wilhelmina');
  await dialog.getByTestId(testIds.modalAddEditContactInputPhone).fill('06 39 98 00 01');
  await dialog.getByRole('textbox', { name: 'Notes' }).fill('Met at the fair');
  await dialog.locator('input[type="file"]').setInputFiles({ name: 'me.gif', mimeType: 'image/gif', buffer: PIXEL });
  service.interruptions.failNext(SAVE, new Refusal(500));
  await pressTopmost('Add contact');
  await seeToast('Something went wrong');
  await button('Add contact', dialog).press('Enter');
  await seeToast('Contact added');

  expect(account.contacts.filter(({ firstName }) => firstName === 'Wilhelmina')).toMatchObject([
    { notes: 'Met at the fair', imageUrl: expect.stringContaining('/files/') },
  ]);
  // Her row is far down the list, where nothing is rendered before the list has scrolled there.
  await rows('Wilhelmina').and(page.locator('[aria-current="true"]')).waitFor();

  await main.getByRole('button', { name: /^Call \+/ }).click();
  await ann.answer();
  await pressTopmost('CRM');
  await page.getByRole('button', { name: 'Details from Clientelo' }).last().waitFor();
  await ann.hangUp();
});

test('somebody found in a CRM is added from their card, unless they are a contact already', async () => {
  await openContacts();
  await search('bel');
  await list.getByText('Refine your search query').first().waitFor();
  expect(sent(SEARCH)).toEqual([]);

  await search('bellega');
  await rows('Corentin Bellegarrigue').first().click();
  await main.getByText('This person is not saved to your contacts').waitFor();
  await main.getByText(/^0[56]\/03\/25, \d\d:\d\d$/).waitFor();
  await pressTopmost('Add to contacts');
  await pressTopmost('Add contact');
  await seeToast('Contact added');
  expect(await page.getByTestId(testIds.contactsContactInfoName).innerText()).toBe('Corentin Bellegarrigue');
  await expect.poll(() => rows('Corentin Bellegarrigue').count()).toBe(3);

  await search('thornebrook');
  await rows('Marcus Thornebrook').nth(1).click();
  await main.getByText('The contact already exists in your local contacts').waitFor();
  await main.getByText('Maison Tuilefort').waitFor();
  expect(await main.getByRole('button', { name: 'Add to contacts' }).count()).toBe(0);

  await rows('Marcus Thornebrook').first().click();
  await page.getByTestId(testIds.infoTopBarActionsButtonMore).click();
  await main.getByText('Export to CRM').click();
  await pressTopmost('Export');
  await dialog.getByText('Exported').waitFor();
});

test('the CRM overwrites the company of a contact, and the service still has all the rest', async () => {
  const { contacts } = await openContacts();
  const findElodie = () => contacts.find(({ lastName }) => lastName === 'Vauquelard');
  const { categoryId, jobTitle, notes, favorite, imageUrl } = findElodie() ?? {};
  await search('vauquelard');
  await list.getByText('CLIENTELO Contacts').waitFor();
  await rows('Élodie Vauquelard').first().click();

  await pressTopmost('Details from Clientelo');
  await pressTopmost('Update the contact from the CRM');
  await pressTopmost('Save changes');
  await seeToast('Contact successfully saved');

  expect(findElodie()).toMatchObject({ emails: [{ email: 'crm-1@mail.example' }], categoryId, jobTitle, imageUrl });
  expect(findElodie()).toMatchObject({ notes: notes ?? '', favorite: favorite ?? false });
});

/** Presses the button of a template, and gives the bytes that the page hands to the browser's download. */
async function downloadTemplate(type: 'CSV' | 'XLSX') {
  const download = page.waitForEvent('download');
  await pressTopmost(`${type} template`);
  expect((await download).suggestedFilename()).toBe(`template.${type.toLowerCase()}`);
  return Buffer.concat(await (await (await download).createReadStream()).toArray());
}

async function importByDrop(name: string, content: Buffer | string) {
  await page.evaluate(
    ({ name, bytes }) => {
      const dataTransfer = new DataTransfer();
      dataTransfer.items.add(new File([new Uint8Array(bytes)], name, { type: 'text/csv' }));
      document.body.dispatchEvent(new DragEvent('drop', { dataTransfer, bubbles: true, cancelable: true }));
    },
    { name, bytes: [...Buffer.from(content)] },
  );
  await pressTopmost('Import file');
}

test('a filled template becomes contacts, and the same rows again are duplicates', async () => {
  await openContacts('new');
  await chooseFromAddMenu('Import from file');
  const csv = `${await downloadTemplate('CSV')}\nAmédée,Roux,06 39 98 19 82,,\n,Okafor,+44 20 7946 0983,,`;
  const xlsx = await downloadTemplate('XLSX');

  // Spreadsheet programs on Windows save it without a byte order mark, in the system's encoding.
  await importByDrop('contacts.CSV', Buffer.from(csv.replace('\uFEFF', ''), 'latin1'));
  await dialog.getByText('Success! You can now see contacts').waitFor();
  await expect
    .poll(() => page.getByTestId(testIds.contactsContactListDisplayName).allInnerTexts())
    .toEqual(['Amédée Roux', 'Léonie Marchandeau', 'Okafor']);

  await importByDrop('contacts.CSV', csv);
  await dialog.getByText('(3) Amédée Roux - +33639981982').waitFor();
  expect(await dialog.getByRole('listitem').count()).toBe(3);

  await pressTopmost('Import another file');
  await importByDrop('contacts.xlsx', xlsx);
  await dialog.getByText('(2) Léonie Marchandeau - +33639981981').waitFor();
  await pressTopmost('Import another file');
});

const HEADERS = 'First name,Last name,Phone number,Email,Company\n';

test.each([
  ['Given,Last name,Mobile,Email,Company\nAnn,,0639981984', 'Invalid column header(s): 1, 3'],
  [HEADERS, 'The file is empty.'],
  ['PK\x03\x04 and nothing more', 'The file format is not valid.'],
  [`${HEADERS},,12,,${'x'.repeat(51)}`, '(2) 12 - Company is too long, first or last name is required, invalid phone'],
])('a faulty file is refused with its reason: %#', async (content, reason) => {
  await importByDrop('faulty.csv', content);
  await dialog.getByText(reason).waitFor();
  await pressTopmost('Try again');
});
