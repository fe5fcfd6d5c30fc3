/*
 * Turns the service's answers and pushes into the thread and message records that the store works
 * with. Both kinds are built from one shared table of field readers, so a field that they have in
 * common is read alike. Full records need their ids and then pass a step that fills in a missing
 * time. Changes are read by the message table alone, and a push is completed from the defaults of
 * that same table.
 */
import { utcNowText } from '../dates.ts';
import {
  asBoolean,
  asId,
  asNumber,
  asText,
  asTime,
  changesOf,
  defaultsOf,
  type Fields,
  listOf,
  oneOf,
  type Reader,
  recordOf,
  required,
  withDefault,
} from '../readers.ts';
import type { Thread } from './threads/types.ts';
import {
  type LinkSafetyResults,
  type Message,
  MessageType,
  type PushedMessage,
  type SentMessage,
  type UploadSlot,
} from './types.ts';

const readLinkCheck = recordOf<LinkSafetyResults['results'][number]>({
  url: required(asText),
  status: required(asText),
});

/** What a message has in common with the entry of its conversation. */
const SHARED_FIELDS: Fields<Omit<Thread, 'id' | 'threadId' | 'unreadMessages' | 'markPushId'>> = {
  incoming: withDefault(asBoolean, false),
  sourceCategoryId: withDefault(asText, ''),
  targetCategoryId: withDefault(asText, ''),
  sourcePhoneNumber: withDefault(asText, ''),
  targetPhoneNumber: withDefault(asText, ''),
  targetPhoneNumbers: listOf(asId),
  group: withDefault(asBoolean, false),
  creatorId: withDefault(asText, ''),
  sms: withDefault(asBoolean, false),
  mms: withDefault(asBoolean, false),
  type: withDefault(oneOf(MessageType), MessageType.TEXT),
  body: withDefault(asText, ''),
  createdAt: withDefault(asTime, ''),
  linkSafetyResults: recordOf<LinkSafetyResults>({ results: withDefault(listOf(readLinkCheck), []) }),
  seenAt: asText,
};

/**
 * Kept out of the field tables, so that neither the defaults nor the reader of changes deals in
 * ids.
 */
const KEYS = { id: required(asId), threadId: required(asId) };
const MESSAGE_FIELDS: Fields<Omit<Message, 'id' | 'threadId' | 'unansweredSource'>> = {
  ...SHARED_FIELDS,
  videoThumbnail: asText,
  failedToSend: asBoolean,
  silent: asBoolean,
};
const MESSAGE_DEFAULTS = defaultsOf(MESSAGE_FIELDS);

/** Lists are sorted and grouped by time, so a record without one gets the time of its arrival. */
const withTime = <Item extends { createdAt: string }>(item: Item): Item =>
  item.createdAt ? item : { ...item, createdAt: utcNowText() };

/**
 * A falsy result of `read` is handed on as it is, so `withTime` gets only an item that is there.
 */
const timed =
  <Item extends { createdAt: string }>(read: Reader<Item>): Reader<Item> =>
  (value) => {
    const item = read(value);
    return item && withTime(item);
  };

export const readThread: Reader<Thread> = timed(
  recordOf<Omit<Thread, 'markPushId'>>({ ...KEYS, ...SHARED_FIELDS, unreadMessages: asNumber }),
);
export const readMessage: Reader<Message> = timed(
  recordOf<Omit<Message, 'unansweredSource'>>({ ...KEYS, ...MESSAGE_FIELDS }),
);
/**
 * Not wrapped in `timed`: a change that leaves out `createdAt` would otherwise replace the real
 * time of the message with the present one when it is merged.
 */
export const readMessageChanges = changesOf(MESSAGE_FIELDS);

/** Gives each field that a push left out its default. */
export const completeMessage = (message: PushedMessage): Message => withTime({ ...MESSAGE_DEFAULTS, ...message });

/**
 * Only the id must be there. The sender falls back on the time of its own draft if the answer has
 * none.
 */
export const readSentMessage = recordOf<SentMessage>({
  id: required(asId),
  createdAt: asTime,
  contentUrl: asText,
  videoThumbnail: asText,
});

export const readUploadSlot = recordOf<UploadSlot>({ preSignedUrl: required(asId), generatedId: required(asId) });
