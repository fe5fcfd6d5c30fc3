import {
  addPushedMessage,
  markPushedThreadsRead,
  markPushedThreadsUnread,
  removePushedMessages,
  removePushedThreads,
} from '../../messages/pushedMessages.ts';
import type { Message } from '../../messages/types.ts';
import { readIds, readRecord } from './payloads.ts';

export const pubNubMessageHandlerMessagesNewMessage = (payload: unknown) =>
  addPushedMessage({ message: readRecord<Message>(payload) });
export const pubNubMessageHandlerMessagesCreateMessage = pubNubMessageHandlerMessagesNewMessage;
export const pubNubMessageHandlerMessagesChangeMessage = pubNubMessageHandlerMessagesNewMessage;

export const pubNubMessageHandlerMessagesDeleteMessage = (payload: unknown) =>
  removePushedMessages({ messageIds: readIds(payload) });

export const pubNubMessageHandlerMessagesDeleteThread = (payload: unknown) =>
  removePushedThreads({ threadIds: readIds(payload) });
export const pubNubMessageHandlerMessagesReadThread = (payload: unknown) =>
  markPushedThreadsRead({ threadIds: readIds(payload) });
export const pubNubMessageHandlerMessagesUnreadThread = (payload: unknown) =>
  markPushedThreadsUnread({ threadIds: readIds(payload) });
