import { keepDigits } from '../text.ts';
import { ImmutableMap } from './immutableMap.ts';
import { getContactDisplayName } from './names.ts';
import type { ContactPhone, SimpleContact, StoredContact } from './types.ts';

/** The contacts as a list and in the two maps that find one of them at once. */
export type ContactIndex = {
  simpleContacts: StoredContact[];
  simpleContactsMap: ImmutableMap<StoredContact>;
  /** By the digits of each number. Of several contacts with one number, the latest holds it. */
  phoneNumberContactMap: ImmutableMap<StoredContact>;
};

export const emptyContactIndex: ContactIndex = {
  simpleContacts: [],
  simpleContactsMap: new ImmutableMap(),
  phoneNumberContactMap: new ImmutableMap(),
};

export const toStoredContact = (contact: SimpleContact): StoredContact => {
  const id = contact.id ?? '';
  return { ...contact, id, key: id, isFriend: false, displayName: getContactDisplayName(contact) };
};

const getPhoneKey = ({ number, normalNumber }: ContactPhone) => keepDigits(normalNumber || number);

/** Calls `visit` for each number in the order of the contacts. */
function forEachNumber(contacts: StoredContact[], visit: (digits: string, contact: StoredContact) => void) {
  for (const contact of contacts) {
    for (const phone of contact.phones ?? []) {
      const digits = getPhoneKey(phone);
      if (digits) visit(digits, contact);
    }
  }
}

/**
 * Builds the index of these contacts. Those that the current index holds keep their identity, and so their memoised
 * data.
 */
export function indexContacts(contacts: SimpleContact[], present: ContactIndex): ContactIndex {
  const contactsById = new Map<string, StoredContact>();
  for (const contact of contacts) {
    const held = present.simpleContactsMap.get(contact.id ?? '');
    contactsById.set(contact.id ?? '', held === contact ? held : toStoredContact(contact));
  }
  const simpleContacts = [...contactsById.values()];

  const contactsByNumber = new Map<string, StoredContact>();
  forEachNumber(simpleContacts, (digits, contact) => contactsByNumber.set(digits, contact));
  return {
    simpleContacts,
    simpleContactsMap: new ImmutableMap<StoredContact>().with(contactsById),
    phoneNumberContactMap: new ImmutableMap<StoredContact>().with(contactsByNumber),
  };
}

/** Usually only one contact changes. Copying the long list is then the main cost, so it is copied only once. */
function replaceInList(contacts: StoredContact[], removed: StoredContact[], added: StoredContact[]): StoredContact[] {
  const removedContacts = new Set(removed);
  const list = removed.length > 1 ? contacts.filter((contact) => !removedContacts.has(contact)) : contacts.slice();
  if (removed.length === 1) list.splice(list.indexOf(removed[0] as StoredContact), 1);
  list.push(...added);
  return list;
}

/** Takes contacts out and puts others at the end. A number that loses its contact goes to another one that has it. */
export function replaceContacts(index: ContactIndex, removed: StoredContact[], added: StoredContact[]): ContactIndex {
  const simpleContacts = replaceInList(index.simpleContacts, removed, added);

  const newHolders = new Map<string, StoredContact>();
  const orphans = new Set<string>();
  forEachNumber(added, (digits, contact) => newHolders.set(digits, contact));
  forEachNumber(removed, (digits, contact) => {
    if (index.phoneNumberContactMap.get(digits) === contact && !newHolders.has(digits)) orphans.add(digits);
  });
  if (orphans.size > 0) {
    forEachNumber(simpleContacts, (digits, contact) => {
      if (orphans.has(digits)) newHolders.set(digits, contact);
    });
  }

  return {
    simpleContacts,
    simpleContactsMap: index.simpleContactsMap
      .with(removed.map(({ id }) => [id, undefined]))
      .with(added.map((contact) => [contact.id, contact])),
    phoneNumberContactMap: index.phoneNumberContactMap
      .with([...orphans].map((digits) => [digits, undefined]))
      .with(newHolders),
  };
}
