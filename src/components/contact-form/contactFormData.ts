import type { ContactEmail, ContactPhone, SimpleContact } from '#core/contacts/types.ts';
import { generateRandomId } from '#core/ids.ts';

/** The id of a row only keys it on screen, and is not saved. */
type Row<Entry> = Entry & { id: string; type: string };

/** The fields that the contact form edits, and the id of the contact unless it is a new one. */
export type ContactFormData = {
  id?: string;
  categoryId: string;
  firstName: string;
  lastName: string;
  company: string;
  notes: string;
  phones: Row<ContactPhone>[];
  emails: Row<ContactEmail>[];
  /** The address of the stored photo, the picked file, or null for a removed photo. */
  imageUrl: string | File[] | null;
};

export const createPhoneRow = ({ type = 'Mobile', ...phone }: Partial<ContactPhone> = {}): Row<ContactPhone> => ({
  number: '',
  ...phone,
  type,
  id: generateRandomId(),
});

export const createEmailRow = ({ type = 'Home', ...email }: Partial<ContactEmail> = {}): Row<ContactEmail> => ({
  email: '',
  ...email,
  type,
  id: generateRandomId(),
});

/** The form always has at least one row for a phone number and one for an e-mail address. */
export const getContactFormDefaults = (contact: SimpleContact, defaultCategoryId: string): ContactFormData => ({
  id: contact.id,
  categoryId: contact.categoryId || defaultCategoryId,
  firstName: contact.firstName ?? '',
  lastName: contact.lastName ?? '',
  company: contact.company ?? '',
  notes: contact.notes ?? '',
  phones: contact.phones?.length ? contact.phones.map(createPhoneRow) : [createPhoneRow()],
  emails: contact.emails?.length ? contact.emails.map(createEmailRow) : [createEmailRow()],
  imageUrl: contact.imageUrl ?? '',
});
