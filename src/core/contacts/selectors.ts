/*
 * Derives from the contacts state what the screens show. The page's list takes shape in steps,
 * each a selector built on the one before: sort by name, hide by category, filter by search text,
 * group by source. Filtering keeps the order, so the sort made at the start still holds at the
 * end, and getDropcaps depends on it. Favorites and the full list branch off after the search, and
 * the letters are taken from the same grouped lists, so they match what is shown.
 */
import { lruMemoize } from '@reduxjs/toolkit';
import { selectCategoriesById, selectDisplayCategoriesById } from '../categories/selectors.ts';
import type { Category } from '../categories/types.ts';
import { createSelector, perSession } from '../sessionMemo.ts';
import type { RootState } from '../store/rootReducer.ts';
import { selectUserCountryIsoCode } from '../user/selectors.ts';
import { selectIntegrationContacts } from './integrations/selectors.ts';
import type { IntegrationContact } from './integrations/types.ts';
import { findContactsByPhoneNumbers, getContactFromPhoneNumberMap } from './lookup.ts';
import { createNameSorter } from './nameOrder.ts';
import { filterContactsBySearchTerm } from './search.ts';
import { ContactSource, type StoredContact } from './types.ts';

export const selectContactsState = (state: RootState) => state.contacts;
export const selectSimpleContacts = (state: RootState) => state.contacts.simpleContacts;
export const selectSimpleContactsMap = (state: RootState) => state.contacts.simpleContactsMap;
export const selectPhoneNumberContactMap = (state: RootState) => state.contacts.phoneNumberContactMap;
export const selectContactsSearchString = (state: RootState) => state.contacts.searchString;
export const selectContactsStatuses = (state: RootState) => state.contacts.statuses;
export const selectToggleBlockContactStatus = (state: RootState) => state.contacts.statuses.toggleBlockContact;

export const selectActiveContactId = (state: RootState) => state.contacts.activeId;
export const selectUnsavedNotes = (contactId: string) => (state: RootState) => state.contacts.unsavedNotes[contactId];
/**
 * Undefined while no contact is selected, as the active id then matches no key of the map.
 */
export const selectActiveContact = (state: RootState) =>
  selectSimpleContactsMap(state).get(selectActiveContactId(state));
export const selectActiveContactCategory = (state: RootState): Category | undefined =>
  selectDisplayCategoriesById(state)[selectActiveContact(state)?.categoryId ?? ''];

export const selectBlockedContacts = createSelector([selectSimpleContacts], (contacts) =>
  contacts.filter(({ blocked }) => blocked),
);
/**
 * Every call builds a new selector with a cache of its own. Keep the selector between reads, or
 * the contacts are filtered anew each time.
 */
export const selectCategoryContacts = (categoryId: string) =>
  createSelector([selectSimpleContacts], (contacts) => contacts.filter((contact) => contact.categoryId === categoryId));

/** Selects the contact who has this number. */
export const selectContactByPhoneNumber = (phoneNumber: string | undefined) => (state: RootState) =>
  getContactFromPhoneNumberMap(phoneNumber, selectPhoneNumberContactMap(state), selectUserCountryIsoCode(state));
/**
 * As above, hold on to the returned selector. The user's country is an input, so a change of
 * country repeats the look-up.
 */
export const selectContactsByPhoneNumbers = (phoneNumbers: string[] | undefined) =>
  createSelector([selectPhoneNumberContactMap, selectUserCountryIsoCode], (contacts, region) =>
    findContactsByPhoneNumbers(contacts, phoneNumbers, region),
  );

const selectContactsByName = createSelector([selectSimpleContacts], perSession(createNameSorter));

/** Contacts are hidden with the user's number to which they belong. One whose number is gone belongs to none. */
const selectVisibleContacts = createSelector([selectContactsByName, selectCategoriesById], (contacts, categories) =>
  contacts.filter(({ categoryId = '' }) => categories[categoryId]?.isVisible !== false),
);

/**
 * The search comes after sorting and hiding, so typing repeats this step alone.
 */
const selectFoundContacts = createSelector(
  [selectVisibleContacts, selectContactsSearchString],
  filterContactsBySearchTerm<StoredContact>,
  // Only the last result is cached, or a list for each keystroke would stay in memory.
  { memoize: lruMemoize },
);

/** What the contacts page lists: the user's own contacts, then what each CRM found. */
type ContactsBySource = {
  [ContactSource.ZELVO]: StoredContact[];
  [integrationName: string]: StoredContact[] | IntegrationContact[];
};

/**
 * The own contacts are written first and so are listed first. An integration stored under the same
 * key would replace them, because the spread comes later.
 */
const selectAllBySource = createSelector(
  [selectFoundContacts, selectIntegrationContacts],
  (contacts, integrationContacts): ContactsBySource => ({ [ContactSource.ZELVO]: contacts, ...integrationContacts }),
);
/**
 * Contacts of the integrations never appear among the favorites.
 */
const selectFavoritesBySource = createSelector(
  [selectFoundContacts],
  (contacts): ContactsBySource => ({ [ContactSource.ZELVO]: contacts.filter(({ favorite }) => favorite) }),
);
/**
 * Picks one of two fixed selectors rather than building one, so switching back and forth keeps the
 * cache of both.
 */
export const selectContactsBySource = (isFavoritesOnly: boolean) =>
  isFavoritesOnly ? selectFavoritesBySource : selectAllBySource;

/** The letter beside each contact that begins a new one, by the contact's key. */
function getDropcaps({ [ContactSource.ZELVO]: contacts }: ContactsBySource): Record<string, string> {
  const dropcaps: Record<string, string> = {};
  // Undefined rather than '', so that a first contact with an empty name also counts as a new
  // letter and gets an entry.
  let lastLetter: string | undefined;
  for (const { key, displayName } of contacts) {
    // Destructuring keeps an emoji whole, which is two UTF-16 code units long.
    const [first = ''] = displayName;
    const letter = first.toUpperCase();
    // Compares only with the contact just before. "Anna", "ann", "Bob" with the keys 1, 2, 3 give
    // { 1: 'A', 3: 'B' }. In an unsorted list a letter would come up again.
    if (letter !== lastLetter) dropcaps[key] = letter;
    lastLetter = letter;
  }
  return dropcaps;
}

const selectAllDropcaps = createSelector([selectAllBySource], getDropcaps);
const selectFavoriteDropcaps = createSelector([selectFavoritesBySource], getDropcaps);
export const selectContactDropcaps = (isFavoritesOnly: boolean) =>
  isFavoritesOnly ? selectFavoriteDropcaps : selectAllDropcaps;
