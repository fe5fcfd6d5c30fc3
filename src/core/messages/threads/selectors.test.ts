/*
 * Runs the thread selectors against a store that holds three conversations: one with Ann, a group
 * that includes her, and one on a number that is not visible. Each test fills its own store
 * through the same helper, then reads the selectors, in some cases before and after a change. The
 * cases cover filtering, display names, the unread count, the open conversation and the identity
 * of unchanged rows.
 */
import { expect, test } from 'vitest';
import { ownNumber, threadWithAnn } from '#testing/conversations.ts';
import { createTestStore } from '#testing/createTestStore.ts';
import { setAllCategories } from '../../categories/state.ts';
import { addSimpleContact } from '../../contacts/state.ts';
import { selectFilteredThreads, selectUnreadMessagesCount } from './selectors.ts';
import { addThreads, setActiveThreadId, updateThreads } from './state.ts';

/**
 * The second number belongs to no contact, so the group's display name has to fall back to the
 * formatted number for it.
 */
const group = { group: true, incoming: false, targetPhoneNumbers: ['33612345678', '33698765432'] };
const hiddenNumber = { ...ownNumber, id: 'hidden', isVisible: false };

function createStore() {
  const store = createTestStore();
  store.dispatch(setAllCategories([ownNumber, hiddenNumber]));
  store.dispatch(addSimpleContact({ id: 'ann', firstName: 'Ann', phones: [{ number: '+33 6 12 34 56 78' }] }));
  store.dispatch(
    addThreads([
      threadWithAnn({ threadId: 'ann', body: 'See you', unreadMessages: 2 }),
      threadWithAnn({ threadId: 'group', createdAt: '2025-02-04T10:00:00Z', sourceCategoryId: 'office', ...group }),
      threadWithAnn({ threadId: 'hidden', targetCategoryId: 'hidden', unreadMessages: 5 }),
    ]),
  );
  return store;
}

// A blank search filters nothing and case does not matter. The search "06 98" has to find
// 33698765432, although that number is stored with its country code.
test.each([
  { filter: 'none', search: ' ', isUnreadOnly: false, threadIds: ['group', 'ann'] },
  { filter: 'a name', search: 'ann', isUnreadOnly: false, threadIds: ['group', 'ann'] },
  { filter: 'a number of the group', search: '06 98', isUnreadOnly: false, threadIds: ['group'] },
  { filter: 'the latest text', search: 'SEE', isUnreadOnly: false, threadIds: ['ann'] },
  { filter: 'unread', search: '', isUnreadOnly: true, threadIds: ['ann'] },
])('the list of conversations, by $filter', ({ search, isUnreadOnly, threadIds }) => {
  const threads = selectFilteredThreads(search, isUnreadOnly)(createStore().getState());
  expect(threads.map(({ threadId }) => threadId)).toEqual(threadIds);
});

test('a conversation is named by its people, and counts unread only for numbers that are shown', () => {
  const state = createStore().getState();
  expect(selectFilteredThreads()(state).map(({ displayName }) => displayName)).toEqual([
    'Ann, +33 6 98 76 54 32',
    'Ann',
  ]);
  // Only Ann's 2 are counted. The 5 of the hidden number are left out, so the sum is not 7.
  expect(selectUnreadMessagesCount(state)).toBe(2);
});

test('the open conversation stays in the unread list after it was read', () => {
  const store = createStore();
  store.dispatch(setActiveThreadId('ann'));
  store.dispatch(updateThreads([{ threadId: 'ann', unreadMessages: 0 }]));
  // With its count at 0, the conversation passes the unread filter only because its id is the
  // active one.
  expect(selectFilteredThreads('', true)(store.getState())).toHaveLength(1);
});

test('a change of one conversation leaves the others the same objects, so their rows are not drawn again', () => {
  const store = createStore();
  const [groupBefore, annBefore] = selectFilteredThreads()(store.getState());
  store.dispatch(updateThreads([{ threadId: 'ann', unreadMessages: 3 }]));
  const [groupAfter, annAfter] = selectFilteredThreads()(store.getState());
  expect(groupAfter).toBe(groupBefore);
  expect(annAfter).not.toBe(annBefore);
});
