import { weakMapMemoize } from '@reduxjs/toolkit';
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
        .replaceAll('ı', 'i')
        .replace(/[‘’´]/g, "'");

/** Spaces, "+", case, accents and the kind of apostrophe make no difference to a search. */
export const normalizeSearchTerm = (text: string): string => removeAccents(normalizePhoneNumber(text).toLowerCase());

const readNumberForms = memoizeByText((digits) => {
  const parsed = parsePhoneNumber(`+${digits}`);
  return parsed ? [parsed.formatNational(), parsed.formatInternational()].map(normalizeSearchTerm).join('\n') : '';
});

/** The national and the international form of a number: somebody may look for either. */
const getNumberForms = (phoneNumber: string) => readNumberForms(normalizeSearchTerm(phoneNumber));

/** Caches a value for each contact until the contact changes, so that the next keystroke need not compute it. */
function rememberByContact(compute: (contact: SimpleContact) => string) {
  const results = new WeakMap<SimpleContact, string>();
  return (contact: SimpleContact): string => {
    const known = results.get(contact);
    if (known !== undefined) return known;
    const result = compute(contact);
    results.set(contact, result);
    return result;
  };
}

type Searched = { contact?: SimpleContact; phoneNumber?: string; summary?: string };

const getNumberText = memoizeByText(
  (phoneNumber) => `${normalizeSearchTerm(phoneNumber)}\n${getNumberForms(phoneNumber)}`,
);
const getNameText = rememberByContact((contact) => normalizeSearchTerm(getContactFullName(contact)));

/** Joins all that can be searched for into one text, which long lists cache. */
export const getSearchText = ({ contact, phoneNumber = '', summary = '' }: Searched): string =>
  `${getNumberText(phoneNumber)}\n${contact ? getNameText(contact) : ''}\n${normalizeSearchTerm(summary)}`;

/** Tells whether a single record is found. Long lists compare their cached texts in the same way. */
export const matchesSearchTerm = ({ searchTerm = '', ...searched }: Searched & { searchTerm?: string }): boolean =>
  getSearchText(searched).includes(normalizeSearchTerm(searchTerm));

const getPhoneNumbers = ({ phones }: SimpleContact) =>
  (phones ?? []).map(({ number, normalNumber }) => number || normalNumber || '');

/** Parsing numbers is the slowest step, so it is skipped for a term that cannot be a part of one. */
const canBeInNumber = (term: string) => /\d/.test(term);

const getContactText = rememberByContact((contact) => {
  const emails = (contact.emails ?? []).map(({ email }) => email).join('');
  const summary = `${getPhoneNumbers(contact).join(' ')}${emails}${contact.company ?? ''}${contact.notes ?? ''}`;
  return [getContactFullName(contact), summary].map(normalizeSearchTerm).join('\n');
});
const getContactNumberForms = rememberByContact((contact) => getPhoneNumbers(contact).map(getNumberForms).join('\n'));

// Caches the search texts in the order of the list, so that a keystroke only compares texts.
const getTexts = weakMapMemoize((contacts: SimpleContact[]) => contacts.map(getContactText));
const getNumbers = weakMapMemoize((contacts: SimpleContact[]) => contacts.map(getContactNumberForms));

export function filterContactsBySearchTerm<Contact extends SimpleContact>(
  contacts: Contact[],
  searchTerm: string,
): Contact[] {
  const term = normalizeSearchTerm(searchTerm);
  if (!term) return contacts;
  const texts = getTexts(contacts);
  const numbers = canBeInNumber(term) ? getNumbers(contacts) : [];
  return contacts.filter((_contact, index) => texts[index]?.includes(term) || numbers[index]?.includes(term));
}

export const contactMatchesSearchTerm = (searchTerm: string, contact: SimpleContact): boolean =>
  filterContactsBySearchTerm([contact], searchTerm).length > 0;

const CONTACTS_PER_STEP = 100;

/** Reads the contacts' texts and numbers in short steps, so that already the first search answers at once. */
export async function prepareContactSearch(contacts: SimpleContact[]): Promise<void> {
  for (let start = 0; start < contacts.length; start += CONTACTS_PER_STEP) {
    await new Promise((resolve) => setTimeout(resolve));
    for (const contact of contacts.slice(start, start + CONTACTS_PER_STEP)) {
      getContactText(contact);
      getContactNumberForms(contact);
    }
  }
}
