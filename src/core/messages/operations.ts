import { MESSAGE_CONSTANTS } from '../constants/limits.ts';
import { awaitChange } from '../http/lostAnswer.ts';
import { addPage, isLastPage } from '../store/paging.ts';
import { RequestStatus } from '../store/requestStatus.ts';
import type { AppThunk } from '../store/types.ts';
import { newestFirst } from './messageOrder.ts';
import { selectMessageOffsets, selectMessagesByThread, selectMessagesState } from './selectors.ts';
import {
  addOlderMessages,
  type MessageOffset,
  removeMessagesFromStore,
  removeThreadMessages,
  setDeleteThreadStatus,
  setFetchThreadMessagesStatus,
  setMessageOffset,
  setThreadMessages,
} from './state.ts';
import { selectActiveThreadId, selectThreadByThreadId } from './threads/selectors.ts';
import { removeThreadsFromStore, updateThreads } from './threads/state.ts';
import { toThreadPreview } from './threads/threadFromMessage.ts';
import type { Message } from './types.ts';
import { findUnpushedMessages, replaceUnansweredCopy } from './unansweredMessages.ts';

const { FETCH_MESSAGE_ELEMENT_LIMIT } = MESSAGE_CONSTANTS;

const getId = ({ id }: Message) => id;

/** The id after which the next older page begins, or `true` when this page is the oldest. */
const getNextOffset = (page: Message[], limit: number) => (isLastPage(page, limit) ? true : (page.at(-1)?.id ?? true));

/** Merges the newest page from the service with the messages that arrived or changed while it was loading. */
function mergeNews(page: Message[], before: Message[], now: Message[]): Message[] {
  const pageIds = new Set(page.map(getId));
  const idsBefore = new Set(before.map(getId));
  const unchanged = new Set(before);
  const news = now.filter(
    (message) => !unchanged.has(message) && (pageIds.has(message.id) || !idsBefore.has(message.id)),
  );
  return addPage(news, page, getId).sort(newestFirst);
}

/** The status belongs to the open conversation, so a late answer for another one must not change it. */
const setLoadingStatus =
  (threadId: string, status: RequestStatus): AppThunk =>
  (dispatch, getState) => {
    if (selectActiveThreadId(getState()) === threadId) dispatch(setFetchThreadMessagesStatus(status));
  };

/** Loads a conversation's newest messages; older ones that were loaded go. The status tells of a failure. */
export const loadThreadMessages =
  (threadId: string): AppThunk<Promise<void>> =>
  async (dispatch, getState, { messagesService }) => {
    const readMessages = () => selectMessagesByThread(getState())[threadId] ?? [];
    dispatch(setLoadingStatus(threadId, RequestStatus.LOADING));
    try {
      const before = readMessages();
      const page = await messagesService.fetchMessages({ threadId });
      // The conversation may have been deleted meanwhile.
      if (selectThreadByThreadId(threadId)(getState())) {
        const unpushed = findUnpushedMessages(page, readMessages());
        dispatch(setThreadMessages(threadId, mergeNews(page, before, readMessages())));
        for (const message of unpushed) dispatch(replaceUnansweredCopy(message));
        dispatch(setMessageOffset(threadId, getNextOffset(page, FETCH_MESSAGE_ELEMENT_LIMIT)));
      }
      dispatch(setLoadingStatus(threadId, RequestStatus.SUCCEEDED));
    } catch {
      dispatch(setLoadingStatus(threadId, RequestStatus.FAILED));
    }
  };

/** A conversation that is loaded to its oldest message is kept up to date by pushes alone. */
export const loadThreadMessagesIfNeeded =
  (threadId: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (selectMessageOffsets(getState())[threadId] !== true) await dispatch(loadThreadMessages(threadId));
  };

/** Loads the page of messages that were written before the one with the id `offset`. */
export const loadMoreThreadMessages =
  (
    threadId: string,
    offset: MessageOffset = true,
    limit: number = FETCH_MESSAGE_ELEMENT_LIMIT,
  ): AppThunk<Promise<void>> =>
  async (dispatch, getState, { messagesService }) => {
    if (offset === true) return;
    const readOffset = () => selectMessageOffsets(getState())[threadId];
    dispatch(setLoadingStatus(threadId, RequestStatus.LOADING));
    try {
      const offsetBefore = readOffset();
      const page = await messagesService.fetchMessages({ threadId, offset, limit });
      // If the conversation was opened again meanwhile, fewer messages are loaded, and this page would leave a gap.
      if (readOffset() === offsetBefore) {
        dispatch(setMessageOffset(threadId, getNextOffset(page, limit)));
        dispatch(addOlderMessages(threadId, page));
      }
      dispatch(setLoadingStatus(threadId, RequestStatus.SUCCEEDED));
    } catch {
      dispatch(setLoadingStatus(threadId, RequestStatus.FAILED));
    }
  };

/** Deletes messages. A failure reaches the caller, who tells the user. */
export const removeMessages =
  (messageIds: string[], threadId: string): AppThunk<Promise<void>> =>
  async (dispatch, getState, { messagesService }) => {
    const isGone = (id: string) => id in selectMessagesState(getState()).removedMessageIds;
    await awaitChange(messagesService.deleteMessages(messageIds), () => messageIds.every(isGone));
    dispatch(removeMessagesFromStore(messageIds));
    await dispatch(summarizeAfterDeletion(threadId));
  };

/** The newest message that is left now stands for the conversation. One without messages leaves the list. */
export const summarizeAfterDeletion =
  (threadId: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const readNewest = () => selectMessagesByThread(getState())[threadId]?.[0];
    const isLoadedWhole = () => selectMessageOffsets(getState())[threadId] === true;

    if (!readNewest() && !isLoadedWhole()) await dispatch(loadThreadMessages(threadId));
    const newest = readNewest();
    if (newest) {
      dispatch(updateThreads([{ threadId, ...toThreadPreview(newest) }]));
    } else if (isLoadedWhole()) {
      dispatch(removeThreadsFromStore([threadId]));
      dispatch(removeThreadMessages([threadId]));
      // The messages page answers by closing whichever conversation is open.
      if (selectActiveThreadId(getState()) === threadId) dispatch(setDeleteThreadStatus(RequestStatus.SUCCEEDED));
    }
  };
