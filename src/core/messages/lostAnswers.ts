import { gotNoAnswer } from '../http/errors.ts';
import { UNREADABLE_ANSWER } from '../http/readAnswer.ts';
import type { AppThunk } from '../store/types.ts';
import { selectMessagesState, selectThreadMessages } from './selectors.ts';
import { removeMessagesFromStore, setMessageUnclaimed } from './state.ts';
import { updateThreads } from './threads/state.ts';
import { toThreadPreview } from './threads/threadFromMessage.ts';
import type { Message } from './types.ts';

/*
 * The service may take a text and its answer may get lost. Only the text's push then tells that it went out. That push
 * can come before or after the request fails.
 */

/** Tells whether the service may have taken a text although its request failed. */
export const isAnswerLost = (error: unknown): boolean => gotNoAnswer(error) || error === UNREADABLE_ANSWER;

/** To be called before a text is sent. Returns the function that finds the text's push, if that has come since. */
export const watchForPushOf =
  ({ threadId, body }: Message): AppThunk<() => Message | undefined> =>
  (_dispatch, getState) => {
    const readUnclaimedIds = () => selectMessagesState(getState()).unclaimedIds;
    const earlierIds = readUnclaimedIds();
    const isNewPush = (id: string) => readUnclaimedIds().includes(id) && !earlierIds.includes(id);
    return () => selectThreadMessages(threadId)(getState()).find((held) => held.body === body && isNewPush(held.id));
  };

/** Lets a pushed outgoing message take the place of its failed copy. Without one it is kept for a sending under way. */
export const replaceUnansweredCopy =
  (pushed: Message): AppThunk =>
  (dispatch, getState) => {
    const { id, threadId, body } = pushed;
    const readMessages = () => selectThreadMessages(threadId)(getState());
    const copy = readMessages().findLast((held) => held.isUnanswered && held.body === body);
    if (!copy) {
      dispatch(setMessageUnclaimed(id, true));
      return;
    }
    dispatch(removeMessagesFromStore([copy.id]));
    // The copy carried the time of this machine, which may be later than that of the service.
    const [newest = pushed] = readMessages();
    dispatch(updateThreads([{ threadId, ...toThreadPreview(newest) }]));
  };
