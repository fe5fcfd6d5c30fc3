import { beforeEach, expect, test, vi } from 'vitest';
import { answerLater } from '#testing/answerLater.ts';
import { textFromAnn, threadWithAnn } from '#testing/conversations.ts';
import { createTestStore } from '#testing/createTestStore.ts';
import { selectBrowserNotificationItems } from '../interface/notifications-browser/selectors.ts';
import { loadThreadMessages } from './operations.ts';
import {
  addPushedMessage,
  changePushedMessage,
  markPushedThreadsUnread,
  removePushedMessages,
  removePushedThreads,
} from './pushedMessages.ts';
import { selectMessagesByThread, selectMessagesStatuses } from './selectors.ts';
import { activateThread, loadThreads, readOpenThread } from './threads/operations.ts';
import { selectActiveThreadId, selectThreads } from './threads/selectors.ts';
import { addThreads } from './threads/state.ts';
import type { Thread } from './threads/types.ts';
import type { Message } from './types.ts';

type Store = ReturnType<typeof createTestStore>;

const idsWithAnn = (store: Store) => selectMessagesByThread(store.getState()).ann?.map(({ id }) => id);
const countNotifications = (store: Store) => selectBrowserNotificationItems(store.getState()).length;
const readThreads = (store: Store) =>
  selectThreads(store.getState()).map(({ threadId, body, unreadMessages }) => ({ threadId, body, unreadMessages }));

const setFocus = (hasFocus: boolean) => vi.stubGlobal('document', { hasFocus: () => hasFocus });

const markThreadsAsRead = vi.fn(() => Promise.resolve());

function createStore({ pages = [] }: { pages?: Message[][] } = {}) {
  const fetchMessages = vi.fn(() => Promise.resolve(pages.shift() ?? []));
  const store = createTestStore({
    services: { messagesService: { fetchMessages }, threadsService: { markThreadsAsRead } },
  });
  store.dispatch(addThreads([threadWithAnn({ threadId: 'bob', id: 'bob' }), threadWithAnn()]));
  return store;
}

beforeEach(() => markThreadsAsRead.mockClear());

test('a message to a closed conversation counts as unread; one to the open conversation is read at once', async () => {
  setFocus(true);
  const store = createStore();
  await store.dispatch(addPushedMessage({ message: textFromAnn('1') }));
  await store.dispatch(addPushedMessage({ message: textFromAnn('2') }));
  expect(readThreads(store)).toContainEqual({ threadId: 'ann', body: 'text 2', unreadMessages: 2 });
  expect(idsWithAnn(store)).toEqual(['2', '1']);

  store.dispatch(activateThread('ann'));
  await vi.waitFor(() =>
    expect(readThreads(store)).toContainEqual({ threadId: 'ann', body: 'text 2', unreadMessages: 0 }),
  );
  await store.dispatch(addPushedMessage({ message: textFromAnn('3') }));
  expect(readThreads(store)).toContainEqual({ threadId: 'ann', body: 'text 3', unreadMessages: 0 });
  expect(markThreadsAsRead).toHaveBeenCalledTimes(2);
});

test('the user who comes back to the window reads what has come to the open conversation, and nothing else', async () => {
  setFocus(false);
  const store = createStore();
  store.dispatch(activateThread('ann'));
  store.dispatch(markPushedThreadsUnread({ threadIds: ['ann'] }));
  store.dispatch(readOpenThread());
  expect(markThreadsAsRead).toHaveBeenCalledOnce();

  await store.dispatch(addPushedMessage({ message: textFromAnn('1') }));
  expect(readThreads(store)).toContainEqual({ threadId: 'ann', body: 'text 1', unreadMessages: 1 });
  expect(markThreadsAsRead).toHaveBeenCalledOnce();
  store.dispatch(readOpenThread());
  expect(markThreadsAsRead).toHaveBeenCalledTimes(2);
});

test('a changed message changes where it stands, without a second entry, count or notification', async () => {
  const store = createStore();
  for (const id of ['1', '2']) await store.dispatch(addPushedMessage({ message: textFromAnn(id) }));

  await store.dispatch(changePushedMessage({ message: textFromAnn('1', { body: 'checked' }) }));
  expect(selectMessagesByThread(store.getState()).ann?.map(({ body }) => body)).toEqual(['text 2', 'checked']);
  expect(readThreads(store)).toContainEqual({ threadId: 'ann', body: 'text 2', unreadMessages: 2 });

  await store.dispatch(changePushedMessage({ message: textFromAnn('2', { body: 'checked too' }) }));
  expect(readThreads(store)).toContainEqual({ threadId: 'ann', body: 'checked too', unreadMessages: 2 });
  expect(countNotifications(store)).toBe(2);
});

test('the notification of a picture says so, in place of its address', async () => {
  const store = createStore();
  const picture = textFromAnn('1', { type: 'IMAGE', body: 'https://files.example/1' });
  await store.dispatch(addPushedMessage({ message: picture }));
  expect(selectBrowserNotificationItems(store.getState())).toMatchObject([{ body: 'Image message' }]);
});

const earlier = { createdAt: '2025-02-03T10:30:00+0100' };

test('the change of an old message that is not loaded is no news', async () => {
  const store = createStore();
  const before = store.getState();
  await store.dispatch(changePushedMessage({ message: textFromAnn('old', earlier) }));
  expect(store.getState()).toBe(before);
});

test('the change of the latest message shows in its preview, although it is not loaded', async () => {
  const store = createStore();
  await store.dispatch(changePushedMessage({ message: textFromAnn('1', { body: 'checked' }) }));
  expect(readThreads(store)).toContainEqual({ threadId: 'ann', body: 'checked', unreadMessages: 0 });
  expect(countNotifications(store)).toBe(0);
});

test.each([
  { later: 'is loaded', loaded: [textFromAnn('latest')], ids: ['latest', 'late'] },
  { later: 'is only the preview', loaded: [], ids: ['late'] },
])('a late message counts and notifies, but stands behind a later one that $later', async ({ loaded, ids }) => {
  const store = createStore({ pages: [loaded] });
  await store.dispatch(loadThreadMessages('ann'));
  await store.dispatch(addPushedMessage({ message: textFromAnn('late', earlier) }));
  expect(idsWithAnn(store)).toEqual(ids);
  expect(readThreads(store)).toContainEqual({ threadId: 'ann', body: 'text latest', unreadMessages: 1 });
  expect(countNotifications(store)).toBe(1);
});

test('a silent message changes nothing', async () => {
  const store = createStore();
  const before = store.getState();
  await store.dispatch(addPushedMessage({ message: textFromAnn('1', { silent: true }) }));
  expect(store.getState()).toBe(before);
});

test.each([{ isPushFirst: true }, { isPushFirst: false }])(
  'a message and the page with its conversation list it once, with the count of the service (push first: $isPushFirst)',
  async ({ isPushFirst }) => {
    const { request, answer } = answerLater<Thread[]>();
    const store = createTestStore({ services: { threadsService: { fetchThreads: request } } });
    const push = () => store.dispatch(addPushedMessage({ message: textFromAnn('latest') }));

    const loading = store.dispatch(loadThreads());
    const pushing = isPushFirst ? push() : loading.then(push);
    answer([threadWithAnn({ unreadMessages: 4 })]);
    await Promise.all([loading, pushing]);

    expect(readThreads(store)).toEqual([{ threadId: 'ann', body: 'text latest', unreadMessages: 4 }]);
  },
);

test.each([{ isPushFirst: true }, { isPushFirst: false }])(
  'a message and a deletion that cross a page of messages both count (pushes first: $isPushFirst)',
  async ({ isPushFirst }) => {
    const { request, answer } = answerLater<Message[]>();
    const fetchThreads = async () => [threadWithAnn()];
    const store = createTestStore({
      services: { messagesService: { fetchMessages: request }, threadsService: { fetchThreads } },
    });
    store.dispatch(addThreads([threadWithAnn()]));
    const push = async () => {
      await store.dispatch(addPushedMessage({ message: textFromAnn('new') }));
      await store.dispatch(removePushedMessages({ messageIds: ['deleted'] }));
    };

    const loading = store.dispatch(loadThreadMessages('ann'));
    if (isPushFirst) await push();
    answer([textFromAnn('deleted'), textFromAnn('old')]);
    await loading;
    if (!isPushFirst) await push();

    expect(idsWithAnn(store)).toEqual(['new', 'old']);
  },
);

test('a conversation is gone only when the service has no message of it left', async () => {
  const store = createStore({ pages: [[textFromAnn('old')], []] });
  await store.dispatch(addPushedMessage({ message: textFromAnn('new') }));

  await store.dispatch(removePushedMessages({ messageIds: ['new'] }));
  expect(readThreads(store)).toContainEqual({ threadId: 'ann', body: 'text old', unreadMessages: 1 });

  await store.dispatch(removePushedMessages({ messageIds: ['old'] }));
  expect(readThreads(store)).toMatchObject([{ threadId: 'bob' }]);
});

test.each([
  { open: 'ann', openAfter: '', status: 'SUCCEEDED' },
  { open: 'bob', openAfter: 'bob', status: 'IDLE' },
])('with $open open, what another device deletes of Ann closes only her conversation', async (expected) => {
  const store = createStore({ pages: [[textFromAnn('only')]] });
  await store.dispatch(loadThreadMessages('ann'));
  store.dispatch(activateThread(expected.open));
  await store.dispatch(removePushedMessages({ messageIds: ['only'] }));
  expect(selectMessagesStatuses(store.getState()).deleteThreadMessages).toBe(expected.status);

  store.dispatch(removePushedThreads({ threadIds: ['ann'] }));
  expect(selectActiveThreadId(store.getState())).toBe(expected.openAfter);
  expect(selectMessagesByThread(store.getState()).ann).toBeUndefined();
});
