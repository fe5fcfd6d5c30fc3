/*
 * Wraps the HTTP calls for conversations: fetching a page, finding or beginning one, marking and
 * deleting. Answers that carry data go through `readAnswer` with a reader for their shape, while
 * the marking and deleting calls hand back the client's promise directly.
 */
import { mobileApiClient } from '../../http/clients.ts';
import { readAnswer } from '../../http/readAnswer.ts';
import { asBoolean, asId, listOf, recordOf } from '../../readers.ts';
import { readThread } from '../readers.ts';

type ThreadParties = { creator: { categoryId: string }; receiver: { phoneNumbers: string[] } };

const readThreadId = recordOf<{ threadId?: string; group?: boolean }>({ threadId: asId, group: asBoolean });

export const threadsService = {
  // `offset` is the entry `id` that the threads state keeps from the last page, not a `threadId`.
  fetchThreads: (offset?: string, limit = 50) =>
    readAnswer(listOf(readThread), mobileApiClient.get('/v4/retrieve-threads', { offset, limit })),

  /** Finds or begins the conversation of a number of ours with these people. */
  fetchThreadId: (parties: ThreadParties) =>
    readAnswer(readThreadId, mobileApiClient.post('/v5/get-thread-id', parties)),

  markThreadsAsRead: (ids: string[]) => mobileApiClient.post('/v4/mark-as-read-threads', { ids }),

  markThreadsAsUnread: (ids: string[]) => mobileApiClient.post('/v4/mark-as-unread-threads', { ids }),

  removeThreads: (ids: string[]) => mobileApiClient.post('/v4/delete-message-threads', { ids }),
};
