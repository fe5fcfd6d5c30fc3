import { expect, test, vi } from 'vitest';
import { answerLater } from '#testing/answerLater.ts';
import { ownNumber, textFromAnn, threadWithAnn } from '#testing/conversations.ts';
import { createTestStore } from '#testing/createTestStore.ts';
import {
  loadMoreThreadMessages,
  loadThreadMessages,
  loadThreadMessagesIfNeeded,
  removeMessages,
} from './operations.ts';
import { selectMessageOffset, selectMessagesByThread, selectMessagesStatuses } from './selectors.ts';
import { sendThreadMessage } from './sending.ts';
import type { messagesService } from './service.ts';
import { selectThreads } from './threads/selectors.ts';
import { addThreads, setActiveThreadId } from './threads/state.ts';
import type { Message } from './types.ts';

type Store = ReturnType<typeof createTestStore>;
type FetchMessages = (typeof messagesService)['fetchMessages'];

/** Messages `to` down to `from`, newest first. */
const messages = (to: number, from: number) =>
  Array.from({ length: to - from + 1 }, (_, index) => textFromAnn(String(to - index)));
const idsWithAnn = (store: Store) => selectMessagesByThread(store.getState()).ann?.map(({ id }) => id);
const idsOf = (list: Message[]) => list.map(({ id }) => id);

function createStore(services: Parameters<typeof createTestStore>[0] = {}) {
  const store = createTestStore(services);
  store.dispatch(addThreads([threadWithAnn()]));
  store.dispatch(setActiveThreadId('ann'));
  return store;
}

test('a conversation is read page by page, and once whole, not again', async () => {
  const fetchMessages = vi.fn<FetchMessages>();
  fetchMessages.mockResolvedValueOnce(messages(50, 21)).mockResolvedValueOnce(messages(20, 1));
  const store = createStore({ services: { messagesService: { fetchMessages } } });

  await store.dispatch(loadThreadMessagesIfNeeded('ann'));
  expect(selectMessageOffset('ann')(store.getState())).toBe('21');
  await store.dispatch(loadMoreThreadMessages('ann', '21'));
  expect(idsWithAnn(store)).toEqual(idsOf(messages(50, 1)));
  expect(selectMessageOffset('ann')(store.getState())).toBe(true);

  await store.dispatch(loadThreadMessagesIfNeeded('ann'));
  await store.dispatch(loadMoreThreadMessages('ann', true));
  expect(fetchMessages.mock.calls).toEqual([[{ threadId: 'ann' }], [{ threadId: 'ann', offset: '21', limit: 30 }]]);
});

test('a failed page leaves what is loaded, and the next try asks for the same page', async () => {
  const fetchMessages = vi.fn<FetchMessages>().mockResolvedValueOnce(messages(50, 21)).mockRejectedValueOnce({});
  const store = createStore({ services: { messagesService: { fetchMessages } } });
  await store.dispatch(loadThreadMessages('ann'));
  await store.dispatch(loadMoreThreadMessages('ann', '21'));
  expect(selectMessagesStatuses(store.getState()).fetchThreadMessages).toBe('FAILED');
  expect(selectMessageOffset('ann')(store.getState())).toBe('21');
  expect(idsWithAnn(store)).toEqual(idsOf(messages(50, 21)));
});

test('what arrives for a conversation that the user has left is nothing to the open one', async () => {
  const { request, answer } = answerLater<Message[]>();
  const fetchMessages = vi.fn<FetchMessages>().mockImplementationOnce(request).mockRejectedValueOnce({});
  const store = createStore({ services: { messagesService: { fetchMessages } } });
  const loadingAnn = store.dispatch(loadThreadMessages('ann'));
  store.dispatch(setActiveThreadId('bob'));
  await store.dispatch(loadThreadMessages('bob'));
  answer([]);
  await loadingAnn;
  expect(selectMessagesStatuses(store.getState()).fetchThreadMessages).toBe('FAILED');
});

test('an older page that arrives after the conversation was opened anew leaves no gap', async () => {
  const { request, answer } = answerLater<Message[]>();
  const fetchMessages = vi.fn<FetchMessages>();
  fetchMessages.mockResolvedValueOnce(messages(90, 61)).mockResolvedValueOnce(messages(60, 31));
  fetchMessages.mockImplementationOnce(request).mockResolvedValueOnce(messages(90, 61));
  const store = createStore({ services: { messagesService: { fetchMessages } } });
  await store.dispatch(loadThreadMessages('ann'));
  await store.dispatch(loadMoreThreadMessages('ann', '61'));

  const loadingOldest = store.dispatch(loadMoreThreadMessages('ann', '31'));
  await store.dispatch(loadThreadMessages('ann'));
  answer(messages(30, 1));
  await loadingOldest;

  expect(idsWithAnn(store)).toEqual(idsOf(messages(90, 61)));
  expect(selectMessageOffset('ann')(store.getState())).toBe('61');
});

test('a reload keeps the text that could not be sent', async () => {
  const fetchMessages = () => Promise.resolve(messages(2, 1));
  const store = createStore({
    services: { messagesService: { fetchMessages, sendMessage: () => Promise.reject({}) } },
  });
  const toAnn = { category: ownNumber, targetPhoneNumbers: ['33612345678'], threadId: 'ann' };
  await store.dispatch(sendThreadMessage({ ...toAnn, content: 'unsent' }));
  await store.dispatch(loadThreadMessages('ann'));
  expect(selectMessagesByThread(store.getState()).ann?.map(({ body }) => body)).toEqual(['text 2', 'text 1', 'unsent']);
});

test('after a deletion the newest message left stands for the conversation; with the last one it goes', async () => {
  const fetchMessages = () => Promise.resolve(messages(2, 1));
  const deleteMessages = () => Promise.resolve();
  const store = createStore({ services: { messagesService: { fetchMessages, deleteMessages } } });
  await store.dispatch(loadThreadMessages('ann'));

  await store.dispatch(removeMessages(['2'], 'ann'));
  expect(selectThreads(store.getState())).toMatchObject([{ body: 'text 1' }]);
  await store.dispatch(removeMessages(['1'], 'ann'));
  expect(selectThreads(store.getState())).toEqual([]);
});
