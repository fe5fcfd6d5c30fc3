/*
 * Wraps the requests about contacts and checks the answers that are used. Loading all contacts
 * takes the first page alone to learn the total, then the others in parallel, and starts over if
 * the total changed meanwhile. A photo takes three calls in order: get an upload slot, send the
 * file to its URL, then save the slot's object id with the contact.
 */
import { mobileApiClient } from '../http/clients.ts';
import { readAnswer } from '../http/readAnswer.ts';
import { asId, fieldOf, recordOf, required } from '../readers.ts';
import { readContactsPage } from './readers.ts';
import { runWithConcurrency } from './runWithConcurrency.ts';
import type { SimpleContact } from './types.ts';

/**
 * Serves both as the default limit and as the step between offsets. If the two differed, pages
 * would overlap or leave gaps.
 */
const CONTACTS_PAGE_SIZE = 500;
const CONTACTS_FETCH_WORKERS = 5;

/**
 * Both fields are required: the URL receives the file, and the id names it afterwards in
 * saveContactImage.
 */
const readPhotoSlot = recordOf<{ objectId: string; presignedUrl: string }>({
  objectId: required(asId),
  presignedUrl: required(asId),
});

/**
 * The counter is asked for by default because fetchAllContacts needs totalCount from every page,
 * not just from the first.
 */
const fetchContacts = ({ offset = 0, limit = CONTACTS_PAGE_SIZE, inclCounter = true } = {}) =>
  readAnswer(readContactsPage, mobileApiClient.get('/v2/get-simple-contacts', { offset, limit, inclCounter }));

/** How often all pages are read anew because contacts came or went between them. */
const MAX_RELOADS = 3;

async function fetchAllContacts(reloadsLeft = MAX_RELOADS): Promise<SimpleContact[]> {
  const { data: firstPage, totalCount } = await fetchContacts();
  // Also ends here for an empty list, where both numbers are 0.
  if (firstPage.length >= totalCount) return firstPage;

  const pageCount = Math.ceil(totalCount / CONTACTS_PAGE_SIZE);
  // The first page is already there, so offsets start at the second: a total of 1201 makes 3 pages
  // and the offsets 500 and 1000.
  const offsets = Array.from({ length: pageCount - 1 }, (_, index) => (index + 1) * CONTACTS_PAGE_SIZE);
  // The pages come back in the order of the offsets, whichever arrives first, so they can simply
  // be joined.
  const pages = await runWithConcurrency(offsets, CONTACTS_FETCH_WORKERS, (offset) => fetchContacts({ offset }));
  // A deletion moves the later contacts forward, and one of them out of the next page.
  const hasMoved = pages.some((page) => page.totalCount !== totalCount);
  // Starts again from the first page, as its contacts may have changed too. After four readings in
  // all, the last one is taken as it is, so a list that keeps changing cannot hold up the loading
  // forever.
  if (hasMoved && reloadsLeft > 0) return fetchAllContacts(reloadsLeft - 1);
  return [firstPage, ...pages.map(({ data }) => data)].flat();
}

export const contactsService = {
  fetchContacts,
  // Wrapped so that callers cannot pass a number of reloads by accident, for instance when handing
  // the function on as a callback.
  fetchAllContacts: () => fetchAllContacts(),
  async saveContact(contact: SimpleContact): Promise<{ id?: string }> {
    return { id: fieldOf('id', asId)(await mobileApiClient.post('/save-simple-contact', contact)) };
  },
  deleteContact: (body: { contactId: string }) => mobileApiClient.post('/delete-simple-contact', body),

  generateImagePresignedUrl: (query: { contactId: string; contentType: string; size: number }) =>
    readAnswer(readPhotoSlot, mobileApiClient.get('/contacts/generate-image-presigned-url', query)),
  /** Uploads straight to the storage, which must not get the headers of our API. */
  uploadFileToPresignedUrl: ({ file, presignedUrl }: { file: File; presignedUrl: string }) =>
    mobileApiClient.request({
      method: 'put',
      url: presignedUrl,
      data: file,
      headers: { 'Content-Type': file.type },
    }),
  saveContactImage: (body: { contactId: string; objectId: string }) =>
    mobileApiClient.post('/contacts/save-simple-contact-image', body),
  deleteContactImage: (body: { contactId: string }) => mobileApiClient.post('delete-contact-pic', body),

  toggleContactIsBlocked: (body: { simpleContactId: string; blocked: boolean }) =>
    mobileApiClient.post('/block-simple-contact', body),
  toggleContactIsFavorite: (body: { simpleContactId: string; favorite: boolean }) =>
    mobileApiClient.post('/mark-simple-contact-favorite', body),
  assignContactsToCategory: (body: { categoryId: string; simpleContactIds: string[] }) =>
    mobileApiClient.post('/assign-simple-contacts-to-category', body),
  updatePhonebookDisplayOrder: (body: { displayOrder: string }) =>
    mobileApiClient.post('/change-phonebook-display-order', body),
  updatePhonebookSortOrder: (body: { sortOrder: string }) => mobileApiClient.post('/change-phonebook-sort-order', body),
};
