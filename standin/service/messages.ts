/*
 * Handles conversations and their messages: listing, sending, deleting and marking as read. A sent
 * message is paid for, put into the sender's conversation by `addMessage`, and then handed to
 * `deliverMessage` once for each receiver. If the receiving number belongs to a user of this
 * service, it goes through `addMessage` again on that account; otherwise it lands in the inbox of
 * an outside phone. Conversations keep their newest message first, and both the thread list and
 * the paging build on that order.
 */
import type { Category } from '#core/categories/types.ts';
import type { Thread } from '#core/messages/threads/types.ts';
import type { Message, MessageType } from '#core/messages/types.ts';
import type { Account } from './accounts.ts';
import { type Conversation, createMessage, describePicture } from './demo/messages.ts';
import { createFile } from './files.ts';
import { findOwner, isBlocked, type Route } from './owners.ts';
import { findRecord, pageAfter } from './records.ts';
import { type Context, Refusal, type Requests } from './requests.ts';
import type { ServiceState } from './state.ts';

interface PageQuery {
  offset?: string;
  /**
   * Comes from the query string as text, hence the `Number(limit)` in the handlers.
   */
  limit: string;
}
interface Ids {
  ids: string[];
}
interface MessageToSend {
  threadId: string;
  messageType: MessageType;
  content: string;
}

type MessageContent = Pick<Message, 'type' | 'body' | 'videoThumbnail'>;

/**
 * Taken once for each message sent, however many receivers the conversation has.
 */
const CREDITS_PER_SMS = 0.05;

/** The entry of a conversation in the list; it has an id of its own. */
function toThread({ threadId, messages, unreadMessages, seenAt }: Conversation): Thread[] {
  // The first message is the latest one, because `addMessage` inserts at the front.
  const [latest] = messages;
  // A conversation without messages gives no entry, so one just begun by `get-thread-id` stays out
  // of the list until something is written in it.
  return latest ? [{ ...latest, id: `entry-${threadId}`, unreadMessages, seenAt }] : [];
}

/**
 * Newest first. `flatMap` makes a new array, so the sorting leaves the account's own order alone.
 */
const listThreads = (conversations: Conversation[]) =>
  conversations.flatMap(toThread).sort((first, second) => Date.parse(second.createdAt) - Date.parse(first.createdAt));

/**
 * Searches only the account of the request, so the thread id of another user is refused like an
 * unknown one.
 */
function findConversation({ account }: Context, threadId: string): Conversation {
  const conversation = account.conversations.find((known) => known.threadId === threadId);
  if (!conversation) throw new Refusal(209, { code: 'request.invalid', description: `There is no thread ${threadId}` });
  return conversation;
}

/** Takes one message off the plan of the number, or its price off the credits. */
function payForMessage({ account: { billing, statistics } }: Context, categoryId: string) {
  const plan = statistics.find((plan) => plan.categoryId === categoryId);
  // A plan with 0 messages left counts the same as no plan: both go on to the credits.
  if (plan?.remainingSms) {
    plan.remainingSms -= 1;
  } else {
    // Credits are used only if the user has allowed it for this number. Both checks come before
    // the subtraction, so a refused message costs nothing; with 0.04 credits left, for example,
    // the balance stays at 0.04.
    if (!billing.smsForCredits.includes(categoryId)) throw new Refusal(209, { code: 'sms-limit-use-credits' });
    if (billing.credits < CREDITS_PER_SMS) throw new Refusal(209, { code: 'out-of-credits' });
    billing.credits -= CREDITS_PER_SMS;
  }
}

/** Puts a message into its conversation, and shows it on all devices. */
export function addMessage(
  { account, push }: Pick<Context, 'account' | 'push'>,
  conversation: Conversation,
  content: Pick<Message, 'incoming' | 'body'> & Partial<Message>,
): Message {
  const category = findRecord(account.categories, conversation.categoryId);
  // `content` is spread last, so a caller can replace the new id and the time.
  const message = createMessage(
    { ...conversation, ownNumber: category.virtualPhoneNumber.number.replace('+', '') },
    { id: crypto.randomUUID(), createdAt: new Date().toISOString(), ...content },
  );
  // Must go to the front: `toThread` reads the first message as the latest.
  conversation.messages.unshift(message);
  if (content.incoming) conversation.unreadMessages += 1;
  push('MESSAGE', message);
  return message;
}

/** The conversation of a user's number with these people; begun if there is none. */
function openConversation({ conversations }: Account, categoryId: string, phoneNumbers: string[]): Conversation {
  // The order of the people does not matter: ["2", "1"] and ["1", "2"] both join to "1,2".
  // `toSorted` works on copies, so the stored order stays as it was.
  const known = conversations.find(
    (other) =>
      other.categoryId === categoryId && other.phoneNumbers.toSorted().join() === phoneNumbers.toSorted().join(),
  );
  if (known) return known;
  const begun = {
    threadId: crypto.randomUUID(),
    phoneNumbers,
    categoryId,
    messages: [],
    unreadMessages: 0,
    seenAt: '',
  };
  conversations.push(begun);
  return begun;
}

export const describeContent = (type: MessageType, body: string): MessageContent =>
  type === 'IMAGE' ? describePicture(body) : { type, body };

/** An address counts as malicious or suspicious if its host begins with that word. */
function checkLinks(text: string): Message['linkSafetyResults'] {
  // Matches only at the start of the text or after white space, with or without http(s). The last
  // character must be a word character or a slash, which leaves off closing punctuation: "see
  // malicious.example/a." gives the url "malicious.example/a" and the status "MALICIOUS".
  const flagged = text.matchAll(/(?<!\S)(?:https?:\/\/)?(malicious|suspicious)\.\S*[\w/]/gi);
  const results = [...flagged].map(([url, verdict = '']) => ({ url, status: verdict.toUpperCase() }));
  // Without a flagged link the field is undefined, not an empty list.
  return results.length > 0 ? { results } : undefined;
}

/** Whether the number takes such messages. A landline takes none. */
function canReceive({ active, messageEnabled, virtualPhoneNumber }: Category, type: MessageType): boolean {
  // Texts depend on `smsSupported`, all other types on `mmsSupported`.
  const { smsSupported, mmsSupported } = virtualPhoneNumber;
  return active && messageEnabled && (type === 'TEXT' ? smsSupported : mmsSupported);
}

/** Brings a message to a phone, or to the user who has the number. Returns whether it arrived. */
export function deliverMessage(service: ServiceState, { from, to }: Route, content: MessageContent): boolean {
  // `findOwner` compares bare digits, so `to` must come without a plus sign or spaces.
  const owner = findOwner(service, to);
  if (!owner) {
    service.inboxes.add(to, { from, ...content });
    return true;
  }
  const { account, category } = owner;
  // Here nothing is stored or pushed on the receiver's side; the caller learns of it only from the
  // returned false.
  if (!canReceive(category, content.type) || isBlocked(account, from)) return false;
  // The push goes to the receiver's account, not to that of the request. The conversation is with
  // the sender alone, even if the message was sent to a group.
  addMessage(
    { account, push: (...push) => account.pushes.add(...push) },
    openConversation(account, category.id, [from]),
    {
      ...content,
      incoming: true,
      linkSafetyResults: checkLinks(content.body),
    },
  );
  return true;
}

export const messageRequests: Requests = {
  'GET /mobile/v4/retrieve-threads': ({ offset, limit }: PageQuery, { account }) =>
    pageAfter(listThreads(account.conversations), offset, Number(limit)),

  'GET /mobile/v4/retrieve-thread-messages': ({ threadId, offset, limit }: PageQuery & { threadId: string }, context) =>
    pageAfter(findConversation(context, threadId).messages, offset, Number(limit)),

  'POST /mobile/v5/get-thread-id': (
    { creator, receiver }: { creator: { categoryId: string }; receiver: { phoneNumbers: string[] } },
    { account },
  ) => {
    // Reduced to digits, so "+44 20" becomes "4420", the form in which `openConversation` and
    // `findOwner` compare numbers.
    const phoneNumbers = receiver.phoneNumbers.map((number) => number.replace(/\D/g, ''));
    const conversation = openConversation(account, creator.categoryId, phoneNumbers);
    return { threadId: conversation.threadId, group: phoneNumbers.length > 1 };
  },

  'GET /mobile/v4/generate-message-content-url': (
    { contentType, messageType }: { contentType: string; messageType: MessageType },
    { service },
  ) => {
    // A video needs a second upload for its JPEG thumbnail; the video itself comes first in the
    // answer.
    const contentTypes = messageType === 'VIDEO' ? [contentType, 'image/jpeg'] : [contentType];
    return contentTypes.map((type) => {
      const { id, address } = createFile(service, type);
      return { preSignedUrl: address, generatedId: id };
    });
  },

  'POST /mobile/v4/send-message': ({ threadId, messageType, content }: MessageToSend, context) => {
    const conversation = findConversation(context, threadId);
    // For a picture or video, `content` is the id of an uploaded file; for a text it is the text
    // itself.
    const file = context.service.files.get(content);
    // Stands before the payment, so a message whose file has not been uploaded costs nothing.
    if (messageType !== 'TEXT' && !file?.bytes) throw new Refusal(209, { code: 'request.invalid' });
    payForMessage(context, conversation.categoryId);
    const sent = describeContent(messageType, file?.address ?? content);
    const { id, createdAt, sourcePhoneNumber } = addMessage(context, conversation, { incoming: false, ...sent });
    // The result is not used: sending succeeds, and stays paid, even if a receiver has blocked the
    // number.
    for (const to of conversation.phoneNumbers) deliverMessage(context.service, { from: sourcePhoneNumber, to }, sent);
    return { id, createdAt, contentUrl: file?.address, videoThumbnail: sent.videoThumbnail };
  },
  'POST /mobile/update-send-sms-for-credits': (
    { smsForCredits, categoryId }: { smsForCredits: boolean; categoryId: string },
    { account: { billing } },
  ) => {
    // The id is taken out first and added again if wanted, so repeated requests never list it
    // twice.
    const others = billing.smsForCredits.filter((id) => id !== categoryId);
    billing.smsForCredits = smsForCredits ? [...others, categoryId] : others;
  },

  // Unknown ids are no fault: a message that was never accepted has one.
  'POST /mobile/v4/delete-messages': ({ ids }: Ids, { account, push }) => {
    for (const conversation of account.conversations) {
      conversation.messages = conversation.messages.filter(({ id }) => !ids.includes(id));
    }
    push('MESSAGE_DELETE', ids);
  },
  'POST /mobile/v4/delete-message-threads': ({ ids }: Ids, { account, push }) => {
    account.conversations = account.conversations.filter(({ threadId }) => !ids.includes(threadId));
    push('MESSAGE_THREAD_DELETE', ids);
  },
  'POST /mobile/v4/mark-as-read-threads': ({ ids }: Ids, context) => {
    // Built once, so all threads of a request get the same `seenAt`.
    const read = { unreadMessages: 0, seenAt: new Date().toISOString() };
    for (const id of ids) Object.assign(findConversation(context, id), read);
    context.push('MESSAGE_THREAD_READ', ids);
  },
  'POST /mobile/v4/mark-as-unread-threads': ({ ids }: Ids, context) => {
    // Sets the count to 1 whatever it was before, and leaves `seenAt` as it is.
    for (const id of ids) Object.assign(findConversation(context, id), { unreadMessages: 1 });
    context.push('MESSAGE_THREAD_UNREAD', ids);
  },
};
