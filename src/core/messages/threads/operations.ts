import { utcNowText } from '../../dates.ts';
import { handleApiError } from '../../http/handleApiError.ts';
import { awaitChange } from '../../http/lostAnswer.ts';
import { isLastPage } from '../../store/paging.ts';
import { RequestStatus } from '../../store/requestStatus.ts';
import type { AppThunk } from '../../store/types.ts';
import {
  markAllMessagesRead,
  removeThreadMessages,
  setDeleteThreadStatus,
  setFetchThreadMessagesStatus,
} from '../state.ts';
import { selectActiveThreadId, selectThreadByThreadId, selectThreadsState } from './selectors.ts';
import { addThreads, removeThreadsFromStore, setActiveThreadId, setThreadsStatus, updateThreads } from './state.ts';
import { prepareThreadSearch } from './threadSearch.ts';
import type { Thread } from './types.ts';

/** Loads the next page of conversations. Tells the user of a failure; the next call tries the same page again. */
export const loadThreads =
  (pageSize = 50): AppThunk<Promise<void>> =>
  async (dispatch, getState, { threadsService }) => {
    const { allLoaded, offset, statuses } = selectThreadsState(getState());
    if (allLoaded || statuses.fetchThreads === RequestStatus.LOADING) return;

    dispatch(setThreadsStatus('fetchThreads', RequestStatus.LOADING));
    try {
      const page = await threadsService.fetchThreads(offset, pageSize);
      dispatch(addThreads(page, isLastPage(page, pageSize)));
      prepareThreadSearch(page, getState());
      dispatch(setThreadsStatus('fetchThreads', RequestStatus.SUCCEEDED));
    } catch (error) {
      dispatch(setThreadsStatus('fetchThreads', RequestStatus.FAILED));
      handleApiError({ error });
    }
  };

/** Deletes conversations. A failure reaches the caller, who tells the user. */
export const deleteThreads =
  (threadIds: string[]): AppThunk<Promise<void>> =>
  async (dispatch, getState, { threadsService }) => {
    dispatch(setDeleteThreadStatus(RequestStatus.LOADING));
    try {
      const isGone = (threadId: string) => !selectThreadByThreadId(threadId)(getState());
      await awaitChange(threadsService.removeThreads(threadIds), () => threadIds.every(isGone));
    } catch (error) {
      dispatch(setDeleteThreadStatus(RequestStatus.FAILED));
      throw error;
    }
    // The messages page answers to a success by closing the open conversation, which may be another by now.
    const activeThreadId = selectActiveThreadId(getState());
    const isAnotherOpen = activeThreadId !== '' && !threadIds.includes(activeThreadId);
    dispatch(setDeleteThreadStatus(isAnotherOpen ? RequestStatus.IDLE : RequestStatus.SUCCEEDED));
    dispatch(removeThreadMessages(threadIds));
    dispatch(removeThreadsFromStore(threadIds));
  };

/** Opens a conversation; without an id, closes the open one. */
export const activateThread =
  (threadId: string): AppThunk =>
  (dispatch) => {
    dispatch(setActiveThreadId(threadId));
    if (!threadId) return;
    dispatch(setFetchThreadMessagesStatus(RequestStatus.IDLE));
    void dispatch(markOpenThreadRead(threadId));
  };

/** A failure is not shown, since the mark is sent again when the conversation is next opened. */
export const markOpenThreadRead =
  (threadId: string): AppThunk<Promise<void>> =>
  (dispatch) =>
    dispatch(markThreadsRead([threadId])).catch(() => {});

/**
 * Marks the open conversation read when the user comes back to the window, if messages have come to it meanwhile. One
 * that was only marked unread on another device stays so.
 */
export const readOpenThread = (): AppThunk => (dispatch, getState) => {
  const thread = selectThreadByThreadId(selectActiveThreadId(getState()))(getState());
  if (thread?.unreadMessages) void dispatch(markOpenThreadRead(thread.threadId));
};

/**
 * Messages that came after the read mark was sent stay unread. Once the mark's push has come, the count is already
 * right.
 */
function countStillUnread(before: Thread | undefined, now: Thread | undefined): number {
  const readCount = now?.markPushId === before?.markPushId ? (before?.unreadMessages ?? 0) : 0;
  return Math.max(0, (now?.unreadMessages ?? 0) - readCount);
}

/** Marks conversations read. A failure reaches the caller. */
export const markThreadsRead =
  (threadIds: string[]): AppThunk<Promise<void>> =>
  async (dispatch, getState, { threadsService }) => {
    const readThread = (threadId: string) => selectThreadByThreadId(threadId)(getState());
    const threadsBefore = threadIds.map(readThread);
    await threadsService.markThreadsAsRead(threadIds);

    const seenAt = utcNowText();
    const updates = threadIds.map((threadId, index) => ({
      threadId,
      seenAt,
      unreadMessages: countStillUnread(threadsBefore[index], readThread(threadId)),
    }));
    for (const threadId of threadIds) dispatch(markAllMessagesRead(threadId));
    dispatch(updateThreads(updates));
  };

/** Closes a conversation and shows it as unread at once. A failure takes the mark back and reaches the caller. */
export const markThreadUnread =
  (threadId: string): AppThunk<Promise<void>> =>
  async (dispatch, getState, { threadsService }) => {
    const readThread = () => selectThreadByThreadId(threadId)(getState());
    const markPushId = readThread()?.markPushId;
    dispatch(updateThreads([{ threadId, unreadMessages: 1 }]));
    dispatch(activateThread(''));
    try {
      const isPushed = () => readThread()?.markPushId !== markPushId && Boolean(readThread()?.unreadMessages);
      await awaitChange(threadsService.markThreadsAsUnread([threadId]), isPushed);
    } catch (error) {
      dispatch(updateThreads([{ threadId, unreadMessages: 0 }]));
      throw error;
    }
    // The answer to the read mark of its opening may have come in between. Open again, it is read.
    const isOpen = selectActiveThreadId(getState()) === threadId;
    if (!isOpen && !readThread()?.unreadMessages) dispatch(updateThreads([{ threadId, unreadMessages: 1 }]));
  };
