import { utcNowText } from '../dates.ts';
import { generateRandomId } from '../ids.ts';
import { addMessageNotification } from '../interface/notifications-browser/operations.ts';
import { translate } from '../intl.ts';
import { RequestStatus } from '../store/requestStatus.ts';
import type { RootState } from '../store/rootReducer.ts';
import type { AppThunk } from '../store/types.ts';
import { getMessageExcerptId, isMediaType } from './mediaExcerpts.ts';
import { isOlder } from './messageOrder.ts';
import { summarizeAfterDeletion } from './operations.ts';
import { completeMessage } from './readers.ts';
import { selectMessagesState, selectThreadMessages } from './selectors.ts';
import {
  removeMessagesFromStore,
  removeThreadMessages,
  setDeleteThreadStatus,
  setPubNubMessageAddStatus,
} from './state.ts';
import { addMessageToThread, addThreadFromMessage } from './threads/newMessages.ts';
import { activateThread, markOpenThreadRead } from './threads/operations.ts';
import { refreshThreads } from './threads/refreshThreads.ts';
import { selectActiveThreadId, selectThreadByThreadId } from './threads/selectors.ts';
import { removeThreadsFromStore, updateThreads } from './threads/state.ts';
import { toThreadPreview } from './threads/threadFromMessage.ts';
import type { Thread } from './threads/types.ts';
import type { Message, PushedMessage } from './types.ts';
import { replaceUnansweredCopy } from './unansweredMessages.ts';

/** A page of conversations can bring the news of a message before its push does. */
const isSummarizedBy = (thread: Thread, { id, createdAt, body }: Message) =>
  thread.id === id || (thread.createdAt === createdAt && thread.body === body);

const findLoaded = ({ id, threadId }: PushedMessage, state: RootState) =>
  selectThreadMessages(threadId)(state).find((message) => message.id === id);

/** Takes in a new message. Where only the service knows the unread count, it is asked. */
export const addPushedMessage =
  ({ message: pushed }: { message: PushedMessage }): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (pushed.silent) return;

    const loaded = findLoaded(pushed, getState());
    const message = completeMessage({ ...loaded, ...pushed });
    const { threadId, incoming, sourcePhoneNumber, type } = message;
    const thread = selectThreadByThreadId(threadId)(getState());
    const isOpen = selectActiveThreadId(getState()) === threadId;
    const isSeen = isOpen && document.hasFocus();
    // A refresh of the list leaves the unread count of the open conversation to the pushes of its messages.
    const isNew = !thread || !(loaded || (!isOpen && isSummarizedBy(thread, message)));
    const unreadMessages = thread?.unreadMessages ?? 0;

    // If an answer brought the unread message before its push, the user has not been notified yet.
    if (incoming && (isNew || (!loaded && unreadMessages > 0))) {
      // The body of a picture or a sound is its address.
      const body = isMediaType(type) ? translate(getMessageExcerptId(type)) : message.body;
      dispatch(addMessageNotification({ sourcePhoneNumber, body }));
    }
    if (thread) {
      dispatch(addMessageToThread(message, isNew && incoming && !isSeen ? { unreadMessages: unreadMessages + 1 } : {}));
      if (isNew) dispatch(setPubNubMessageAddStatus(RequestStatus.SUCCEEDED));
    } else {
      dispatch(addThreadFromMessage(message));
    }
    if (!incoming && !loaded) dispatch(replaceUnansweredCopy(message));

    if (thread && isSeen && (isNew || incoming)) await dispatch(markOpenThreadRead(threadId));
    else if (!thread || (incoming && !isNew)) await dispatch(refreshThreads());
  };

/** Takes in what has changed of a message, as when the check of its links has ended. */
export const changePushedMessage =
  ({ message: pushed }: { message: PushedMessage }): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (pushed.silent) return;

    const thread = selectThreadByThreadId(pushed.threadId)(getState());
    if (!thread) return dispatch(refreshThreads());

    const loaded = findLoaded(pushed, getState());
    const { createdAt } = pushed;
    if (loaded) dispatch(addMessageToThread({ ...loaded, ...pushed }));
    else if (createdAt === thread.createdAt)
      dispatch(updateThreads([{ threadId: thread.threadId, ...toThreadPreview({ ...thread, ...pushed }) }]));
    else if (createdAt && isOlder(thread, { createdAt })) await dispatch(addPushedMessage({ message: pushed }));
  };

/** Messages were deleted on another device. One that is unknown here may be the preview of any conversation. */
export const removePushedMessages =
  ({ messageIds }: { messageIds: string[] }): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { data, removedMessageIds } = selectMessagesState(getState());
    const removedIds = new Set(messageIds.filter((id) => !removedMessageIds[id]));
    const loaded = Object.values(data).flatMap((messages) => messages.filter(({ id }) => removedIds.has(id)));
    const threadIds = new Set(loaded.map(({ threadId }) => threadId));
    dispatch(removeMessagesFromStore(messageIds));
    await Promise.all([
      ...[...threadIds].map((threadId) => dispatch(summarizeAfterDeletion(threadId))),
      loaded.length < removedIds.size && dispatch(refreshThreads()),
    ]);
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
  const markPushId = generateRandomId();
  return updateThreads(threadIds.map((threadId) => ({ threadId, seenAt, markPushId, unreadMessages: 0 })));
};

/** Conversations were marked unread on another device. */
export const markPushedThreadsUnread =
  ({ threadIds }: { threadIds: string[] }): AppThunk =>
  (dispatch, getState) => {
    const closedThreadIds = threadIds.filter((threadId) => threadId !== selectActiveThreadId(getState()));
    if (closedThreadIds.length > 0) {
      const markPushId = generateRandomId();
      dispatch(updateThreads(closedThreadIds.map((threadId) => ({ threadId, markPushId, unreadMessages: 1 }))));
    }
  };
