import type { AppThunk } from '../../store/types.ts';
import { isOlder } from '../messageOrder.ts';
import { selectThreadMessages } from '../selectors.ts';
import { addNewerMessages, addThreadMessages } from '../state.ts';
import type { Message } from '../types.ts';
import { selectThreadByThreadId } from './selectors.ts';
import { addThreads, updateThreads } from './state.ts';
import { toThread, toThreadPreview } from './threadFromMessage.ts';
import type { Thread } from './types.ts';

/** Adds a message to a listed conversation, or takes in what has changed of it. The preview never goes back in time. */
export const addMessageToThread =
  (message: Message, threadChanges: Partial<Thread> = {}): AppThunk =>
  (dispatch, getState) => {
    const { threadId } = message;
    dispatch(addNewerMessages(threadId, [message]));
    const [newest] = selectThreadMessages(threadId)(getState());
    const thread = selectThreadByThreadId(threadId)(getState());
    const isPreview = newest?.id === message.id && !(thread && isOlder(newest, thread));
    dispatch(updateThreads([{ threadId, ...(isPreview && toThreadPreview(newest)), ...threadChanges }]));
  };

/** Lists the conversation that a message begins, or brings back. */
export const addThreadFromMessage =
  (message: Message): AppThunk =>
  (dispatch) => {
    dispatch(addThreads([toThread(message)]));
    dispatch(addThreadMessages(message));
  };
