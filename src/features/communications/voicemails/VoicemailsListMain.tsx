/*
 * Lists the voicemails with a search field and a switch between all and new ones. The search text
 * lives in the store, while the switch is local state that is passed to the selector, so both
 * narrow the same list. Further pages are loaded through the virtual list, which gets the loading
 * status and a callback for the next page.
 */
import { useState } from 'react';
import { useIntl } from 'react-intl';
import { SearchNoResultsType } from '#components/page-kit/SearchNoResultsType.ts';
import { VirtualList } from '#components/page-kit/VirtualList.tsx';
import {
  selectAllVoicemailsLoaded,
  selectFetchVoicemailsStatus,
  selectFilteredVoicemails,
  selectVoicemailsSearchString,
} from '#core/messages/voicemails/selectors.ts';
import { setActiveVoicemailId, setVoicemailsSearchString } from '#core/messages/voicemails/state.ts';
import type { Voicemail } from '#core/messages/voicemails/types.ts';
import { useAppDispatch, useAppSelector } from '#core/store/hooks.ts';
import { ListColumn } from '../page/ListColumn.tsx';
import { loadNextVoicemails } from './loadNextVoicemails.ts';
import { VoicemailsListItem } from './VoicemailsListItem.tsx';

/**
 * Defined outside the component, so the list gets the same function on each render.
 */
const getKey = ({ id }: Voicemail) => id;

export function VoicemailsListMain() {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const [isNewOnly, setIsNewOnly] = useState(false);
  const voicemails = useAppSelector(selectFilteredVoicemails(isNewOnly));
  const searchString = useAppSelector(selectVoicemailsSearchString);
  const isAllLoaded = useAppSelector(selectAllVoicemailsLoaded);
  const status = useAppSelector(selectFetchVoicemailsStatus);

  // An empty result counts as "no results" only when all pages are loaded, since a later page may
  // still hold a match. `filterKey` joins both filters, for example `true anna`, and so changes
  // with either.
  return (
    <ListColumn
      onSearch={(text) => dispatch(setVoicemailsSearchString(text))}
      allLabelId="VoicemailsPage.all_voicemails"
      filteredLabelId="VoicemailsPage.new_voicemails"
      isFiltered={isNewOnly}
      onFilter={(isFiltered) => {
        setIsNewOnly(isFiltered);
        // The open voicemail may be absent from the newly filtered list, so the choice is dropped
        // with the switch.
        dispatch(setActiveVoicemailId(''));
      }}
      results={{ searchText: searchString, count: voicemails.length, hasMore: !isAllLoaded }}
      noResults={isAllLoaded && voicemails.length === 0 && { type: SearchNoResultsType.VOICEMAILS, searchString }}
    >
      <VirtualList
        label={formatMessage({ id: 'SubHeader.Common.voicemails' })}
        data={voicemails}
        getKey={getKey}
        itemContent={(_index, voicemail) => <VoicemailsListItem voicemail={voicemail} searchTerm={searchString} />}
        filterKey={`${isNewOnly} ${searchString}`}
        paging={{ isAllLoaded, status, loadMore: () => dispatch(loadNextVoicemails()) }}
      />
    </ListColumn>
  );
}
