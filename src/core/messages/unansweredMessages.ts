import type { AppThunk } from '../store/types.ts';
import { isOlder } from './messageOrder.ts';
import { selectMessagesState, selectThreadMessages } from './selectors.ts';
import { removeMessagesFromStore, setMessageUnclaimed } from './state.ts';
import { updateThreads } from './threads/state.ts';
import { toThreadPreview } from './threads/threadFromMessage.ts';
import { type Message, MessageType } from './types.ts';

/*
 * The service may take a message and its answer may get lost. Only the message's push, or a page that holds it, then
 * tells that it went out. That can come before or after the request fails.
 */

/** To be called before a message is sent. Returns the function that finds its push, if that has come since. */
export const watchForPushOf =
  ({ threadId, type, body }: Message): AppThunk<() => Message | undefined> =>
  (_dispatch, getState) => {
    const readUnclaimedIds = () => selectMessagesState(getState()).unclaimedIds;
    const earlierIds = readUnclaimedIds();
    const isNewPush = (id: string) => readUnclaimedIds().includes(id) && !earlierIds.includes(id);
    // The body of a file is its address, which only the service knows.
    const isAlike = (held: Message) => held.type === type && (type !== MessageType.TEXT || held.body === body);
    return () => selectThreadMessages(threadId)(getState()).find((held) => isAlike(held) && isNewPush(held.id));
  };

/** Lets a pushed outgoing message take the place of its failed copy. Without one it is kept for a sending under way. */
export const replaceUnansweredCopy =
  (pushed: Message): AppThunk =>
  (dispatch, getState) => {
    const { id, threadId, body } = pushed;
    const readMessages = () => selectThreadMessages(threadId)(getState());
    const copy = readMessages().findLast((held) => held.unansweredSource && held.body === body);
    if (!copy) {
      dispatch(setMessageUnclaimed(id, true));
      return;
    }
    dispatch(removeMessagesFromStore([copy.id]));
    // The copy carried the time of this machine, which may be later than that of the service.
    const [newest = pushed] = readMessages();
    dispatch(updateThreads([{ threadId, ...toThreadPreview(newest) }]));
  };

/** The outgoing messages of a page whose pushes are still to come: they are newer than all that is held here. */
export function findUnpushedMessages(page: Message[], held: Message[]): Message[] {
  const newest = held.find(({ failedToSend }) => !failedToSend);
  const isHeld = (message: Message) => held.some(({ id }) => id === message.id);
  return newest ? page.filter((message) => !message.incoming && !isOlder(message, newest) && !isHeld(message)) : [];
}
