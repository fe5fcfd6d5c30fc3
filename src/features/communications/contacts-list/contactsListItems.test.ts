/*
 * Checks which rows the list gets for a search text, the contacts of two sources and the state of
 * the CRM search. Each case writes the expected rows as one string, so their order is tested as
 * well.
 */
import { expect, test } from 'vitest';
import type { RequestStatus } from '#core/store/requestStatus.ts';
import { buildContactsListItems, type ListedContact } from './contactsListItems.ts';

const ann: ListedContact = { id: 'ann', key: 'ann', displayName: 'Ann', isFriend: false };
/**
 * The extra property is what marks this contact as one from a CRM.
 */
const anna: ListedContact = { id: 'anna', key: 'anna', displayName: 'Anna', isIntegrationContact: true };

type Case = { text: string; own?: ListedContact[]; found?: ListedContact[]; status?: RequestStatus; rows: string };

// The pair "ann" and "ann " shows the length limit: three characters ask for a longer text, while
// four, the space included, do not. Without a status the second case has a bare CRM title.
test.each<Case>([
  { text: '', rows: 'ann' },
  { text: '', own: [], rows: 'ZELVO_NO_MATCHES_FOUND' },
  { text: 'ann', rows: 'ZELVO ann dealbox CRM_REFINE_SEARCH_QUERY' },
  { text: 'ann ', rows: 'ZELVO ann dealbox' },
  { text: 'anna', own: [], status: 'LOADING', rows: 'ZELVO ZELVO_NO_MATCHES_FOUND dealbox LOADING_SKELETON' },
  { text: 'anna', status: 'SUCCEEDED', rows: 'ZELVO ann dealbox CRM_NO_MATCHES_FOUND' },
  { text: 'anna', status: 'SUCCEEDED', found: [anna], rows: 'ZELVO ann dealbox anna' },
  { text: 'anna', status: 'FAILED', rows: 'ZELVO ann dealbox' },
])('the search $text with the CRM $status lists: $rows', ({ text, own = [ann], found = [], status, rows }) => {
  const items = buildContactsListItems({
    contactsList: { ZELVO: own, dealbox: found },
    searchString: text,
    hasIntegrations: true,
    searchStatuses: status ? { dealbox: status } : {},
  });

  // A contact is written as its key, a title as its text and a notice as its type.
  const names = items.map((item) => ('contact' in item ? item.key : 'title' in item ? item.title : item.type));
  expect(names.join(' ')).toBe(rows);
});
