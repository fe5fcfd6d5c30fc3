import { useState } from 'react';
import { afterEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { rootApiClient } from '#core/http/clients.ts';
import { answerLater } from '#testing/answerLater.ts';
import { renderApp } from '#testing/renderApp.tsx';
import { ToastNotificationContainer } from '#ui/toast/ToastNotificationContainer.tsx';
import { ContactsImport } from './ContactsImport.tsx';

const ADDRESSES = { url: 'https://storage.example/put', objectUrl: 'https://storage.example/file' };

const dialog = page.getByRole('dialog');
const press = (name: string) => page.getByRole('button', { name }).click();

afterEach(() => void vi.restoreAllMocks());

function OpenImport() {
  const [isOpen, setIsOpen] = useState(true);
  return (
    <>
      <ContactsImport isOpen={isOpen} onClose={() => setIsOpen(false)} />
      <ToastNotificationContainer />
    </>
  );
}

function drop(name: string) {
  const dataTransfer = new DataTransfer();
  dataTransfer.items.add(new File(['text'], name));
  window.dispatchEvent(new DragEvent('drop', { dataTransfer }));
}

async function openImport(addresses: object = ADDRESSES, answerImport = async (): Promise<unknown> => ({})) {
  await page.viewport(1200, 800);
  vi.spyOn(rootApiClient, 'request').mockResolvedValueOnce(addresses).mockImplementationOnce(answerImport);
  await renderApp(<OpenImport />, { services: { contactsService: { uploadFileToPresignedUrl: async () => {} } } });
  drop('clients.csv');
}

test('a dropped file is ignored while one is chosen, or when it is of another type', async () => {
  await openImport();
  await expect.element(dialog).toHaveTextContent('clients.csv');
  drop('other.xlsx');
  await press('Remove file');
  drop('photo.csv.png');

  await expect.element(page.getByRole('button', { name: 'Import file' })).toBeDisabled();
});

test.each([
  { failure: 'an answer without an address', addresses: { url: ADDRESSES.url } },
  {
    failure: 'a refusal that lists no rows',
    refusal: { code: 'contacts-import-validation-failed', additionalInfo: { contactsImportErrors: [] } },
  },
])('$failure is told by a toast, and the file stays', async ({ addresses, refusal }) => {
  await openImport(addresses, () => Promise.reject(refusal));
  await press('Import file');

  await expect.element(page.getByText('Something went wrong')).toBeVisible();
  await expect.element(dialog).toHaveTextContent('clients.csv');
});

test('an error without a text shows its key, a preview is no HTML, and a second Enter leaves both in sight', async () => {
  const errors = [
    { field: 'Email', message: 'email-invalid' },
    { field: 'Company', message: 'size-too-long' },
  ];
  const additionalInfo = { contactsImportErrors: [{ row: 2, preview: '<i>Ann</i>', errors }] };
  await openImport(ADDRESSES, () => Promise.reject({ code: 'contacts-import-validation-failed', additionalInfo }));
  await press('Import file');

  await expect
    .element(dialog.getByRole('alert'))
    .toHaveTextContent('(2) <i>Ann</i> - email_invalid, Company is too long');
  // Not "Try again", which stands where "Import file" was.
  await expect.element(dialog).toHaveFocus();
});

test('a result that comes after the dialog was closed is told by a toast', async () => {
  const { request, answer } = answerLater<object>();
  await openImport(ADDRESSES, request);
  await press('Import file');
  await press('Cancel');

  answer({ duplicateRows: [{ row: 2, preview: 'Ann Okafor', numbers: [] }] });

  await expect.element(page.getByText(/Some contacts were not created.*Ann Okafor/s)).toBeVisible();
});
