import { beforeEach, expect, test, vi } from 'vitest';
import { createTestStore } from '#testing/createTestStore.ts';
import { toastNotifications } from '#ui/toast/toastNotifications.ts';
import { selectCallLogs } from '../calls/selectors.ts';
import { addCallLogsPage } from '../calls/state.ts';
import { selectSimpleContacts } from '../contacts/selectors.ts';
import { setSimpleContacts } from '../contacts/state.ts';
import { selectThreads } from '../messages/threads/selectors.ts';
import { addThreads } from '../messages/threads/state.ts';
import type { Thread } from '../messages/threads/types.ts';
import { selectVoicemails } from '../messages/voicemails/selectors.ts';
import { addVoicemailsPage } from '../messages/voicemails/state.ts';
import type { Voicemail } from '../messages/voicemails/types.ts';
import { removeCategory } from './removal.ts';
import { selectCategories } from './selectors.ts';
import { setAllCategories } from './state.ts';
import type { Category } from './types.ts';

const createStore = (deleteCategory: () => Promise<unknown>) => {
  const store = createTestStore({ services: { categoriesService: { deleteCategory } } });
  const numbers = ['office', 'shop'];
  store.dispatch(setAllCategories(numbers.map((id) => ({ id, virtualPhoneNumber: {} }) as Category)));
  store.dispatch(addCallLogsPage(numbers.map((categoryId) => ({ id: `call ${categoryId}`, categoryId }))));
  store.dispatch(
    addVoicemailsPage(numbers.map((categoryId) => ({ id: `voicemail ${categoryId}`, categoryId }) as Voicemail)),
  );
  store.dispatch(
    addThreads([
      { id: '1', threadId: 'to office', targetCategoryId: 'office', sourceCategoryId: 'shop' } as Thread,
      { id: '2', threadId: 'from office', targetCategoryId: '', sourceCategoryId: 'office' } as Thread,
      { id: '3', threadId: 'to shop', targetCategoryId: 'shop', sourceCategoryId: 'office' } as Thread,
    ]),
  );
  store.dispatch(setSimpleContacts(numbers.map((categoryId) => ({ id: `contact ${categoryId}`, categoryId }))));
  return store;
};

beforeEach(() => {
  toastNotifications.reset();
  vi.stubGlobal('window', { innerWidth: 1280 });
});

test('a deleted number takes its calls, conversations and voicemails with it, but leaves its contacts', async () => {
  const store = createStore(async () => ({}));

  await store.dispatch(removeCategory('office'));

  const state = store.getState();
  expect(selectCategories(state).map(({ id }) => id)).toEqual(['shop']);
  expect(selectCallLogs(state).map(({ id }) => id)).toEqual(['call shop']);
  expect(selectVoicemails(state).map(({ id }) => id)).toEqual(['voicemail shop']);
  expect(selectThreads(state).map(({ threadId }) => threadId)).toEqual(['to shop']);
  expect(selectSimpleContacts(state).map(({ id, categoryId }) => [id, categoryId])).toEqual([
    ['contact office', ''],
    ['contact shop', 'shop'],
  ]);
  expect(toastNotifications.getState().toasts[0]?.message).toBe('Number successfully deleted');
});

test('a number that the service does not delete stays, and the user reads why', async () => {
  const store = createStore(() => Promise.reject({ code: 'internal.error', description: 'Try again later' }));
  await store.dispatch(removeCategory('office'));
  expect(selectCategories(store.getState())).toHaveLength(2);
  expect(toastNotifications.getState().toasts[0]?.message).toBe('Try again later');
});
