import { useMemo } from 'react';
import { selectRecentCallLogContacts } from '#core/calls/selectors.ts';
import { selectDisplayCategories } from '#core/categories/selectors.ts';
import { buildContactPhoneOptions } from '#core/contacts/labels.ts';
import { filterContactsBySearchTerm } from '#core/contacts/search.ts';
import { selectSimpleContacts } from '#core/contacts/selectors.ts';
import type { SimpleContact } from '#core/contacts/types.ts';
import { useAppSelector } from '#core/store/hooks.ts';
import type { RootState } from '#core/store/rootReducer.ts';
import { selectUserCountryIsoCode } from '#core/user/selectors.ts';
import { useGrowingList } from '../infinite-scroll/useGrowingList.ts';

export type SuggestedContactsOptions = {
  /** Selects who is suggested while nothing is typed. */
  selectRecentContacts?: (state: RootState) => SimpleContact[];
  /** These contacts are chosen already, and are left out. */
  excludedIds?: ReadonlySet<string | undefined>;
};

/**
 * Suggests the contacts that match the text by name or number, or the most recent ones while it is empty. More options
 * are added as the list is scrolled, because thousands at once would slow each keystroke.
 */
export function useSuggestedContacts(
  searchTerm: string,
  { selectRecentContacts = selectRecentCallLogContacts, excludedIds }: SuggestedContactsOptions = {},
) {
  const allContacts = useAppSelector(selectSimpleContacts);
  const recentContacts = useAppSelector(selectRecentContacts);
  const categories = useAppSelector(selectDisplayCategories);
  const countryCode = useAppSelector(selectUserCountryIsoCode);
  const contacts = useMemo(() => {
    const found: SimpleContact[] = searchTerm ? filterContactsBySearchTerm(allContacts, searchTerm) : recentContacts;
    return found.filter(({ id, phones }) => phones?.length && !excludedIds?.has(id));
  }, [searchTerm, allContacts, recentContacts, excludedIds]);
  const { shownItems, onScroll } = useGrowingList(contacts, searchTerm);

  const options = buildContactPhoneOptions(shownItems, categories, countryCode);
  return { contacts, options, hasMore: shownItems.length < contacts.length, onScroll };
}
