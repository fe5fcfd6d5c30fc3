import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { addSimpleContact, contactsReducer, updateSimpleContact } from '#core/contacts/state.ts';
import type { SimpleContact } from '#core/contacts/types.ts';
import type { Language } from '#core/intl.ts';
import { testIds } from '#core/testIds.ts';
import { ownNumber } from '#testing/conversations.ts';
import { renderApp } from '#testing/renderApp.tsx';
import { ModalsAddEditContact } from './ModalsAddEditContact.tsx';

const firstName = page.getByTestId(testIds.modalAddEditContactInputNameFirst);
const lastName = page.getByTestId(testIds.modalAddEditContactInputNameLast);
const phones = page.getByTestId(testIds.modalAddEditContactInputPhone);
const email = page.getByTestId(testIds.modalAddEditContactInputEmail);
const confirm = page.getByTestId(testIds.modalAddEditContactButtonConfirm);
const getErrors = () =>
  page
    .getByRole('alert')
    .elements()
    .map(({ textContent }) => textContent);

async function openForm(contact?: SimpleContact, language?: Language) {
  await page.viewport(1000, 900);
  const saveContact = vi.fn().mockResolvedValue({ id: contact?.id ?? 'new' });
  const onClose = vi.fn();
  const { store } = await renderApp(<ModalsAddEditContact isOpen onClose={onClose} formDataDefault={contact} />, {
    language,
    state: {
      categories: { data: { [ownNumber.id]: ownNumber } },
      contacts: contact?.id ? contactsReducer(undefined, addSimpleContact(contact)) : {},
    },
    services: { contactsService: { saveContact } },
  });
  return { store, saveContact, onClose };
}

test('an empty form names what is missing, and either name will do', async () => {
  const { saveContact, onClose } = await openForm();

  await confirm.click();
  await expect.poll(getErrors).toEqual(['First or last name field is mandatory', 'Phone number field is mandatory']);
  await expect.element(confirm).toBeDisabled();
  await expect.element(firstName).toHaveFocus();
  await expect.element(lastName).toHaveAccessibleDescription('First or last name field is mandatory');

  await firstName.fill('x'.repeat(51));
  await phones.fill('06 12');
  await expect.element(phones).toBeValid();
  expect(getErrors()).toEqual(['50 characters limit']);
  await userEvent.tab();
  await expect.poll(getErrors).toEqual(['50 characters limit', 'Invalid phone number']);
  await expect.element(phones).toHaveAccessibleDescription('Invalid phone number');

  // A click on the disabled button also leaves the field.
  await phones.fill('06 12 34 56 78');
  await phones.fill('06 12');
  await confirm.click({ force: true });
  await expect.poll(getErrors).toEqual(['50 characters limit', 'Invalid phone number']);

  await firstName.clear();
  await lastName.fill('Okafor');
  await phones.fill('06 12 34 56 78');
  await email.fill('kafor@oak.example ');
  await userEvent.keyboard('{Home} o');
  await confirm.click();

  await expect.poll(() => onClose).toHaveBeenCalledOnce();
  expect(saveContact).toHaveBeenCalledExactlyOnceWith(
    expect.objectContaining({
      lastName: 'Okafor',
      categoryId: ownNumber.id,
      phones: [{ number: '+33612345678', normalNumber: '33612345678', type: 'Mobile' }],
      emails: [{ email: 'okafor@oak.example', type: 'Home' }],
    }),
  );
});

test('an error stays with its number when a row above it is removed, and goes with its own row', async () => {
  await openForm({ firstName: 'Ann', phones: [{ number: '+33612345678' }] });
  const addRow = page.getByRole('button', { name: 'Add another phone number' });
  const removeRow = page.getByRole('button', { name: 'Remove phone number' });
  await addRow.click();
  await expect.element(phones.nth(1)).toHaveFocus();
  await phones.nth(1).fill('0612');
  await addRow.click();
  await expect.poll(getErrors).toEqual(['Invalid phone number']);
  await phones.nth(2).fill('0698765432');

  await removeRow.first().click();
  await expect.element(phones.first()).toHaveValue('0612');
  expect(getErrors()).toEqual(['Invalid phone number']);

  await removeRow.first().click();
  await expect.element(phones).toHaveValue('0698765432');
  await expect.element(removeRow).not.toBeInTheDocument();
  await expect.element(confirm).toBeEnabled();
});

test('a change keeps all other fields, shown in the form or not, as another device has changed them meanwhile', async () => {
  const phone = { number: '+33612345678', type: 'Home' };
  const ann = { id: 'ann', categoryId: 'deleted number', firstName: 'Ann', notes: 'Old', phones: [phone] };
  const { store, saveContact } = await openForm(ann, 'FR');

  await page.getByTestId(testIds.modalAddEditContactInputPhoneCategoryButton).click();
  await page.getByRole('option', { name: 'Travail' }).click();
  const emails = [{ email: 'ann@example.com', type: 'Home' }];
  store.dispatch(updateSimpleContact({ ...ann, phones: [], jobTitle: 'Buyer', notes: 'New', emails, favorite: true }));
  await confirm.click();

  await expect
    .poll(() => saveContact.mock.lastCall?.[0])
    .toMatchObject({
      id: 'ann',
      categoryId: ownNumber.id,
      jobTitle: 'Buyer',
      notes: 'New',
      emails,
      favorite: true,
      phones: [{ type: 'Travail' }],
    });
});

test.each(['06 12 34 56 78', '+33 6 12 34 56 78'])(
  'a number that another device adds stays, although the form writes the stored %s anew',
  async (stored) => {
    const ann = { id: 'ann', firstName: 'Ann', phones: [{ number: stored, type: 'Home' }] };
    const { store, saveContact } = await openForm(ann);

    await lastName.fill('Okafor');
    store.dispatch(updateSimpleContact({ ...ann, phones: [...ann.phones, { number: '+33698765432', type: 'Work' }] }));
    await confirm.click();

    const numbers = [{ normalNumber: '33612345678' }, { normalNumber: '33698765432' }];
    await expect.poll(() => saveContact.mock.lastCall?.[0]).toMatchObject({ lastName: 'Okafor', phones: numbers });
  },
);

test('notes that are too long cannot be saved', async () => {
  await openForm({ notes: 'x'.repeat(2049) });
  await expect.element(confirm).toBeDisabled();

  await page.getByRole('textbox', { name: 'Notes' }).fill('x'.repeat(2048));
  await expect.element(confirm).toBeEnabled();
});
