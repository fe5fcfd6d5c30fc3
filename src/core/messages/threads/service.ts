import { mobileApiClient } from '../../http/clients.ts';
import type { Thread } from './types.ts';

type ThreadParties = { creator: { categoryId: string }; receiver: { phoneNumbers: string[] } };

export const threadsService = {
  fetchThreads: (offset?: string, limit = 50) =>
    mobileApiClient.get<Thread[]>('/v4/retrieve-threads', { offset, limit }),

  /** Finds or begins the conversation of a number of ours with these people. */
  fetchThreadId: (parties: ThreadParties) =>
    mobileApiClient.post<{ threadId?: string; group?: boolean }>('/v5/get-thread-id', parties),

  markThreadsAsRead: (ids: string[]) => mobileApiClient.post('/v4/mark-as-read-threads', { ids }),

  markThreadsAsUnread: (ids: string[]) => mobileApiClient.post('/v4/mark-as-unread-threads', { ids }),

  removeThreads: (ids: string[]) => mobileApiClient.post('/v4/delete-message-threads', { ids }),
};
