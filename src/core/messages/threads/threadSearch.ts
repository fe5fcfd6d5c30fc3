import { weakMapMemoize } from '@reduxjs/toolkit';
import { getContactFromPhoneNumberMap } from '../../contacts/lookup.ts';
import { getSearchText, normalizeSearchTerm } from '../../contacts/search.ts';
import { selectPhoneNumberContactMap } from '../../contacts/selectors.ts';
import type { PhoneNumberContactMap } from '../../contacts/types.ts';
import type { RootState } from '../../store/rootReducer.ts';
import { selectUserCountryIsoCode } from '../../user/selectors.ts';
import { formatThreadRemoteNumbers } from './participants.ts';
import type { Thread } from './types.ts';

const getThreadText = weakMapMemoize((thread: Thread, contacts: PhoneNumberContactMap, country: string) =>
  formatThreadRemoteNumbers(thread)
    .map((phoneNumber) =>
      getSearchText({
        phoneNumber,
        contact: getContactFromPhoneNumberMap(phoneNumber, contacts, country),
        summary: thread.body,
      }),
    )
    .join('\n'),
);

/** Reads the numbers of a new page, so that the first search need not read those of all pages. */
export function prepareThreadSearch(threads: Thread[], state: RootState): void {
  for (const thread of threads) {
    getThreadText(thread, selectPhoneNumberContactMap(state), selectUserCountryIsoCode(state));
  }
}

/** Gives the test of whether a conversation's latest text, or one of its participants, matches the search. */
export function createThreadSearch(searchText: string, contacts: PhoneNumberContactMap, country: string) {
  const term = normalizeSearchTerm(searchText);
  return (thread: Thread): boolean => !term || getThreadText(thread, contacts, country).includes(term);
}
