/*
 * Reads the messages slice of the root state, from the whole slice down to the list, unsent file
 * or paging offset of one conversation; those that take an id return a selector for it.
 */
import type { RootState } from '../store/rootReducer.ts';
import { selectActiveThreadId } from './threads/selectors.ts';
import type { Message } from './types.ts';

/**
 * One shared array, so that a conversation with nothing loaded gives the same reference at each
 * call and does not look changed to code that compares by identity.
 */
const NO_MESSAGES: Message[] = [];

export const selectMessagesState = (state: RootState) => state.messages;
export const selectMessagesByThread = (state: RootState) => selectMessagesState(state).data;
export const selectMessagesStatuses = (state: RootState) => selectMessagesState(state).statuses;

/** What is loaded of a conversation, newest first. */
export const selectThreadMessages = (threadId: string) => (state: RootState) =>
  selectMessagesByThread(state)[threadId] ?? NO_MESSAGES;

export const selectUnsentFile = (threadId: string) => (state: RootState) =>
  selectMessagesState(state).unsentFiles[threadId];

/** What is loaded of the open conversation, newest first. */
export const selectActiveThreadMessages = (state: RootState) =>
  selectThreadMessages(selectActiveThreadId(state))(state);

export const selectMessageOffsets = (state: RootState) => selectMessagesState(state).messageOffsets;
export const selectMessageOffset = (threadId?: string) => (state: RootState) =>
  threadId === undefined ? undefined : selectMessageOffsets(state)[threadId];
