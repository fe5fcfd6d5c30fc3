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

/**
 * Sorts contacts by name. It remembers the last order and puts only what is new in its place,
 * so a pushed contact does not sort thousands again.
 */
export function createNameSorter(): (contacts: StoredContact[]) => StoredContact[] {
  let lastOrder: StoredContact[] = [];
  return (contacts) => {
    const added = new Set(contacts);
    const sorted = lastOrder.filter((contact) => added.delete(contact));
    if (added.size > sorted.length) {
      lastOrder = contacts.toSorted(compareNames);
    } else {
      for (const contact of added) sorted.splice(findPlace(sorted, contact), 0, contact);
      lastOrder = sorted;
    }
    return lastOrder;
  };
}
