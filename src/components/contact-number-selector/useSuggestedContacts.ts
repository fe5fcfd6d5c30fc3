import { useMemo } from 'react';
import { selectRecentCallLogContacts } from '#core/calls/selectors.ts';
import { selectDisplayCategories } from '#core/categories/selectors.ts';
import { buildContactPhoneOptions } from '#core/contacts/labels.ts';
import { filterContactsBySearchTerm } from '#core/contacts/search.ts';
import { selectSimpleContacts } from '#core/contacts/selectors.ts';
import type { SimpleContact } from '#core/contacts/types.ts';
import { useAppSelector } from '#core/store/hooks.ts';

/** Whom the user may mean by the text: by name or number; without a text, those they spoke to last. */
export function useSuggestedContacts(searchTerm: string) {
  const allContacts = useAppSelector(selectSimpleContacts);
  const recentContacts = useAppSelector(selectRecentCallLogContacts);
  const categories = useAppSelector(selectDisplayCategories);
  return useMemo(() => {
    const contacts: SimpleContact[] = searchTerm ? filterContactsBySearchTerm(allContacts, searchTerm) : recentContacts;
    return { contacts, options: buildContactPhoneOptions(contacts, categories) };
  }, [searchTerm, allContacts, recentContacts, categories]);
}
