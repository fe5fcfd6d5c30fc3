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
        .replaceAll('ı', 'i');

/** Spaces, "+", case and accents make no difference to a search. */
export const normalizeSearchTerm = (text: string): string => removeAccents(normalizePhoneNumber(text).toLowerCase());

/** The national and the international form of a number: somebody may look for either. */
const getNumberForms = memoizeByText((phoneNumber) => {
  const parsed = parsePhoneNumber(`+${normalizeSearchTerm(phoneNumber)}`);
  return parsed ? [parsed.formatNational(), parsed.formatInternational()].map(normalizeSearchTerm).join('\n') : '';
});

/** Reading numbers takes longest, so it is left out for a term that can be no part of one. */
const canBeInNumber = (term: string) => /\d/.test(term);

type Searched = { contact?: SimpleContact; phoneNumber?: string; summary?: string; searchTerm?: string };

/** The rule of every list with a search field. */
export function matchesSearchTerm({ contact, phoneNumber = '', summary = '', searchTerm = '' }: Searched): boolean {
  const term = normalizeSearchTerm(searchTerm);
  return (
    [phoneNumber, getContactFullName(contact), summary].some((text) => normalizeSearchTerm(text).includes(term)) ||
    (canBeInNumber(term) && getNumberForms(phoneNumber).includes(term))
  );
}

/** Keeps what was worked out for a contact until the contact changes, so that the next keystroke finds it ready. */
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

const getPhoneText = ({ phones }: SimpleContact) =>
  (phones ?? []).map(({ number, normalNumber }) => number || normalNumber).join(' ');

const getContactText = rememberByContact((contact) => {
  const emails = (contact.emails ?? []).map(({ email }) => email).join('');
  const summary = `${getPhoneText(contact)}${emails}${contact.company ?? ''}${contact.notes ?? ''}`;
  return [getContactFullName(contact), summary].map(normalizeSearchTerm).join('\n');
});
const getContactNumberForms = rememberByContact((contact) => getNumberForms(getPhoneText(contact)));

// In the order of the list, so that a keystroke runs through texts alone.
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
