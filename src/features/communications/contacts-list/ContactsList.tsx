/*
 * Shows the contacts as a searchable, virtualised list and keeps the selection in the store. The
 * store gives the contacts by source, the search text and the state of each CRM search; these
 * become flat rows, which the virtual list draws one at a time through a single render function.
 * Typing stores the text and starts the CRM search, whose results come back through the same
 * selectors. A click stores the chosen contact, and the highlighted row follows from the store
 * rather than from local state.
 */
import { type ReactNode, useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { useIntl } from 'react-intl';
import { SearchNoResultsType } from '#components/page-kit/SearchNoResultsType.ts';
import { VirtualList, type VirtualListHandle } from '#components/page-kit/VirtualList.tsx';
import { selectDisplayCategoriesById } from '#core/categories/selectors.ts';
import { searchIntegrationContacts } from '#core/contacts/integrations/operations.ts';
import {
  selectActiveIntegrationContactId,
  selectActiveIntegrations,
  selectIntegrationsStatuses,
} from '#core/contacts/integrations/selectors.ts';
import { setActiveIntegrationId } from '#core/contacts/integrations/state.ts';
import { deselectHiddenContact } from '#core/contacts/operations.ts';
import {
  selectActiveContact,
  selectContactDropcaps,
  selectContactsBySource,
  selectContactsSearchString,
} from '#core/contacts/selectors.ts';
import { setActiveContactId, setContactsSearchString } from '#core/contacts/state.ts';
import { handleApiError } from '#core/http/handleApiError.ts';
import { useAppDispatch, useAppSelector } from '#core/store/hooks.ts';
import { RequestStatus } from '#core/store/requestStatus.ts';
import { testIds } from '#core/testIds.ts';
import { ListColumn } from '../page/ListColumn.tsx';
import { ContactsListItemContact } from './ContactsListItemContact.tsx';
import { ContactsListItemText } from './ContactsListItemText.tsx';
import {
  buildContactsListItems,
  type ContactsListItem,
  isIntegrationContact,
  type ListedContact,
} from './contactsListItems.ts';

const FILTER_TEST_IDS = {
  switchOn: testIds.contactsButtonSwitchFavoriteListOn,
  switchOff: testIds.contactsButtonSwitchFavoriteListOff,
};

/**
 * These helpers need nothing from the component, so they stand outside it and stay the same
 * functions from one render to the next.
 */
const getKey = ({ key }: ContactsListItem) => key;
const isContactRow = ({ type }: ContactsListItem) => type === 'CONTACT';

type Props = { isFavoritesOnly: boolean; onFilter: (isFavoritesOnly: boolean) => void; footer: ReactNode };

/** The left column of the contacts page. Its search also asks the connected CRMs. */
export function ContactsList({ isFavoritesOnly, onFilter, footer }: Props) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const contactsList = useAppSelector(selectContactsBySource(isFavoritesOnly));
  const dropcaps = useAppSelector(selectContactDropcaps(isFavoritesOnly));
  const searchString = useAppSelector(selectContactsSearchString);
  const categories = useAppSelector(selectDisplayCategoriesById);
  const hasIntegrations = useAppSelector(selectActiveIntegrations).length > 0;
  const searchStatuses = useAppSelector(selectIntegrationsStatuses).fetchIntegrationBasicSearchByEach;
  const selectedContact = useAppSelector(selectActiveContact);
  const selectedCrmId = useAppSelector(selectActiveIntegrationContactId);
  const [isScrolling, setIsScrolling] = useState(false);
  const list = useRef<VirtualListHandle>(null);

  // The rows are rebuilt only when one of these four values changes. Scrolling and a new selection
  // also render this component, but they keep the same array.
  const rows = useMemo(
    () => buildContactsListItems({ contactsList, searchString, hasIntegrations, searchStatuses }),
    [contactsList, searchString, hasIntegrations, searchStatuses],
  );

  // A contact that was just added or renamed may stand anywhere in the list.
  const { key: selectedKey = selectedCrmId, displayName: selectedName } = selectedContact ?? {};
  // Runs when the key or the name of the selected contact changes, not when the rows do, so a
  // search or a new CRM result doesn't pull the list back to the selection. Without an active
  // contact the name is undefined and nothing scrolls, although the key may then be that of a CRM
  // contact.
  useEffect(() => {
    if (selectedName !== undefined) list.current?.scrollToRow(selectedKey);
  }, [selectedKey, selectedName]);

  const search = (text: string, isSelectionOlder: boolean) => {
    // The text goes into the store first, so the rows and whatever is dispatched after it already
    // work with the new search.
    dispatch(setContactsSearchString(text));
    // The user's own contacts are listed all the same, so a CRM that fails is worth no toast.
    dispatch(searchIntegrationContacts(text)).catch((error) => handleApiError({ error, showToast: false }));
    // Passes on the current filter, as a search leaves the favourites switch as it is.
    if (isSelectionOlder) dispatch(deselectHiddenContact(isFavoritesOnly));
  };

  const select = useCallback(
    (contact: ListedContact) => {
      // Own contacts and CRM contacts have separate ids in the store. Each click sets one and
      // empties the other, so two rows are not left selected at once.
      const isFromCrm = isIntegrationContact(contact);
      dispatch(setActiveIntegrationId(isFromCrm ? contact.id : ''));
      dispatch(setActiveContactId(isFromCrm ? '' : contact.id));
    },
    [dispatch],
  );

  // Titles and notices are handled first, which narrows the row to one that has a contact. A CRM
  // contact gets no colour, since it belongs to none of the user's numbers, and the index letter
  // is passed only while the list scrolls.
  const renderRow = (index: number, row: ContactsListItem) => {
    if (row.type !== 'CONTACT') return <ContactsListItemText row={row} isFirst={index === 0} />;
    const { contact, key } = row;
    return (
      <ContactsListItemContact
        contact={contact}
        color={isIntegrationContact(contact) ? undefined : categories[contact.categoryId ?? '']?.color}
        dropcap={isScrolling ? dropcaps[key] : undefined}
        isActive={key === selectedKey}
        searchTerm={searchString}
        onSelect={select}
      />
    );
  };

  // Titles and notices don't count as results. For the rows ZELVO, ann, dealbox, anna the count is
  // 2, not 4.
  const count = rows.filter(isContactRow).length;
  // The full "no results" display is for users without a CRM. With one, each source says in its
  // own group that it found nothing, so the list must stay visible. An empty search never counts
  // as one without results, even if the user has no contacts.
  const hasNoResults = !hasIntegrations && searchString !== '' && count === 0;
  const isCrmSearching = Object.values(searchStatuses).includes(RequestStatus.LOADING);
  return (
    <ListColumn
      onSearch={search}
      selectedId={selectedKey}
      allLabelId="Contacts.Filter.left_placeholder"
      filteredLabelId="Contacts.Filter.right_placeholder"
      isFiltered={isFavoritesOnly}
      onFilter={(isFiltered) => {
        onFilter(isFiltered);
        // Takes the new filter from the argument, because the prop still holds the old one until
        // the parent renders again.
        dispatch(deselectHiddenContact(isFiltered));
      }}
      filterTestIds={FILTER_TEST_IDS}
      results={{ searchText: searchString, count, hasMore: isCrmSearching }}
      noResults={hasNoResults && { type: SearchNoResultsType.CONTACTS, searchString }}
      footer={footer}
    >
      <VirtualList
        ref={list}
        label={formatMessage({ id: 'SubHeader.Common.contacts' })}
        data={rows}
        getKey={getKey}
        itemContent={renderRow}
        isSelectable={isContactRow}
        filterKey={`${isFavoritesOnly} ${searchString}`}
        isScrolling={setIsScrolling}
      />
    </ListColumn>
  );
}
