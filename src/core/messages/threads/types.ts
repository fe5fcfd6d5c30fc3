import type { Message, MessageEnds } from '../types.ts';

/** What a list shows of a conversation's latest message. */
export type ThreadPreview = Pick<Message, 'body' | 'createdAt' | 'type' | 'linkSafetyResults'>;

/** A conversation, summarised by its latest message. */
export type Thread = MessageEnds &
  ThreadPreview & {
    /** The id of the entry in the list, by which the list is paged; everything else goes by `threadId`. */
    id: string;
    threadId: string;
    unreadMessages?: number;
    /** When the conversation was last marked read; empty when never. */
    seenAt?: string;
    /** Changes with each pushed mark, read or unread. It is local state, which the service does not know. */
    markPushId?: string;
  };

export type ThreadWithDisplayName = Thread & { displayName: string };
