import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { addCategory, removeCategoryFromStore } from '#core/categories/state.ts';
import { loadAllContacts } from '#core/contacts/loadContacts.ts';
import { addSimpleContact, deleteSimpleContacts, updateSimpleContact } from '#core/contacts/state.ts';
import type { SimpleContact } from '#core/contacts/types.ts';
import type { ServiceRegistry } from '#core/store/serviceRegistry.ts';
import { testIds } from '#core/testIds.ts';
import { answerLater } from '#testing/answerLater.ts';
import { createCaller, office } from '#testing/caller.ts';
import { renderApp } from '#testing/renderApp.tsx';
import { ToastNotificationContainer } from '#ui/toast/ToastNotificationContainer.tsx';
import ContactsPage from './ContactsPage.tsx';

const CONTACTS: SimpleContact[] = [
  { id: 'bruno', firstName: 'Bruno', favorite: true, phones: [{ number: '3179', type: 'WORK' }, { number: '' }] },
  { id: 'ann', firstName: 'Ann', notes: 'Prefers mornings' },
];
const REFUSAL = { code: 'internal.error', description: 'Try again later' };

const shownName = page.getByTestId(testIds.contactsContactInfoName);
const invitation = page.getByText('View contact details');
const editor = page.getByRole('textbox', { name: 'Notes' });
const press = (name: string) => page.getByRole('button', { name, exact: true }).click();

async function openPage(path: string, contactsService: Partial<ServiceRegistry['contactsService']> = {}) {
  await page.viewport(1200, 800);
  const { store } = await renderApp(
    <div style={{ display: 'flex', flexDirection: 'column', height: 700 }}>
      <ContactsPage />
      <ToastNotificationContainer />
    </div>,
    {
      path,
      state: createCaller().state,
      services: { contactsService: { fetchAllContacts: async () => CONTACTS, ...contactsService } },
    },
  );
  await store.dispatch(loadAllContacts()).catch(() => {});
  return store;
}

test('a contact who is filtered out is no longer selected, also when the filter is lifted', async () => {
  await openPage('/contacts');
  await page.getByRole('button', { name: 'Ann' }).click();
  await expect.element(shownName).toHaveTextContent('Ann');

  await page.getByText('Favourites').click();
  await page.getByText('All contacts').click();
  await expect.element(invitation).toBeVisible();

  await page.getByPlaceholder('Search').fill('zzz');
  await expect.element(page.getByText('No results for “zzz”')).toBeVisible();
});

test('typed notes and an open form outlast changes that take their contact off the list', async () => {
  const store = await openPage('/contacts');
  await page.getByText('Favourites').click();
  await page.getByPlaceholder('Search').fill('bru');
  await expect.poll(() => store.getState().contacts.searchString).toBe('bru');
  await page.getByRole('button', { name: 'Bruno' }).click();
  await press('+ Add contact notes');
  await editor.fill('Met in Lyon');

  store.dispatch(updateSimpleContact({ id: 'bruno', firstName: 'Nobru', favorite: false }));
  await expect.element(page.getByText('No results for “bru”')).toBeVisible();
  await expect.element(editor).toHaveValue('Met in Lyon');

  store.dispatch(deleteSimpleContacts(['bruno']));
  await expect.element(invitation).toBeVisible();
  expect(store.getState().contacts.activeId).toBe('');
});

test('the address selects a contact, whose numbers show as stored unless they are empty', async () => {
  await openPage('/contacts?id=bruno');

  await expect.element(shownName).toHaveTextContent('Bruno');
  await expect.element(page.getByTestId(testIds.contactsDetailPhoneItem)).toHaveTextContent('3179Work');
});

test('a failed load can be tried again', async () => {
  await openPage('/contacts', { fetchAllContacts: vi.fn().mockRejectedValueOnce(REFUSAL).mockResolvedValue(CONTACTS) });

  await press('Retry');

  await expect.element(page.getByRole('button', { name: 'Bruno' })).toBeVisible();
});

test('typed notes outlast a reload of the contacts, a push and a refusal', async () => {
  const saveContact = vi.fn().mockRejectedValueOnce(REFUSAL).mockResolvedValue({ id: 'ann' });
  const store = await openPage('/contacts?id=ann', { saveContact });
  await press('Prefers mornings');
  await expect.element(page.getByRole('button', { name: 'Save' })).toBeDisabled();
  await editor.fill('Prefers evenings');

  await store.dispatch(loadAllContacts());
  store.dispatch(addSimpleContact({ id: 'ann', firstName: 'Ann', notes: 'From another device' }));
  await press('Save');
  await expect.element(page.getByText('Try again later')).toBeVisible();
  await expect.element(editor).toHaveValue('Prefers evenings');

  await press('Save');
  await expect.element(page.getByRole('button', { name: 'Prefers evenings' })).toHaveFocus();
  expect(saveContact.mock.lastCall?.[0]).toMatchObject({ id: 'ann', notes: 'Prefers evenings' });
});

test('notes that are refused after the user has gone on wait in the editor of their contact', async () => {
  const { request, refuse } = answerLater<{ id: string }>();
  await openPage('/contacts?id=ann', { saveContact: request });
  await press('Prefers mornings');
  await editor.fill('Prefers evenings');
  await press('Save');
  await page.getByRole('button', { name: 'Bruno' }).click();
  await expect.element(shownName).toHaveTextContent('Bruno');

  refuse(REFUSAL);
  await expect.element(page.getByText('Try again later')).toBeVisible();
  await page.getByRole('button', { name: 'Ann' }).click();
  await expect.element(editor).toHaveValue('Prefers evenings');

  await press('Cancel');
  await expect.element(page.getByRole('button', { name: 'Prefers mornings' })).toBeVisible();
});

test('a new contact is selected, unless its form was left before the answer', async () => {
  const { request, answer } = answerLater<{ id: string }>();
  const saveContact = vi.fn().mockImplementationOnce(request).mockResolvedValue({ id: 'second' });
  await openPage('/contacts?id=bruno', { saveContact });
  const addContact = async (firstName: string) => {
    await page.getByTestId(testIds.contactsNewContactButton).click();
    await page.getByTestId(testIds.contactsNewContactButtonAddManually).click();
    await page.getByTestId(testIds.modalAddEditContactInputNameFirst).fill(firstName);
    await page.getByTestId(testIds.modalAddEditContactInputPhone).fill('06 12 34 56 78');
    await page.getByTestId(testIds.modalAddEditContactButtonConfirm).click();
  };
  await addContact('First');
  await press('Cancel');
  await press('+ Add contact notes');
  await editor.fill('Met in Lyon');

  answer({ id: 'first' });
  await expect.element(page.getByRole('button', { name: 'First' })).toBeVisible();
  await expect.element(editor).toHaveValue('Met in Lyon');

  await addContact('Second');
  await expect.element(shownName).toHaveTextContent('Second');
});

test('a contact cannot be edited without a number, and no form opens by itself with the next number', async () => {
  const store = await openPage('/contacts?id=ann');
  const editButton = page.getByRole('button', { name: 'Edit contact' });
  const form = page.getByRole('dialog', { name: 'Edit contact' });
  await editButton.click();
  await expect.element(form).toBeVisible();

  store.dispatch(removeCategoryFromStore(office.id));
  await expect.element(form).not.toBeInTheDocument();
  await expect.element(editButton).toBeDisabled();

  store.dispatch(addCategory(office));
  await expect.element(editButton).toBeEnabled();
  await expect.element(form).not.toBeInTheDocument();
});

test('a deleted contact is named once, even when the push came before the answer', async () => {
  const { request, answer } = answerLater<unknown>();
  const store = await openPage('/contacts?id=ann', { deleteContact: request });
  await page.getByTestId(testIds.infoTopBarActionsButtonMore).click();
  await page.getByTestId(testIds.infoTopBarActionsDropdownButtonDeleteContact).click();
  await press('Delete');

  store.dispatch(deleteSimpleContacts(['ann']));
  await expect.element(invitation).toBeVisible();
  answer({});

  await expect.element(page.getByText('Your contact “Ann” has been deleted')).toBeVisible();
  await expect.poll(() => store.getState().contacts.activeId).toBe('');
});
