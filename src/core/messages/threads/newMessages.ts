import type { AppThunk } from '../../store/types.ts';
import { selectMessagesByThread } from '../selectors.ts';
import { addNewerMessages, addThreadMessages } from '../state.ts';
import type { Message } from '../types.ts';
import { addThreads, updateThreads } from './state.ts';
import { toThread, toThreadPreview } from './threadFromMessage.ts';
import type { Thread } from './types.ts';

/** Adds a message to a listed conversation, or takes in what has changed of it. */
export const addMessageToThread =
  (message: Message, threadChanges: Partial<Thread> = {}): AppThunk =>
  (dispatch, getState) => {
    const { threadId } = message;
    dispatch(addNewerMessages(threadId, [message]));
    const newest = selectMessagesByThread(getState())[threadId]?.[0];
    if (newest?.id === message.id) {
      dispatch(updateThreads([{ threadId, ...toThreadPreview(newest), ...threadChanges }]));
    }
  };

/** Lists the conversation that a message begins, or brings back. */
export const addThreadFromMessage =
  (message: Message): AppThunk =>
  (dispatch) => {
    dispatch(addThreads([toThread(message)]));
    dispatch(addThreadMessages(message));
  };
