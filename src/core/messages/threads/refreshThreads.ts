import { isLastPage } from '../../store/paging.ts';
import type { RootState } from '../../store/rootReducer.ts';
import type { AppThunk } from '../../store/types.ts';
import { isOlder } from '../messageOrder.ts';
import { summarizeAfterDeletion } from '../operations.ts';
import { selectThreadMessages } from '../selectors.ts';
import { selectActiveThreadId, selectThreadsState } from './selectors.ts';
import { type ThreadUpdate, updateThreads } from './state.ts';
import { toThreadPreview } from './threadFromMessage.ts';
import type { Thread } from './types.ts';

const PAGE_SIZE = 50;

function toUpdate(thread: Thread, state: RootState): ThreadUpdate {
  const { threadId, unreadMessages } = thread;
  const [newest] = selectThreadMessages(threadId)(state);
  return {
    threadId,
    // The service does not know a text that failed, nor yet the read mark of the open conversation.
    ...(!(newest?.failedToSend && isOlder(thread, newest)) && toThreadPreview(thread)),
    ...(threadId !== selectActiveThreadId(state) && { unreadMessages }),
  };
}

/** Finds the listed conversations that belong on the page by their preview, but are not on it: that message is gone. */
function findMissing(listed: Thread[], page: Thread[]): Thread[] {
  const pageIds = new Set(page.map(({ threadId }) => threadId));
  const oldest = isLastPage(page, PAGE_SIZE) ? undefined : page.at(-1);
  return listed.filter((thread) => !pageIds.has(thread.threadId) && (!oldest || isOlder(oldest, thread)));
}

let latestRefresh: symbol | undefined;

/**
 * Asks the service for the unread counts and previews that a push has left open. The pushes of one delivery share one
 * request. The cursor of the list stays, and a failure is silent.
 */
export const refreshThreads =
  (): AppThunk<Promise<void>> =>
  async (dispatch, getState, { threadsService }) => {
    const refresh = Symbol();
    latestRefresh = refresh;
    // The other pushes of this delivery are handled first.
    await Promise.resolve();
    if (latestRefresh !== refresh) return;

    const readListed = () => selectThreadsState(getState()).data;
    const listed = readListed();
    const count = Math.max(PAGE_SIZE, listed.length);
    const page = await threadsService.fetchThreads(undefined, count).catch(() => undefined);
    if (!page || latestRefresh !== refresh) return;
    // A conversation changed meanwhile: this answer may be older than the change.
    if (readListed() !== listed) return dispatch(refreshThreads());

    dispatch(updateThreads(page.map((thread) => toUpdate(thread, getState()))));
    await Promise.all(findMissing(listed, page).map(({ threadId }) => dispatch(summarizeAfterDeletion(threadId))));
  };
