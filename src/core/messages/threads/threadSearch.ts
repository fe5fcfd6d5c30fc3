import { weakMapMemoize } from '@reduxjs/toolkit';
import { getContactFromPhoneNumberMap } from '../../contacts/lookup.ts';
import { matchesSearchTerm } from '../../contacts/search.ts';
import type { PhoneNumberContactMap } from '../../contacts/types.ts';
import { formatThreadRemoteNumbers } from './participants.ts';
import type { Thread } from './types.ts';

/** Tells of a conversation whether the search is for its latest text or for someone in it; it looks at each only once. */
export const createThreadSearch = (searchText: string, contacts: PhoneNumberContactMap, country: string) => {
  const searchTerm = searchText.trim();
  return weakMapMemoize(
    (thread: Thread) =>
      searchTerm === '' ||
      formatThreadRemoteNumbers(thread).some((phoneNumber) =>
        matchesSearchTerm({
          searchTerm,
          phoneNumber,
          contact: getContactFromPhoneNumberMap(phoneNumber, contacts, country),
          summary: thread.body,
        }),
      ),
  );
};
