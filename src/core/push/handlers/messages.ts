import {
  addPushedMessage,
  changePushedMessage,
  markPushedThreadsRead,
  markPushedThreadsUnread,
  removePushedMessages,
  removePushedThreads,
} from '../../messages/pushedMessages.ts';
import { readMessageChanges } from '../../messages/readers.ts';
import type { PushedMessage } from '../../messages/types.ts';
import { readIds, readKey, readPayload } from './payloads.ts';

const readPushedMessage = (payload: unknown): PushedMessage => ({
  id: readKey('id', payload),
  threadId: readKey('threadId', payload),
  ...readPayload(readMessageChanges, payload),
});

export const pubNubMessageHandlerMessagesNewMessage = (payload: unknown) =>
  addPushedMessage({ message: readPushedMessage(payload) });
export const pubNubMessageHandlerMessagesCreateMessage = pubNubMessageHandlerMessagesNewMessage;
export const pubNubMessageHandlerMessagesChangeMessage = (payload: unknown) =>
  changePushedMessage({ message: readPushedMessage(payload) });

export const pubNubMessageHandlerMessagesDeleteMessage = (payload: unknown) =>
  removePushedMessages({ messageIds: readIds(payload) });

export const pubNubMessageHandlerMessagesDeleteThread = (payload: unknown) =>
  removePushedThreads({ threadIds: readIds(payload) });
export const pubNubMessageHandlerMessagesReadThread = (payload: unknown) =>
  markPushedThreadsRead({ threadIds: readIds(payload) });
export const pubNubMessageHandlerMessagesUnreadThread = (payload: unknown) =>
  markPushedThreadsUnread({ threadIds: readIds(payload) });
