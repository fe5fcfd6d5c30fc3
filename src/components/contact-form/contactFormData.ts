import type {
  ContactEmail,
  ContactFormValues,
  ContactPhone,
  SimpleContact,
  StoredContact,
} from '#core/contacts/types.ts';
import { generateRandomId } from '#core/ids.ts';
import { keepChangesSince } from '#core/store/staleAnswers.ts';
import { normalizeStoredNumber } from '../phone-inputs/usePhoneNumberInput.ts';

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
export const getContactFormDefaults = (contact: SimpleContact): ContactFormData => ({
  id: contact.id,
  categoryId: contact.categoryId ?? '',
  firstName: contact.firstName ?? '',
  lastName: contact.lastName ?? '',
  company: contact.company ?? '',
  notes: contact.notes ?? '',
  phones: contact.phones?.length ? contact.phones.map(createPhoneRow) : [createPhoneRow()],
  emails: contact.emails?.length ? contact.emails.map(createEmailRow) : [createEmailRow()],
  imageUrl: contact.imageUrl ?? '',
});

const withoutRowIds = ({ phones, emails, ...fields }: ContactFormData): ContactFormValues => ({
  ...fields,
  phones: phones.map(({ id: _id, ...phone }) => phone),
  emails: emails.map(({ id: _id, ...email }) => email),
});

/** Writes the numbers as their fields do when the form opens, which is no change by the user. */
const withNumbersOfFields = <Contact extends SimpleContact>(contact: Contact, countryCode: string): Contact => ({
  ...contact,
  phones: contact.phones?.map((phone) => ({ ...phone, number: normalizeStoredNumber(phone.number, countryCode) })),
});

type ContactVersions = {
  formData: ContactFormData;
  opened?: SimpleContact;
  current?: StoredContact;
  /** The country assumed for a stored number without "+". */
  countryCode: string;
};

/**
 * Lays what the user has changed in the form over the contact as it is now, which may no longer be as it was when the
 * form opened.
 */
export function getContactToSave(versions: ContactVersions): ContactFormValues {
  const { formData, opened = {}, current, countryCode } = versions;
  const values = withoutRowIds(formData);
  if (!current) return values;
  const valuesAtFirst = withoutRowIds(getContactFormDefaults(withNumbersOfFields(opened, countryCode)));
  const currentValues = withNumbersOfFields(current, countryCode);
  return keepChangesSince<ContactFormValues, ContactFormValues>(valuesAtFirst, values, currentValues);
}
