import { memoizeByText } from '../phone/memoizeByText.ts';
import { normalizePhoneNumber, parsePhoneNumber } from '../phone/phoneNumbers.ts';
import { getContactFullName } from './names.ts';
import type { SimpleContact } from './types.ts';

const isPlainText = (text: string) => /^[\0-\x7f]*$/.test(text);

export const removeAccents = (text: string): string =>
  isPlainText(text)
    ? text
    : text
        .normalize('NFD')
        .replace(/[\u0300-\u036f]/g, '')
        .replaceAll('ı', 'i');

/** Spaces, "+", case and accents make no difference to a search. */
export const normalizeSearchTerm = (text: string): string => removeAccents(normalizePhoneNumber(text).toLowerCase());

/** The national and the international form of a number: somebody may look for either. */
const getNumberForms = memoizeByText((phoneNumber) => {
  const parsed = parsePhoneNumber(`+${normalizeSearchTerm(phoneNumber)}`);
  return parsed ? [parsed.formatNational(), parsed.formatInternational()].map(normalizeSearchTerm) : [];
});

const hasNumberForm = (phoneNumber: string, term: string) =>
  /\d/.test(term) && getNumberForms(phoneNumber).some((form) => form.includes(term));

type Searched = { contact?: SimpleContact; phoneNumber?: string; summary?: string; searchTerm?: string };

/** The rule of every list with a search field. */
export function matchesSearchTerm({ contact, phoneNumber = '', summary = '', searchTerm = '' }: Searched): boolean {
  const term = normalizeSearchTerm(searchTerm);
  return (
    [phoneNumber, getContactFullName(contact), summary].some((text) => normalizeSearchTerm(text).includes(term)) ||
    hasNumberForm(phoneNumber, term)
  );
}

const getPhoneText = ({ phones }: SimpleContact) =>
  (phones ?? []).map(({ number, normalNumber }) => number || normalNumber).join(' ');

const contactTexts = new WeakMap<SimpleContact, string>();

/** All by which a contact is found, its formatted numbers apart. Kept for the next keystroke. */
function getContactText(contact: SimpleContact): string {
  const known = contactTexts.get(contact);
  if (known !== undefined) return known;
  const emails = (contact.emails ?? []).map(({ email }) => email).join('');
  const summary = `${getPhoneText(contact)}${emails}${contact.company ?? ''}${contact.notes ?? ''}`;
  const text = `${normalizeSearchTerm(getContactFullName(contact))}\n${normalizeSearchTerm(summary)}`;
  contactTexts.set(contact, text);
  return text;
}

const hasTerm = (contact: SimpleContact, term: string) =>
  getContactText(contact).includes(term) || hasNumberForm(getPhoneText(contact), term);

export const contactMatchesSearchTerm = (searchTerm: string, contact: SimpleContact): boolean =>
  hasTerm(contact, normalizeSearchTerm(searchTerm));

export function filterContactsBySearchTerm<Contact extends SimpleContact>(
  contacts: Contact[],
  searchTerm: string,
): Contact[] {
  const term = normalizeSearchTerm(searchTerm);
  return term ? contacts.filter((contact) => hasTerm(contact, term)) : contacts;
}

const CONTACTS_PER_STEP = 200;

/** Reads the contacts' texts and numbers in short steps, so that already the first search answers at once. */
export async function prepareContactSearch(contacts: SimpleContact[]): Promise<void> {
  for (let start = 0; start < contacts.length; start += CONTACTS_PER_STEP) {
    await new Promise((resolve) => setTimeout(resolve));
    for (const contact of contacts.slice(start, start + CONTACTS_PER_STEP)) {
      getContactText(contact);
      getNumberForms(getPhoneText(contact));
    }
  }
}
