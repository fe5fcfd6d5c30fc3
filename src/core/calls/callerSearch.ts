import { weakMapMemoize } from '@reduxjs/toolkit';
import { getContactFromPhoneNumberMap } from '../contacts/lookup.ts';
import { getSearchText, normalizeSearchTerm } from '../contacts/search.ts';
import { selectPhoneNumberContactMap } from '../contacts/selectors.ts';
import type { PhoneNumberContactMap } from '../contacts/types.ts';
import { memoizeByText } from '../phone/memoizeByText.ts';
import type { RootState } from '../store/rootReducer.ts';
import { selectUserCountryIsoCode } from '../user/selectors.ts';
import type { CallLog } from './types.ts';

/** Lists of calls hold the same numbers again and again: each is looked up once, for all searches. */
const createCallerTexts = weakMapMemoize((contacts: PhoneNumberContactMap, country: string) =>
  memoizeByText((phoneNumber) =>
    getSearchText({ phoneNumber, contact: getContactFromPhoneNumberMap(phoneNumber, contacts, country) }),
  ),
);

/** Parses the numbers of a new page in advance, so that the first search need not parse those of all pages. */
export function prepareCallerSearch(callLogs: Partial<CallLog>[], state: RootState): void {
  const getCallerText = createCallerTexts(selectPhoneNumberContactMap(state), selectUserCountryIsoCode(state));
  for (const { secondPartyPhone = '' } of callLogs) getCallerText(secondPartyPhone);
}

/** Gives the test of whether a number, or its contact, matches the search. */
export function createCallerSearch(searchTerm: string, contacts: PhoneNumberContactMap, country: string) {
  const term = normalizeSearchTerm(searchTerm);
  const getCallerText = createCallerTexts(contacts, country);
  return (phoneNumber: string): boolean => !term || getCallerText(phoneNumber).includes(term);
}
