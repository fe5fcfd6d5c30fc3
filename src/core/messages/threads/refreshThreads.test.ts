import { beforeEach, expect, test, vi } from 'vitest';
import { answerLater } from '#testing/answerLater.ts';
import { textFromAnn, threadWithAnn } from '#testing/conversations.ts';
import { createTestStore } from '#testing/createTestStore.ts';
import { toastNotifications } from '#ui/toast/toastNotifications.ts';
import { addPushedMessage, removePushedMessages } from '../pushedMessages.ts';
import { removeMessagesFromStore, setThreadMessages } from '../state.ts';
import { selectThreadByThreadId, selectThreadsState } from './selectors.ts';
import { addThreads, setActiveThreadId } from './state.ts';
import type { Thread } from './types.ts';

const fetchThreads = vi.fn<(offset?: string, count?: number) => Promise<Thread[]>>();

/** Ann's conversation is on the first page, which is loaded. Bob's lies beyond it. */
function createStore() {
  const store = createTestStore({
    services: { threadsService: { fetchThreads }, messagesService: { fetchMessages: async () => [] } },
  });
  store.dispatch(addThreads([threadWithAnn()], false));
  return {
    ...store,
    push: (id: string, threadId: string) =>
      store.dispatch(addPushedMessage({ message: textFromAnn(id, { threadId }) })),
    readThread: (threadId: string) => selectThreadByThreadId(threadId)(store.getState()),
  };
}

const withBob = (unreadMessages: number) => threadWithAnn({ id: 'bob', threadId: 'bob', unreadMessages });

beforeEach(() => {
  fetchThreads.mockReset();
  toastNotifications.reset();
});

test('conversations that were not listed get the counts of the service, by one request for a whole delivery', async () => {
  const { getState, push, readThread } = createStore();
  fetchThreads.mockResolvedValue([threadWithAnn(), withBob(4), threadWithAnn({ id: 'carl', threadId: 'carl' })]);

  await Promise.all([push('1', 'bob'), push('2', 'carl')]);

  expect(readThread('bob')?.unreadMessages).toBe(4);
  expect(fetchThreads).toHaveBeenCalledOnce();
  expect(selectThreadsState(getState())).toMatchObject({ offset: 'latest', allLoaded: false });
});

test('a message that a page of messages has brought before its push is counted', async () => {
  const { dispatch, push, readThread } = createStore();
  dispatch(setThreadMessages('ann', [textFromAnn('1')]));
  fetchThreads.mockResolvedValue([threadWithAnn({ unreadMessages: 1 })]);
  await push('1', 'ann');
  expect(readThread('ann')?.unreadMessages).toBe(1);
});

test('in a window behind others, a message to the open conversation counts also when a refresh has brought it first', async () => {
  vi.stubGlobal('document', { hasFocus: () => false });
  const { dispatch, push, readThread } = createStore();
  dispatch(setActiveThreadId('ann'));
  fetchThreads.mockResolvedValue([threadWithAnn({ body: 'text 1', unreadMessages: 1 }), withBob(1)]);
  await push('2', 'bob');
  expect(readThread('ann')).toMatchObject({ body: 'text 1', unreadMessages: 0 });
  await push('1', 'ann');
  expect(readThread('ann')?.unreadMessages).toBe(1);
});

test.each([
  {
    left: 'an older message',
    page: [threadWithAnn({ body: 'older', createdAt: '2025-01-01T10:00:00Z' })],
    body: 'older',
  },
  { left: 'nothing', page: [], body: undefined },
])('the list follows the deletion of a message that was not loaded, when $left is left', async ({ page, body }) => {
  const { dispatch, readThread } = createStore();
  fetchThreads.mockResolvedValue(page);
  await dispatch(removePushedMessages({ messageIds: ['latest'] }));
  expect(readThread('ann')?.body).toBe(body);
});

test('the list follows the deletion of a message in a conversation beyond the first page', async () => {
  const { dispatch, readThread } = createStore();
  const others = Array.from({ length: 60 }, (_, index) =>
    threadWithAnn({ threadId: `other ${index}`, createdAt: '2025-03-03T10:00:00Z' }),
  );
  dispatch(addThreads(others));
  const older = threadWithAnn({ body: 'older', createdAt: '2025-01-01T10:00:00Z' });
  fetchThreads.mockImplementation(async (_offset, count) => [...others, older].slice(0, count));
  await dispatch(removePushedMessages({ messageIds: ['latest'] }));
  expect(readThread('ann')?.body).toBe('older');
});

test('an answer that a push has overtaken is asked for again', async () => {
  const { push, readThread } = createStore();
  const { request, answer } = answerLater<Thread[]>();
  fetchThreads.mockImplementationOnce(request).mockResolvedValueOnce([threadWithAnn(), withBob(5)]);

  const first = push('1', 'bob');
  await vi.waitFor(() => expect(fetchThreads).toHaveBeenCalled());
  await push('2', 'bob');
  answer([threadWithAnn(), withBob(4)]);
  await first;

  expect(readThread('bob')?.unreadMessages).toBe(5);
});

test('a failure is silent, and the guess stays', async () => {
  const { push, readThread } = createStore();
  fetchThreads.mockRejectedValue({ code: 'internal.error' });
  await push('1', 'bob');
  expect(readThread('bob')?.unreadMessages).toBe(1);
  expect(toastNotifications.getState().toasts).toEqual([]);
});

test('an ordinary message, and the push of a deletion made here, ask nothing', async () => {
  const { dispatch, push } = createStore();
  await push('1', 'ann');
  dispatch(removeMessagesFromStore(['1']));
  await dispatch(removePushedMessages({ messageIds: ['1'] }));
  expect(fetchThreads).not.toHaveBeenCalled();
});
