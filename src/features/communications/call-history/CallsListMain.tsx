import { useState } from 'react';
import { useIntl } from 'react-intl';
import { SearchNoResultsType } from '#components/page-kit/SearchNoResultsType.ts';
import { VirtualList } from '#components/page-kit/VirtualList.tsx';
import { deselectHiddenCallLog, loadCallLogs } from '#core/calls/operations.ts';
import { selectCallLogsState, selectFilteredCallLogs } from '#core/calls/selectors.ts';
import { setCallLogsSearchString } from '#core/calls/state.ts';
import { useAppDispatch, useAppSelector } from '#core/store/hooks.ts';
import { ListColumn } from '../page/ListColumn.tsx';
import { CallsListItem } from './CallsListItem.tsx';

/** The left column: search, filter and the calls that pass them. */
export function CallsListMain() {
  const dispatch = useAppDispatch();
  const { formatMessage } = useIntl();
  const [isMissedCalls, setIsMissedCalls] = useState(false);
  const callLogs = useAppSelector(selectFilteredCallLogs(isMissedCalls));
  const { activeCallLogId, searchString, allLoaded, statuses } = useAppSelector(selectCallLogsState);

  return (
    <ListColumn
      onSearch={(text, isSelectionOlder) => {
        dispatch(setCallLogsSearchString(text));
        if (isSelectionOlder) dispatch(deselectHiddenCallLog(isMissedCalls));
      }}
      selectedId={activeCallLogId}
      allLabelId="CallsPage.all_calls"
      filteredLabelId="CallsPage.missed_calls"
      isFiltered={isMissedCalls}
      results={{ searchText: searchString, count: callLogs.length, hasMore: !allLoaded }}
      onFilter={(isFiltered) => {
        setIsMissedCalls(isFiltered);
        dispatch(deselectHiddenCallLog(isFiltered));
      }}
      noResults={callLogs.length === 0 && allLoaded && { type: SearchNoResultsType.CALLS, searchString }}
    >
      <VirtualList
        label={formatMessage({ id: 'SubHeader.Common.calls' })}
        data={callLogs}
        getKey={({ id }) => id}
        filterKey={`${isMissedCalls} ${searchString}`}
        paging={{ isAllLoaded: allLoaded, status: statuses.fetchCallLogs, loadMore: () => dispatch(loadCallLogs()) }}
        itemContent={(_index, callLog) => (
          <CallsListItem callLog={callLog} searchTerm={searchString} isActive={callLog.id === activeCallLogId} />
        )}
      />
    </ListColumn>
  );
}
