import { useEffect, useMemo, useState } from 'react';
import { MESSAGE_CONSTANTS } from '#core/constants/limits.ts';
import { loadMoreThreadMessages, loadThreadMessages, loadThreadMessagesIfNeeded } from '#core/messages/operations.ts';
import { selectActiveThreadMessages, selectMessageOffset, selectMessagesStatuses } from '#core/messages/selectors.ts';
import type { Message } from '#core/messages/types.ts';
import { useAppDispatch, useAppSelector } from '#core/store/hooks.ts';
import { RequestStatus } from '#core/store/requestStatus.ts';

const { FETCH_MESSAGE_ELEMENT_LIMIT } = MESSAGE_CONSTANTS;

/** The time of the last message of the page that follows the first `count`; empty if that page is the oldest. */
function findPageEnd(newestFirst: Message[], count: number): string {
  const end = count + FETCH_MESSAGE_ELEMENT_LIMIT;
  return end < newestFirst.length ? (newestFirst[end - 1]?.createdAt ?? '') : '';
}

/**
 * Loads the open conversation, and gives the messages to render, newest first. A conversation that was read to its
 * beginning before can have thousands in the store: these too are shown a page at a time, so that it opens at once.
 */
export function useShownMessages(threadId: string) {
  const dispatch = useAppDispatch();
  const stored = useAppSelector(selectActiveThreadMessages);
  const offset = useAppSelector(selectMessageOffset(threadId));
  const status = useAppSelector((state) => selectMessagesStatuses(state).fetchThreadMessages);
  const [shownSince, setShownSince] = useState(() => findPageEnd(stored, 0));
  const messages = useMemo(() => stored.filter(({ createdAt }) => createdAt >= shownSince), [stored, shownSince]);

  useEffect(() => {
    if (status === RequestStatus.IDLE) void dispatch(loadThreadMessagesIfNeeded(threadId));
  }, [dispatch, status, threadId]);

  const hasHidden = messages.length < stored.length;
  const showOlder = () => {
    setShownSince(findPageEnd(stored, messages.length));
    if (!hasHidden) void dispatch(loadMoreThreadMessages(threadId, offset));
  };

  return {
    messages,
    status,
    canShowOlder: hasHidden || (status === RequestStatus.SUCCEEDED && typeof offset === 'string'),
    showOlder,
    retry: () => (typeof offset === 'string' ? showOlder() : void dispatch(loadThreadMessages(threadId))),
  };
}
