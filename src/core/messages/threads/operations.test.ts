import { beforeEach, expect, test, vi } from 'vitest';
import { answerLater } from '#testing/answerLater.ts';
import { textFromAnn, threadWithAnn } from '#testing/conversations.ts';
import { createTestStore } from '#testing/createTestStore.ts';
import { toastNotifications } from '#ui/toast/toastNotifications.ts';
import { addPushedMessage, markPushedThreadsRead, markPushedThreadsUnread } from '../pushedMessages.ts';
import { selectMessagesStatuses, selectUnsentFile } from '../selectors.ts';
import { setUnsentFile } from '../state.ts';
import { activateThread, deleteThreads, loadThreads, markThreadsRead, markThreadUnread } from './operations.ts';
import { selectActiveThreadId, selectThreads, selectThreadsStatuses } from './selectors.ts';
import type { threadsService } from './service.ts';
import { addThreads, removeThreadsFromStore, updateThreads } from './state.ts';
import type { Thread } from './types.ts';

type Store = ReturnType<typeof createTestStore>;
type FetchThreads = (typeof threadsService)['fetchThreads'];

const refusal = { code: 'internal.error', description: 'Try again later' };
const refuse = () => Promise.reject(refusal);
const threadWith = (threadId: string, fields: Partial<Thread> = {}) =>
  threadWithAnn({ threadId, id: `entry of ${threadId}`, ...fields });
const idsOf = (store: Store) => selectThreads(store.getState()).map(({ threadId }) => threadId);
const unreadOfAnn = (store: Store) =>
  selectThreads(store.getState()).find(({ threadId }) => threadId === 'ann')?.unreadMessages;

beforeEach(() => toastNotifications.reset());

test('a conversation that a message lists does not move the next page', async () => {
  const fetchThreads = vi.fn<FetchThreads>();
  fetchThreads.mockResolvedValueOnce([threadWith('ann'), threadWith('bob')]);
  fetchThreads.mockResolvedValueOnce(['dora', 'ann', 'bob', 'carl'].map((id) => threadWith(id)));
  fetchThreads.mockRejectedValueOnce(refusal);
  fetchThreads.mockResolvedValueOnce([threadWith('carl')]);
  const store = createTestStore({ services: { threadsService: { fetchThreads } } });

  await store.dispatch(loadThreads(2));
  await store.dispatch(addPushedMessage({ message: textFromAnn('1', { threadId: 'dora' }) }));
  await store.dispatch(loadThreads(2));
  expect(selectThreadsStatuses(store.getState()).fetchThreads).toBe('FAILED');
  expect(toastNotifications.getState().toasts).toMatchObject([{ message: 'Try again later' }]);
  await store.dispatch(loadThreads(2));
  await store.dispatch(loadThreads(2));

  expect(fetchThreads.mock.calls).toEqual([
    [undefined, 2],
    [undefined, 50],
    ['entry of bob', 2],
    ['entry of bob', 2],
  ]);
  expect(idsOf(store)).toEqual(['ann', 'bob', 'dora', 'carl']);
});

test('a page brings back no deleted conversation, and no unread count, that a push has taken away meanwhile', async () => {
  const { request, answer } = answerLater<Thread[]>();
  const store = createTestStore({ services: { threadsService: { fetchThreads: request } } });
  const loading = store.dispatch(loadThreads());
  store.dispatch(removeThreadsFromStore(['bob']));
  store.dispatch(updateThreads([{ threadId: 'ann', unreadMessages: 0 }]));
  answer([threadWith('ann', { unreadMessages: 3 }), threadWith('bob')]);
  await loading;
  expect(idsOf(store)).toEqual(['ann']);
  expect(unreadOfAnn(store)).toBe(0);
});

test.each([{ isMarkPushed: false }, { isMarkPushed: true }])(
  'a message that comes while the others are being marked read stays unread (after the push of the mark: $isMarkPushed)',
  async ({ isMarkPushed }) => {
    const { request, answer } = answerLater<void>();
    const store = createTestStore({ services: { threadsService: { markThreadsAsRead: request } } });
    store.dispatch(addThreads([threadWith('ann', { unreadMessages: 2 })]));
    const marking = store.dispatch(markThreadsRead(['ann']));
    if (isMarkPushed) store.dispatch(markPushedThreadsRead({ threadIds: ['ann'] }));
    await store.dispatch(addPushedMessage({ message: textFromAnn('1') }));
    answer();
    await marking;
    expect(unreadOfAnn(store)).toBe(1);
  },
);

test('a conversation that is marked unread stays so when the read mark of its opening is answered late', async () => {
  const read = answerLater<void>();
  const unread = answerLater<void>();
  const store = createTestStore({
    services: { threadsService: { markThreadsAsRead: read.request, markThreadsAsUnread: unread.request } },
  });
  store.dispatch(addThreads([threadWith('ann', { unreadMessages: 1 })]));
  store.dispatch(activateThread('ann'));
  const marking = store.dispatch(markThreadUnread('ann'));
  read.answer();
  await vi.waitFor(() => expect(unreadOfAnn(store)).toBe(0));
  unread.answer();
  await marking;
  expect(unreadOfAnn(store)).toBe(1);
  expect(selectActiveThreadId(store.getState())).toBe('');
});

test('a conversation that is opened again before its unread mark is answered stays read', async () => {
  const { request, answer } = answerLater<void>();
  const markThreadsAsRead = async () => {};
  const store = createTestStore({ services: { threadsService: { markThreadsAsRead, markThreadsAsUnread: request } } });
  store.dispatch(addThreads([threadWith('ann')]));
  const marking = store.dispatch(markThreadUnread('ann'));
  store.dispatch(activateThread('ann'));
  await vi.waitFor(() => expect(unreadOfAnn(store)).toBe(0));
  answer();
  await marking;
  expect(unreadOfAnn(store)).toBe(0);
});

test('an unread mark whose answer is lost stays if its push has come', async () => {
  const { request, refuse: loseAnswer } = answerLater<void>();
  const store = createTestStore({ services: { threadsService: { markThreadsAsUnread: request } } });
  store.dispatch(addThreads([threadWith('ann')]));
  const marking = store.dispatch(markThreadUnread('ann'));
  store.dispatch(markPushedThreadsUnread({ threadIds: ['ann'] }));
  loseAnswer({ code: 'unknown_error' });
  await marking;
  expect(unreadOfAnn(store)).toBe(1);
});

test('an unread mark that the service refuses is taken back, and the caller hears why', async () => {
  const store = createTestStore({ services: { threadsService: { markThreadsAsUnread: refuse } } });
  store.dispatch(addThreads([threadWith('ann')]));
  const marking = store.dispatch(markThreadUnread('ann'));
  expect(unreadOfAnn(store)).toBe(1);
  await expect(marking).rejects.toBe(refusal);
  expect(unreadOfAnn(store)).toBe(0);
});

test.each([
  { outcome: 'the open one', open: 'ann', removeThreads: () => Promise.resolve(), status: 'SUCCEEDED', left: ['bob'] },
  { outcome: 'one left behind', open: 'bob', removeThreads: () => Promise.resolve(), status: 'IDLE', left: ['bob'] },
  { outcome: 'refused', open: 'ann', removeThreads: refuse, status: 'FAILED', left: ['ann', 'bob'] },
])('deleting a conversation, $outcome: $status', async ({ open, removeThreads, status, left }) => {
  const store = createTestStore({ services: { threadsService: { removeThreads } } });
  store.dispatch(addThreads([threadWith('ann'), threadWith('bob')]));
  store.dispatch(activateThread(open));
  store.dispatch(setUnsentFile('ann', new File(['1'], 'photo.png')));
  await store.dispatch(deleteThreads(['ann'])).catch((error) => expect(error).toBe(refusal));
  expect(selectMessagesStatuses(store.getState()).deleteThreadMessages).toBe(status);
  expect(idsOf(store)).toEqual(left);
  expect(selectUnsentFile('ann')(store.getState()) !== undefined).toBe(left.includes('ann'));
});
