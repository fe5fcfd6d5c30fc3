/*
 * Reads the conversations out of the store and derives lists, counts, contacts and categories from
 * them. The page's list is built in stages: sort newest first, keep what runs over a visible
 * number, apply the unread and text filters, then add display names. Because the stages are
 * separate selectors, a new search text leaves the sorted and the visible lists as they are. The
 * state keeps conversations in order of arrival, so whatever needs the newest first has to start
 * from the sorted selector.
 */
import { lruMemoize } from '@reduxjs/toolkit';
import { selectDisplayCategoriesById, selectVisibleCategories } from '../../categories/selectors.ts';
import { findRecentContacts } from '../../contacts/lookup.ts';
import { selectPhoneNumberContactMap, selectSimpleContacts } from '../../contacts/selectors.ts';
import { createSelector } from '../../sessionMemo.ts';
import type { RootState } from '../../store/rootReducer.ts';
import { selectUserCountryIsoCode } from '../../user/selectors.ts';
import { findThreadContact, getThreadCategoryId, withThreadDisplayName } from './participants.ts';
import { createThreadSearch } from './threadSearch.ts';
import type { Thread } from './types.ts';

export const selectThreadsState = (state: RootState) => state.threads;
export const selectThreads = (state: RootState) => selectThreadsState(state).data;
export const selectAllThreadsLoaded = (state: RootState) => selectThreadsState(state).allLoaded;
export const selectThreadsSearchString = (state: RootState) => selectThreadsState(state).searchString;
export const selectThreadsStatuses = (state: RootState) => selectThreadsState(state).statuses;
export const selectActiveThreadId = (state: RootState) => selectThreadsState(state).activeThreadId;

/**
 * This is a plain search: each pushed message changes its conversation, so rebuilding a map each time would cost more.
 */
export const selectThreadByThreadId = (id: string) => (state: RootState) =>
  selectThreads(state).find(({ threadId }) => threadId === id);

/**
 * Names every conversation in order of arrival, including those on numbers that are not visible.
 */
export const selectThreadsWithDisplayNames = createSelector(
  [selectThreads, selectPhoneNumberContactMap, selectUserCountryIsoCode],
  (threads, contacts, country) => threads.map((thread) => withThreadDisplayName(thread, contacts, country)),
);

/**
 * `toSorted` copies, so the array in the state is not changed. For a first entry of 3 February and
 * a second of 4 February the comparison gives 1 - 0 = 1, which puts the later one in front. Equal
 * times give 0 and keep their order of arrival. The times are compared as strings, which works as
 * long as they share one ISO format.
 */
const selectThreadsNewestFirst = createSelector([selectThreads], (threads) =>
  threads.toSorted(
    (first, second) => Number(first.createdAt < second.createdAt) - Number(second.createdAt < first.createdAt),
  ),
);

/**
 * One visible end is enough, because the user's own number is the target of an incoming message
 * and the source of an outgoing one.
 */
export const selectVisibleThreads = createSelector(
  [selectThreadsNewestFirst, selectVisibleCategories],
  (threads, categories) => {
    const visibleIds = new Set(categories.map(({ id }) => id));
    return threads.filter(
      (thread) => visibleIds.has(thread.targetCategoryId) || visibleIds.has(thread.sourceCategoryId),
    );
  },
);

/**
 * Builds the test once for a search text, contact map and country, so the term is not normalized
 * again for each conversation. `lruMemoize` holds a single result by default.
 */
const selectThreadSearch = createSelector(
  [(_state: RootState, searchText: string) => searchText, selectPhoneNumberContactMap, selectUserCountryIsoCode],
  createThreadSearch,
  { memoize: lruMemoize },
);

/**
 * The cheap unread check runs before the text search, which may have to look up contacts. The open
 * conversation is exempt from the unread check but still has to match the search. Rows keep their
 * identity only while `withThreadDisplayName` returns the same object for the same thread,
 * contacts and country, so replacing it with a plain spread would make every row new.
 */
const selectThreadsFor = createSelector(
  [
    selectVisibleThreads,
    selectPhoneNumberContactMap,
    selectUserCountryIsoCode,
    selectThreadSearch,
    selectActiveThreadId,
    (_state: RootState, _searchText: string, isUnreadOnly: boolean) => isUnreadOnly,
  ],
  (threads, contacts, country, isSearchedFor, activeThreadId, isUnreadOnly) =>
    threads
      .filter(({ threadId, unreadMessages = 0 }) => !isUnreadOnly || threadId === activeThreadId || unreadMessages > 0)
      .filter((thread) => isSearchedFor(thread))
      .map((thread) => withThreadDisplayName(thread, contacts, country)),
);

/** What the messages page lists. The open conversation stays among the unread ones until it is left. */
export const selectFilteredThreads =
  (searchText = '', isUnreadOnly = false) =>
  (state: RootState) =>
    selectThreadsFor(state, searchText, isUnreadOnly);

/**
 * Counts messages, not conversations; a conversation without a count adds 0.
 */
export const selectUnreadMessagesCount = createSelector([selectVisibleThreads], (threads) =>
  threads.reduce((count, { unreadMessages = 0 }) => count + unreadMessages, 0),
);

/** `false` while none is open. */
export const selectActiveThread = (state: RootState) => {
  // This searches all conversations, so the open one is found even when a filter or a hidden
  // number keeps it off the list.
  const thread = selectThreadByThreadId(selectActiveThreadId(state))(state);
  return thread
    ? withThreadDisplayName(thread, selectPhoneNumberContactMap(state), selectUserCountryIsoCode(state))
    : false;
};

/** The user's number through which the open conversation runs. */
const selectActiveThreadCategoryId = (state: RootState) => {
  const thread = selectActiveThread(state);
  return thread ? getThreadCategoryId(thread) : '';
};
export const selectActiveThreadCategory = (state: RootState) =>
  selectDisplayCategoriesById(state)[selectActiveThreadCategoryId(state)];

/**
 * Takes `false` as well, so that the result of `selectActiveThread` can be passed on as it is.
 */
export const selectThreadContact = (thread?: Thread | false) => (state: RootState) =>
  findThreadContact(thread, selectPhoneNumberContactMap(state), selectUserCountryIsoCode(state));
export const selectActiveThreadContact = (state: RootState) => selectThreadContact(selectActiveThread(state))(state);

export const selectThreadCategory = (thread?: Thread | false) => (state: RootState) =>
  thread ? selectDisplayCategoriesById(state)[getThreadCategoryId(thread)] : undefined;

/**
 * Each call creates a new selector, so a caller has to keep the returned function to profit from
 * its memo. The target category wins when both are set: such a conversation is listed under the
 * target alone, whereas `selectVisibleThreads` accepts either end.
 */
export const selectThreadsByCategory = (categoryId: string) =>
  createSelector([selectThreads], (threads) =>
    threads.filter(({ targetCategoryId, sourceCategoryId }) => (targetCategoryId || sourceCategoryId) === categoryId),
  );

/** The people last written to. */
export const selectRecentThreadContacts = createSelector(
  [selectSimpleContacts, selectThreadsNewestFirst],
  (contacts, threads) =>
    findRecentContacts(
      contacts,
      threads.map(({ targetPhoneNumber }) => targetPhoneNumber).filter((phoneNumber) => phoneNumber),
    ),
);
