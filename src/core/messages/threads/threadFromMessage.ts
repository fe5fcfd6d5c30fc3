/*
 * Builds a conversation entry, or just its preview, from a message; a new entry starts with 1
 * unread for an incoming message and 0 for an outgoing one.
 */
import type { Message } from '../types.ts';
import type { Thread, ThreadPreview } from './types.ts';

/**
 * Picks the fields by name, so a whole message can be passed without its `id` slipping into a
 * thread update.
 */
export const toThreadPreview = ({ body, createdAt, type, linkSafetyResults }: ThreadPreview): ThreadPreview => ({
  body,
  createdAt,
  type,
  linkSafetyResults,
});

/** The conversation that a first message begins. */
export const toThread = (message: Message): Thread => ({
  ...toThreadPreview(message),
  id: message.id,
  threadId: message.threadId,
  incoming: message.incoming,
  sourceCategoryId: message.sourceCategoryId,
  targetCategoryId: message.targetCategoryId,
  sourcePhoneNumber: message.sourcePhoneNumber,
  targetPhoneNumber: message.targetPhoneNumber,
  targetPhoneNumbers: message.targetPhoneNumbers,
  group: message.group,
  creatorId: message.creatorId,
  sms: message.sms,
  mms: message.mms,
  unreadMessages: message.incoming ? 1 : 0,
  seenAt: message.seenAt ?? '',
});
