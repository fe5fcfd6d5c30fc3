import { useState } from 'react';
import { useIntl } from 'react-intl';
import { SearchNoResultsType } from '#components/page-kit/SearchNoResultsType.ts';
import { VirtualList } from '#components/page-kit/VirtualList.tsx';
import { activateThread, loadThreads } from '#core/messages/threads/operations.ts';
import {
  selectAllThreadsLoaded,
  selectFilteredThreads,
  selectThreadsSearchString,
  selectThreadsStatuses,
} from '#core/messages/threads/selectors.ts';
import { setThreadsSearchString } from '#core/messages/threads/state.ts';
import type { Thread } from '#core/messages/threads/types.ts';
import { useAppDispatch, useAppSelector } from '#core/store/hooks.ts';
import { ListColumn } from '../../page/ListColumn.tsx';
import { MessagesThreadsListItem } from './MessagesThreadsListItem.tsx';

const getKey = ({ threadId }: Thread) => threadId;

export function MessagesThreads() {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const [isUnreadOnly, setIsUnreadOnly] = useState(false);
  const searchString = useAppSelector(selectThreadsSearchString);
  const threads = useAppSelector(selectFilteredThreads(searchString, isUnreadOnly));
  const isAllLoaded = useAppSelector(selectAllThreadsLoaded);
  const status = useAppSelector(selectThreadsStatuses).fetchThreads;

  return (
    <ListColumn
      onSearch={(text) => dispatch(setThreadsSearchString(text))}
      allLabelId="Conversations.all_messages"
      filteredLabelId="Conversations.unread_messages"
      isFiltered={isUnreadOnly}
      onFilter={(isFiltered) => {
        setIsUnreadOnly(isFiltered);
        dispatch(activateThread(''));
      }}
      results={{ searchText: searchString, count: threads.length, hasMore: !isAllLoaded }}
      noResults={isAllLoaded && threads.length === 0 && { type: SearchNoResultsType.MESSAGES, searchString }}
    >
      <VirtualList
        label={formatMessage({ id: 'SubHeader.Common.messages' })}
        data={threads}
        getKey={getKey}
        itemContent={(_index, thread) => <MessagesThreadsListItem thread={thread} searchTerm={searchString} />}
        filterKey={`${isUnreadOnly} ${searchString}`}
        paging={{ isAllLoaded, status, loadMore: () => void dispatch(loadThreads()) }}
      />
    </ListColumn>
  );
}
