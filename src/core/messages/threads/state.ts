/*
 * Keeps the conversations, their paging position and the open conversation in a reducer with its
 * action creators. Pages and single conversations both enter through `THREADS_ADD`, but only a
 * page moves the paging fields. While a request is loading, updates and removals are also noted in
 * `changesSinceRequest`, so that the page can be merged with what happened after it was asked for.
 * For that, the status has to become `LOADING` before the request leaves, and the page has to be
 * added before the status changes again.
 */
import { addPage, type ChangesSinceRequest, noteChange, noteRemovals } from '../../store/paging.ts';
import { RequestStatus } from '../../store/requestStatus.ts';
import type { Thread } from './types.ts';

/**
 * The `threadId` selects the conversation; the fields given are laid over it and the others stay.
 */
export type ThreadUpdate = Partial<Thread> & Pick<Thread, 'threadId'>;

export type ThreadsState = {
  /** The conversation open on the messages page; empty when none. */
  activeThreadId: string;
  allLoaded: boolean;
  /** In order of arrival: readers sort. */
  data: Thread[];
  /** In order of deletion. An answer to a message that was sent before must not bring its conversation back. */
  deletedIds: string[];
  searchString: string;
  /** The last entry of the last page: the next page begins after it. */
  offset?: string;
  statuses: { fetchThreads: RequestStatus };
  /**
   * Set while a request is loading and undefined otherwise.
   */
  changesSinceRequest?: ChangesSinceRequest<Thread>;
};

export type ThreadsAction =
  | { type: 'THREADS_ADD'; threads: Thread[]; isAllLoaded?: boolean }
  | { type: 'THREADS_REMOVE'; threadIds: string[] }
  | { type: 'THREADS_UPDATE'; updates: ThreadUpdate[] }
  | { type: 'THREADS_SET_SEARCH_STRING'; searchString: string }
  | { type: 'THREADS_SET_STATUS'; request: keyof ThreadsState['statuses']; status: RequestStatus }
  | { type: 'THREADS_SET_ACTIVE_THREAD_ID'; activeThreadId: string };

/** `isAllLoaded` is what tells a page from a single conversation that a message has brought. */
export const addThreads = (threads: Thread[], isAllLoaded?: boolean): ThreadsAction => ({
  type: 'THREADS_ADD',
  threads,
  isAllLoaded,
});

export const removeThreadsFromStore = (threadIds: string[]): ThreadsAction => ({ type: 'THREADS_REMOVE', threadIds });

export const updateThreads = (updates: ThreadUpdate[]): ThreadsAction => ({ type: 'THREADS_UPDATE', updates });

export const setThreadsSearchString = (searchString: string): ThreadsAction => ({
  type: 'THREADS_SET_SEARCH_STRING',
  searchString,
});

export const setThreadsStatus = (request: keyof ThreadsState['statuses'], status: RequestStatus): ThreadsAction => ({
  type: 'THREADS_SET_STATUS',
  request,
  status,
});

export const setActiveThreadId = (activeThreadId: string): ThreadsAction => ({
  type: 'THREADS_SET_ACTIVE_THREAD_ID',
  activeThreadId,
});

const initialState: ThreadsState = {
  activeThreadId: '',
  allLoaded: false,
  data: [],
  deletedIds: [],
  searchString: '',
  statuses: { fetchThreads: RequestStatus.IDLE },
};

export function threadsReducer(state = initialState, action: ThreadsAction): ThreadsState {
  switch (action.type) {
    case 'THREADS_ADD': {
      const { threads, isAllLoaded } = action;
      const getId = ({ threadId }: Thread) => threadId;
      // A page passes `true` or `false`, so the check has to be for `undefined` and not for a
      // falsy value. A single conversation must leave `offset` alone, or the next page would begin
      // after the wrong entry. An empty page has no last entry and keeps the former offset.
      return isAllLoaded === undefined
        ? { ...state, data: addPage(state.data, threads, getId) }
        : {
            ...state,
            data: addPage(state.data, threads, getId, state.changesSinceRequest),
            allLoaded: isAllLoaded,
            offset: threads.at(-1)?.id ?? state.offset,
          };
    }
    case 'THREADS_REMOVE': {
      // Ids that are not held are recorded too, both as deleted and for a page on its way that may
      // still contain them.
      const removedIds = new Set(action.threadIds);
      return {
        ...state,
        data: state.data.filter(({ threadId }) => !removedIds.has(threadId)),
        deletedIds: [...state.deletedIds, ...action.threadIds],
        changesSinceRequest: noteRemovals(state.changesSinceRequest, action.threadIds),
      };
    }
    case 'THREADS_UPDATE': {
      // If two updates name the same conversation, the later one alone reaches `data`. An update
      // for an unknown id changes nothing there and adds no conversation, but it is still noted
      // for the page under way.
      const updates = new Map(action.updates.map((update) => [update.threadId, update]));
      return {
        ...state,
        data: state.data.map((thread) => {
          // Untouched conversations stay the same objects, on which memoized rows depend.
          const update = updates.get(thread.threadId);
          return update ? { ...thread, ...update } : thread;
        }),
        changesSinceRequest: action.updates.reduce(
          (changes, update) => noteChange(changes, update.threadId, update),
          state.changesSinceRequest,
        ),
      };
    }
    case 'THREADS_SET_SEARCH_STRING':
      return { ...state, searchString: action.searchString };
    case 'THREADS_SET_STATUS':
      // Loading starts with an empty record, so changes from before the request are not applied to
      // its page. Any other status drops the record, whether the request succeeded or failed.
      return {
        ...state,
        statuses: { ...state.statuses, [action.request]: action.status },
        changesSinceRequest: action.status === RequestStatus.LOADING ? {} : undefined,
      };
    case 'THREADS_SET_ACTIVE_THREAD_ID':
      return { ...state, activeThreadId: action.activeThreadId };
    default:
      return state;
  }
}
