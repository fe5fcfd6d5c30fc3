import { utcNowText } from '../dates.ts';
import { addMessageNotification } from '../interface/notifications-browser/operations.ts';
import { RequestStatus } from '../store/requestStatus.ts';
import type { AppThunk } from '../store/types.ts';
import { summarizeAfterDeletion } from './operations.ts';
import { selectMessagesByThread } from './selectors.ts';
import {
  removeMessagesFromStore,
  removeThreadMessages,
  setDeleteThreadStatus,
  setPubNubMessageAddStatus,
} from './state.ts';
import { addMessageToThread, addThreadFromMessage } from './threads/newMessages.ts';
import { activateThread, markOpenThreadRead } from './threads/operations.ts';
import { selectActiveThreadId, selectThreadByThreadId } from './threads/selectors.ts';
import { removeThreadsFromStore, updateThreads } from './threads/state.ts';
import type { Thread } from './threads/types.ts';
import type { Message } from './types.ts';

/** A page of conversations can bring the news of a message before its push does. */
const isSummarizedBy = (thread: Thread, { id, createdAt, body }: Message) =>
  thread.id === id || (thread.createdAt === createdAt && thread.body === body);

/** Takes in a message that is new, or that has changed. */
export const addPushedMessage =
  ({ message }: { message: Message }): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (message.silent) return;

    const { threadId, incoming } = message;
    const thread = selectThreadByThreadId(threadId)(getState());
    const isLoaded = selectMessagesByThread(getState())[threadId]?.some(({ id }) => id === message.id);
    if (thread && (isLoaded || isSummarizedBy(thread, message))) {
      dispatch(addMessageToThread(message));
      return;
    }

    if (incoming) {
      dispatch(addMessageNotification({ sourcePhoneNumber: message.sourcePhoneNumber, body: message.body }));
    }
    if (!thread) {
      dispatch(addThreadFromMessage(message));
      return;
    }
    const isOpen = selectActiveThreadId(getState()) === threadId;
    const { unreadMessages = 0 } = thread;
    dispatch(addMessageToThread(message, incoming && !isOpen ? { unreadMessages: unreadMessages + 1 } : {}));
    dispatch(setPubNubMessageAddStatus(RequestStatus.SUCCEEDED));
    if (isOpen) await dispatch(markOpenThreadRead(threadId));
  };

/** Messages were deleted on another device. */
export const removePushedMessages =
  ({ messageIds }: { messageIds: string[] }): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const removedIds = new Set(messageIds);
    const affectedThreads = Object.entries(selectMessagesByThread(getState())).filter(([, messages]) =>
      messages.some(({ id }) => removedIds.has(id)),
    );
    dispatch(removeMessagesFromStore(messageIds));
    await Promise.all(affectedThreads.map(([threadId]) => dispatch(summarizeAfterDeletion(threadId))));
  };

/** Conversations were deleted on another device. Only the open one closes with them. */
export const removePushedThreads =
  ({ threadIds }: { threadIds: string[] }): AppThunk =>
  (dispatch, getState) => {
    dispatch(removeThreadMessages(threadIds));
    dispatch(removeThreadsFromStore(threadIds));
    if (threadIds.includes(selectActiveThreadId(getState()))) {
      dispatch(activateThread(''));
      dispatch(setDeleteThreadStatus(RequestStatus.IDLE));
    }
  };

/** Conversations were read on another device. */
export const markPushedThreadsRead = ({ threadIds }: { threadIds: string[] }) => {
  const seenAt = utcNowText();
  return updateThreads(threadIds.map((threadId) => ({ threadId, seenAt, unreadMessages: 0 })));
};

/** Conversations were marked unread on another device. */
export const markPushedThreadsUnread =
  ({ threadIds }: { threadIds: string[] }): AppThunk =>
  (dispatch, getState) => {
    const closedThreadIds = threadIds.filter((threadId) => threadId !== selectActiveThreadId(getState()));
    if (closedThreadIds.length > 0) {
      dispatch(updateThreads(closedThreadIds.map((threadId) => ({ threadId, unreadMessages: 1 }))));
    }
  };
