/*
 * Turns the contacts of each source into one flat array of rows, so a virtual list can draw
 * titles, notices and contacts alike. It doesn't filter by the search text: the contacts must
 * arrive already matched. For each source either one notice or the contacts are listed, never
 * both.
 */
import { INTEGRATION_CONSTANTS } from '#core/constants/limits.ts';
import type { IntegrationContact } from '#core/contacts/integrations/types.ts';
import { ContactSource, type StoredContact } from '#core/contacts/types.ts';
import { RequestStatus } from '#core/store/requestStatus.ts';

export type ListedContact = StoredContact | IntegrationContact;

/**
 * Tests that the property exists, not its value, so own contacts must not carry it at all.
 */
export const isIntegrationContact = (contact: ListedContact): contact is IntegrationContact =>
  'isIntegrationContact' in contact;

type NoticeType = 'ZELVO_NO_MATCHES_FOUND' | 'CRM_NO_MATCHES_FOUND' | 'CRM_REFINE_SEARCH_QUERY' | 'LOADING_SKELETON';

export type ContactsListItem = { key: string } & (
  | { type: 'CONTACT'; contact: ListedContact }
  | { type: 'GROUP_TITLE'; title: string }
  | { type: NoticeType }
);

type Options = {
  /** By source: the user's own contacts first, then those of each CRM. */
  contactsList: Record<string, ListedContact[]>;
  searchString: string;
  hasIntegrations: boolean;
  /** The status of the search in each CRM. */
  searchStatuses: Record<string, RequestStatus>;
};

/** The rows of the list. While a text is searched and a CRM is connected, each source has a group with a title. */
export function buildContactsListItems({
  contactsList,
  searchString,
  hasIntegrations,
  searchStatuses,
}: Options): ContactsListItem[] {
  // The order of the checks matters: a running CRM search shows the skeleton even if the text is
  // short. A search that failed or has no status gives no notice, which leaves the title alone if
  // nothing was found.
  const getNotice = (source: string, isEmpty: boolean): NoticeType | undefined => {
    if (source === ContactSource.ZELVO) return isEmpty ? 'ZELVO_NO_MATCHES_FOUND' : undefined;
    if (searchStatuses[source] === RequestStatus.LOADING) return 'LOADING_SKELETON';
    if (searchString.length <= INTEGRATION_CONSTANTS.BASIC_SEARCH_SEARCH_TERM_MIN_THRESHOLD) {
      return 'CRM_REFINE_SEARCH_QUERY';
    }
    return isEmpty && searchStatuses[source] === RequestStatus.SUCCEEDED ? 'CRM_NO_MATCHES_FOUND' : undefined;
  };

  const buildRows = (source: string, contacts: ListedContact[] = []): ContactsListItem[] => {
    const notice = getNotice(source, contacts.length === 0);
    // The source is part of the key, so two CRMs with the same notice still have distinct rows.
    if (notice) return [{ type: notice, key: `notice of ${source}` }];
    return contacts.map((contact) => ({ type: 'CONTACT', key: contact.key, contact }));
  };

  // Without a search or a CRM only the user's own contacts are listed, with no title above them.
  if (!searchString || !hasIntegrations) return buildRows(ContactSource.ZELVO, contactsList[ContactSource.ZELVO]);
  return Object.entries(contactsList).flatMap(([source, contacts]): ContactsListItem[] => [
    { type: 'GROUP_TITLE', key: `title of ${source}`, title: source },
    ...buildRows(source, contacts),
  ]);
}
