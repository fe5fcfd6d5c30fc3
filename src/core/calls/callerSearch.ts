import { getContactFromPhoneNumberMap } from '../contacts/lookup.ts';
import { matchesSearchTerm } from '../contacts/search.ts';
import type { PhoneNumberContactMap } from '../contacts/types.ts';
import { memoizeByText } from '../phone/memoizeByText.ts';

/**
 * Tells of a number whether the search is for it or for its owner. Lists of calls hold the same numbers again and
 * again, and a new call changes one row: each number is looked up once for a search.
 */
export const createCallerSearch = (searchTerm: string, contacts: PhoneNumberContactMap, country: string) =>
  memoizeByText((phoneNumber) => {
    const contact = getContactFromPhoneNumberMap(phoneNumber, contacts, country);
    return matchesSearchTerm({ searchTerm, phoneNumber, contact });
  });
