/*
 * Holds the loaded messages by conversation, along with paging offsets, request statuses and the
 * notes that settle races between answers, pushes and deletions. The action creators describe a
 * change, and `messagesReducer` applies it to copies, leaving the old state untouched. Messages
 * are added, replaced or marked as read through `setMessages`, which drops those whose ids have
 * been removed before. New arrivals are placed by time, while older pages are joined on by
 * `addPage`.
 */
import { utcNowText } from '../dates.ts';
import { addPage } from '../store/paging.ts';
import { RequestStatus, withStatuses } from '../store/requestStatus.ts';
import { isOlder } from './messageOrder.ts';
import type { Message } from './types.ts';

/** Where the next older page begins: after this message, or nowhere (`true`) because the oldest is loaded. */
export type MessageOffset = string | true;

export type MessagesState = {
  /** By conversation, newest first. */
  data: Record<string, Message[]>;
  /**
   * By conversation. There is no entry until an offset is set, and removing the conversation takes
   * it away again.
   */
  messageOffsets: Record<string, MessageOffset>;
  statuses: {
    fetchThreadMessages: RequestStatus;
    sendMessage: RequestStatus;
    deleteThreadMessages: RequestStatus;
    /** Tells the open conversation that a message has been pushed. */
    pubNubMessageAdd: RequestStatus;
  };
  /** A page that the service wrote before a deletion must not bring these back. */
  removedMessageIds: Record<string, true>;
  /** Pushed outgoing messages that no sending from here has accounted for. One may be a message whose answer is lost. */
  unclaimedIds: string[];
  /** By conversation, the file that could not be sent. Its composer shows it. */
  unsentFiles: Record<string, File>;
};

/**
 * APPEND and PREPEND go by time, not by index: the first brings newer messages, which belong
 * towards the front of a list, the second an older page.
 */
export type MessagesAction =
  | { type: 'MESSAGES_ADD_THREAD'; message: Message }
  | { type: 'MESSAGES_APPEND'; threadId: string; messages: Message[] }
  | { type: 'MESSAGES_PREPEND'; threadId: string; messages: Message[] }
  | { type: 'MESSAGES_SET_THREAD'; threadId: string; messages: Message[] }
  | { type: 'MESSAGES_REMOVE'; messageIdList: string[] }
  | { type: 'MESSAGES_REMOVE_THREAD'; threadIdList: string[] }
  | { type: 'MESSAGES_MARK_ALL_AS_READ'; threadId: string; seenAt: string }
  | { type: 'MESSAGES_SET_UNCLAIMED'; messageId: string; isUnclaimed: boolean }
  | { type: 'MESSAGES_SET_UNSENT_FILE'; threadId: string; file?: File }
  | { type: 'MESSAGES_OFFSET'; threadId: string; messageId: MessageOffset }
  | { type: 'MESSAGES_SET_STATUS_SEND_MESSAGE_UPDATE'; status: RequestStatus }
  | { type: 'MESSAGES_SET_STATUS_THREAD_MESSAGE_UPDATE'; status: RequestStatus }
  | { type: 'MESSAGES_SET_STATUS_DELETE_THREAD'; status: RequestStatus }
  | { type: 'MESSAGES_SET_STATUS_PUBNUB_MESSAGE_ADD'; status: RequestStatus };

/** Starts the list of a conversation that has just been listed. */
export const addThreadMessages = (message: Message): MessagesAction => ({ type: 'MESSAGES_ADD_THREAD', message });

/**
 * The messages may overlap with what is loaded: one with a known id is merged into the held one
 * instead of being listed twice.
 */
export const addNewerMessages = (threadId: string, messages: Message[]): MessagesAction => ({
  type: 'MESSAGES_APPEND',
  threadId,
  messages,
});

export const addOlderMessages = (threadId: string, messages: Message[]): MessagesAction => ({
  type: 'MESSAGES_PREPEND',
  threadId,
  messages,
});

/** Replaces all that is loaded of a conversation, but for what could not be sent. */
export const setThreadMessages = (threadId: string, messages: Message[]): MessagesAction => ({
  type: 'MESSAGES_SET_THREAD',
  threadId,
  messages,
});

/**
 * The ids stay on record, so a message can't be listed again under the same id. A text that is
 * sent anew needs another one to be shown.
 */
export const removeMessagesFromStore = (messageIdList: string[]): MessagesAction => ({
  type: 'MESSAGES_REMOVE',
  messageIdList,
});

/**
 * Unlike the removal of single messages, this records no ids, so the same messages can be loaded
 * again later.
 */
export const removeThreadMessages = (threadIdList: string[]): MessagesAction => ({
  type: 'MESSAGES_REMOVE_THREAD',
  threadIdList,
});

/**
 * The time is taken here and travels in the action, so the reducer depends on nothing but its
 * arguments.
 */
export const markAllMessagesRead = (threadId: string): MessagesAction => ({
  type: 'MESSAGES_MARK_ALL_AS_READ',
  threadId,
  seenAt: utcNowText(),
});

export const setMessageUnclaimed = (messageId: string, isUnclaimed: boolean): MessagesAction => ({
  type: 'MESSAGES_SET_UNCLAIMED',
  messageId,
  isUnclaimed,
});

/**
 * Without a `file`, this forgets the one that is held for the conversation.
 */
export const setUnsentFile = (threadId: string, file?: File): MessagesAction => ({
  type: 'MESSAGES_SET_UNSENT_FILE',
  threadId,
  file,
});

export const setMessageOffset = (threadId: string, messageId: MessageOffset): MessagesAction => ({
  type: 'MESSAGES_OFFSET',
  threadId,
  messageId,
});

export const setSendMessageStatus = (status: RequestStatus): MessagesAction => ({
  type: 'MESSAGES_SET_STATUS_SEND_MESSAGE_UPDATE',
  status,
});

export const setFetchThreadMessagesStatus = (status: RequestStatus): MessagesAction => ({
  type: 'MESSAGES_SET_STATUS_THREAD_MESSAGE_UPDATE',
  status,
});

export const setDeleteThreadStatus = (status: RequestStatus): MessagesAction => ({
  type: 'MESSAGES_SET_STATUS_DELETE_THREAD',
  status,
});

export const setPubNubMessageAddStatus = (status: RequestStatus): MessagesAction => ({
  type: 'MESSAGES_SET_STATUS_PUBNUB_MESSAGE_ADD',
  status,
});

const initialState: MessagesState = {
  data: {},
  messageOffsets: {},
  statuses: {
    fetchThreadMessages: RequestStatus.IDLE,
    sendMessage: RequestStatus.IDLE,
    deleteThreadMessages: RequestStatus.IDLE,
    pubNubMessageAdd: RequestStatus.IDLE,
  },
  removedMessageIds: {},
  unclaimedIds: [],
  unsentFiles: {},
};

/**
 * An action of another type gives back the very same state object, so code that compares by
 * identity sees no change.
 */
export function messagesReducer(state = initialState, action: MessagesAction): MessagesState {
  switch (action.type) {
    case 'MESSAGES_ADD_THREAD':
      // A conversation without a list counts as empty, so this starts one. If a list is there
      // already, the message is merged into it.
      return addByTime(state, action.message.threadId, [action.message]);
    case 'MESSAGES_APPEND':
      return addByTime(state, action.threadId, action.messages);
    case 'MESSAGES_PREPEND':
      return setMessages(state, action.threadId, addPage(messagesOf(state, action.threadId), action.messages, getId));
    case 'MESSAGES_SET_THREAD': {
      // A failed text whose id is among the given messages gives way to the given one, so no id is
      // listed twice. With m3 (failed), m2 and m1 held, and m4 and m2 given, only m3 is carried
      // over; m1 goes.
      const givenIds = new Set(action.messages.map(getId));
      const unsent = messagesOf(state, action.threadId).filter(
        ({ id, failedToSend }) => failedToSend && !givenIds.has(id),
      );
      return setMessages(state, action.threadId, [...action.messages, ...unsent]);
    }
    case 'MESSAGES_REMOVE': {
      // Copied before the loop writes to it, because the old state must not change.
      const removedMessageIds = { ...state.removedMessageIds };
      for (const id of action.messageIdList) removedMessageIds[id] = true;
      const isLeft = ({ id }: Message) => !removedMessageIds[id];
      // A list that loses nothing keeps its reference, so the conversations that are not concerned
      // do not look changed.
      const lists = Object.entries(state.data).map(
        ([threadId, messages]) => [threadId, messages.every(isLeft) ? messages : messages.filter(isLeft)] as const,
      );
      return { ...state, removedMessageIds, data: Object.fromEntries(lists) };
    }
    case 'MESSAGES_REMOVE_THREAD':
      // `removedMessageIds` is left as it is: an answer that still holds one of those messages may
      // come after the conversation has gone.
      return {
        ...state,
        data: omit(state.data, action.threadIdList),
        messageOffsets: omit(state.messageOffsets, action.threadIdList),
        unsentFiles: omit(state.unsentFiles, action.threadIdList),
      };
    case 'MESSAGES_MARK_ALL_AS_READ':
      // Without this check, `setMessages` would create an empty list for a conversation that has
      // none loaded.
      return state.data[action.threadId]
        ? setMessages(
            state,
            action.threadId,
            messagesOf(state, action.threadId).map((message) => ({ ...message, seenAt: action.seenAt })),
          )
        : state;
    case 'MESSAGES_SET_UNCLAIMED': {
      // The id is taken out in both cases, so marking it twice still lists it once, now at the
      // end: 'a' marked again in ['a', 'b'] gives ['b', 'a'].
      const others = state.unclaimedIds.filter((id) => id !== action.messageId);
      return { ...state, unclaimedIds: action.isUnclaimed ? [...others, action.messageId] : others };
    }
    case 'MESSAGES_SET_UNSENT_FILE': {
      const others = omit(state.unsentFiles, [action.threadId]);
      // Clearing removes the key itself rather than leaving it with an undefined value.
      return { ...state, unsentFiles: action.file ? { ...others, [action.threadId]: action.file } : others };
    }
    case 'MESSAGES_OFFSET':
      return { ...state, messageOffsets: { ...state.messageOffsets, [action.threadId]: action.messageId } };
    case 'MESSAGES_SET_STATUS_SEND_MESSAGE_UPDATE':
      return withStatuses(state, { sendMessage: action.status });
    case 'MESSAGES_SET_STATUS_THREAD_MESSAGE_UPDATE':
      return withStatuses(state, { fetchThreadMessages: action.status });
    case 'MESSAGES_SET_STATUS_DELETE_THREAD':
      return withStatuses(state, { deleteThreadMessages: action.status });
    case 'MESSAGES_SET_STATUS_PUBNUB_MESSAGE_ADD':
      return withStatuses(state, { pubNubMessageAdd: action.status });
    default:
      return state;
  }
}

const getId = ({ id }: Message) => id;

const messagesOf = (state: MessagesState, threadId: string): Message[] => state.data[threadId] ?? [];

/**
 * Creates the list if there is none. The filter guards against late answers: if m2 has been
 * removed, a page of m3, m2 and m1 is stored as m3 and m1.
 */
const setMessages = (state: MessagesState, threadId: string, messages: Message[]): MessagesState => ({
  ...state,
  data: { ...state.data, [threadId]: messages.filter(({ id }) => !state.removedMessageIds[id]) },
});

/** A message that is listed already keeps its place: it has only changed, or its push came before the answer. */
function addByTime(state: MessagesState, threadId: string, messages: Message[]): MessagesState {
  // If an id is given twice, the later entry wins.
  const given = new Map(messages.map((message) => [message.id, message]));
  const held = messagesOf(state, threadId).map((message) => {
    const change = given.get(message.id);
    // What remains in `given` after this pass is what the list lacks, and only that is inserted
    // below.
    given.delete(message.id);
    // Fields that the change does not contain keep their held values.
    return change ? { ...message, ...change } : message;
  });
  // The given messages are newest first, so they are inserted from the last to the first. If b and
  // a have the same time and come as [b, a], a goes in first and b then lands before it, which
  // keeps their order.
  return setMessages(state, threadId, [...given.values()].reduceRight(insertByTime, held));
}

/** If messages have the same time, the one that arrived last counts as the newest. */
function insertByTime(messages: Message[], message: Message): Message[] {
  // Finds the first held message that is not newer than this one. With held times 12, 10 and 8, a
  // message of 10 goes in at index 1, before its equal. One of 7 is older than all, so the search
  // gives -1 and it goes to the end.
  const index = messages.findIndex((held) => !isOlder(message, held));
  return messages.toSpliced(index === -1 ? messages.length : index, 0, message);
}

/**
 * Deletes from a copy, so the given record keeps its keys. A key that is not there is passed over
 * without an error.
 */
const omit = <Value>(record: Record<string, Value>, keys: string[]): Record<string, Value> => {
  const remaining = { ...record };
  for (const key of keys) {
    delete remaining[key];
  }
  return remaining;
};
