import type { StoredContact } from './types.ts';

const compareNames = (first: StoredContact, second: StoredContact) =>
  first.displayName.localeCompare(second.displayName);

/** Where the contact belongs in the sorted list. */
function findPlace(sorted: StoredContact[], contact: StoredContact): number {
  let start = 0;
  let end = sorted.length;
  while (start < end) {
    const middle = (start + end) >> 1;
    if (compareNames(sorted[middle] as StoredContact, contact) <= 0) start = middle + 1;
    else end = middle;
  }
  return start;
}

/** The list of contacts changes by dropping some and adding others at its end. */
function findChanges(before: StoredContact[], now: StoredContact[]) {
  const removed: StoredContact[] = [];
  let kept = 0;
  for (const contact of before) {
    if (contact === now[kept]) kept += 1;
    else removed.push(contact);
  }
  return { removed, added: now.slice(kept) };
}

const MAX_SINGLE_CHANGES = 50;

/**
 * Sorts contacts by name. It remembers the last order and puts only what is new in its place,
 * so a pushed contact does not sort thousands again.
 */
export function createNameSorter(): (contacts: StoredContact[]) => StoredContact[] {
  let lastContacts: StoredContact[] = [];
  let lastOrder: StoredContact[] = [];
  return (contacts) => {
    const { removed, added } = findChanges(lastContacts, contacts);
    lastContacts = contacts;
    if (removed.length + added.length > MAX_SINGLE_CHANGES) {
      lastOrder = contacts.toSorted(compareNames);
    } else {
      lastOrder = [...lastOrder];
      for (const contact of removed) lastOrder.splice(lastOrder.indexOf(contact), 1);
      for (const contact of added) lastOrder.splice(findPlace(lastOrder, contact), 0, contact);
    }
    return lastOrder;
  };
}
