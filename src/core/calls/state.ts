import { addPage, type ChangesSinceRequest, noteChange, noteRemovals } from '../store/paging.ts';
import { RequestStatus, withStatuses } from '../store/requestStatus.ts';
import { normalizeCallLog } from './normalizeCallLog.ts';
import type { CallLog } from './types.ts';
import { readUnseenCallsCount, saveUnseenCallsCount } from './unseenCallsCount.ts';

export type CallLogsState = {
  activeCallLogId: string;
  /** Incoming calls that nobody answered, and that the user has not looked at yet. */
  countUnseenCalls: number;
  /** Newest start first. */
  data: CallLog[];
  searchString: string;
  statuses: {
    fetchCallLogs: RequestStatus;
    deleteCallLog: RequestStatus;
    saveCallNote: RequestStatus;
    saveCallNoteFromCallingFlow: RequestStatus;
  };
  allLoaded: boolean;
  /** The last record of the last page: the next page begins after it. */
  offset?: string;
  /** Saved before the call was in the history. */
  savedNotesByCallIds?: Record<string, string>;
  changesSinceRequest?: ChangesSinceRequest<CallLog>;
};

export type CallLogsAction =
  | { type: 'CALL_LOGS_SET_STATUS_FETCH_CALL_LOGS'; status: RequestStatus }
  | { type: 'CALL_LOGS_SET_STATUS_DELETE_CALL_LOG'; status: RequestStatus }
  | { type: 'CALL_LOGS_SET_STATUS_SAVE_CALL_NOTE'; status: RequestStatus }
  | { type: 'CALL_LOGS_SET_STATUS_SAVE_CALL_NOTE_FROM_CALLING_FLOW'; status: RequestStatus }
  | { type: 'CALL_LOGS_SET_DATA'; data: CallLog[]; isAllLoaded?: boolean }
  | { type: 'CALL_LOGS_ADD_DATA'; data: CallLog[] }
  | { type: 'CALL_LOGS_UPDATE_CALL_LOG'; callLogId: string; updatedFields: Partial<CallLog> }
  | { type: 'CALL_LOGS_DELETE_CALL_LOGS'; callLogIds: string[] }
  | { type: 'CALL_LOGS_ADD_UNSEEN' }
  | { type: 'CALL_LOGS_SET_ALL_AS_SEEN' }
  | { type: 'CALL_LOGS_SET_ACTIVE_CALL_LOG_ID'; activeCallLogId: string }
  | { type: 'CALL_LOGS_SET_SEARCH_STRING'; searchString: string }
  | { type: 'CALL_LOGS_SET_NOTE_BY_CALL_ID'; callId: string; note: string };

export const setFetchCallLogsStatus = (status: RequestStatus): CallLogsAction => ({
  type: 'CALL_LOGS_SET_STATUS_FETCH_CALL_LOGS',
  status,
});

export const setDeleteCallLogStatus = (status: RequestStatus): CallLogsAction => ({
  type: 'CALL_LOGS_SET_STATUS_DELETE_CALL_LOG',
  status,
});

export const setSaveCallNoteStatus = (status: RequestStatus): CallLogsAction => ({
  type: 'CALL_LOGS_SET_STATUS_SAVE_CALL_NOTE',
  status,
});

export const setSaveCallNoteFromCallingFlowStatus = (status: RequestStatus): CallLogsAction => ({
  type: 'CALL_LOGS_SET_STATUS_SAVE_CALL_NOTE_FROM_CALLING_FLOW',
  status,
});

/** Adds a page of the history, as the service sent it. */
export const addCallLogsPage = (page: Partial<CallLog>[], isAllLoaded?: boolean): CallLogsAction => ({
  type: 'CALL_LOGS_SET_DATA',
  data: page.map(normalizeCallLog),
  isAllLoaded,
});

/** Puts calls where their start times belong. */
export const insertCallLogs = (callLogs: CallLog[]): CallLogsAction => ({ type: 'CALL_LOGS_ADD_DATA', data: callLogs });

export const updateCallLog = (callLogId: string, updatedFields: Partial<CallLog>): CallLogsAction => ({
  type: 'CALL_LOGS_UPDATE_CALL_LOG',
  callLogId,
  updatedFields,
});

export const removeCallLogsFromStore = (callLogIds: string[]): CallLogsAction => ({
  type: 'CALL_LOGS_DELETE_CALL_LOGS',
  callLogIds,
});

export const addUnseenCall = (): CallLogsAction => {
  saveUnseenCallsCount(readUnseenCallsCount() + 1);
  return { type: 'CALL_LOGS_ADD_UNSEEN' };
};

export const setAllCallLogsAsSeen = (): CallLogsAction => {
  saveUnseenCallsCount(0);
  return { type: 'CALL_LOGS_SET_ALL_AS_SEEN' };
};

export const setActiveCallLogId = (activeCallLogId: string): CallLogsAction => ({
  type: 'CALL_LOGS_SET_ACTIVE_CALL_LOG_ID',
  activeCallLogId,
});

export const setCallLogsSearchString = (searchString: string): CallLogsAction => ({
  type: 'CALL_LOGS_SET_SEARCH_STRING',
  searchString,
});

export const setNoteByCallId = (callId: string, note: string): CallLogsAction => ({
  type: 'CALL_LOGS_SET_NOTE_BY_CALL_ID',
  callId,
  note,
});

/** Built anew each time, so that after a reset the count is read again. */
const createInitialState = (): CallLogsState => ({
  activeCallLogId: '',
  countUnseenCalls: readUnseenCallsCount(),
  data: [],
  searchString: '',
  statuses: {
    fetchCallLogs: RequestStatus.IDLE,
    deleteCallLog: RequestStatus.IDLE,
    saveCallNote: RequestStatus.IDLE,
    saveCallNoteFromCallingFlow: RequestStatus.IDLE,
  },
  allLoaded: false,
});

export function callLogsReducer(state = createInitialState(), action: CallLogsAction): CallLogsState {
  switch (action.type) {
    case 'CALL_LOGS_SET_STATUS_FETCH_CALL_LOGS':
      return {
        ...state,
        statuses: { ...state.statuses, fetchCallLogs: action.status },
        changesSinceRequest: action.status === RequestStatus.LOADING ? {} : undefined,
      };
    case 'CALL_LOGS_SET_STATUS_DELETE_CALL_LOG':
      return withStatuses(state, { deleteCallLog: action.status });
    case 'CALL_LOGS_SET_STATUS_SAVE_CALL_NOTE':
      return withStatuses(state, { saveCallNote: action.status });
    case 'CALL_LOGS_SET_STATUS_SAVE_CALL_NOTE_FROM_CALLING_FLOW':
      return withStatuses(state, { saveCallNoteFromCallingFlow: action.status });
    case 'CALL_LOGS_SET_DATA':
      return {
        ...state,
        data: addPage(state.data, action.data, ({ id }) => id, state.changesSinceRequest),
        allLoaded: action.isAllLoaded ?? state.allLoaded,
        offset: action.data.at(-1)?.id ?? state.offset,
      };
    case 'CALL_LOGS_ADD_DATA':
      return { ...state, data: action.data.reduce(insertByStart, state.data) };
    case 'CALL_LOGS_UPDATE_CALL_LOG':
      return {
        ...state,
        data: mergeIntoCallLog(state.data, action.callLogId, action.updatedFields),
        changesSinceRequest: noteChange(state.changesSinceRequest, action.callLogId, action.updatedFields),
      };
    case 'CALL_LOGS_DELETE_CALL_LOGS': {
      const removedIds = new Set(action.callLogIds);
      return {
        ...state,
        data: state.data.filter(({ id }) => !removedIds.has(id)),
        activeCallLogId: removedIds.has(state.activeCallLogId) ? '' : state.activeCallLogId,
        changesSinceRequest: noteRemovals(state.changesSinceRequest, action.callLogIds),
      };
    }
    case 'CALL_LOGS_ADD_UNSEEN':
      return { ...state, countUnseenCalls: state.countUnseenCalls + 1 };
    case 'CALL_LOGS_SET_ALL_AS_SEEN':
      return { ...state, countUnseenCalls: 0 };
    case 'CALL_LOGS_SET_ACTIVE_CALL_LOG_ID':
      return { ...state, activeCallLogId: action.activeCallLogId };
    case 'CALL_LOGS_SET_SEARCH_STRING':
      return { ...state, searchString: action.searchString };
    case 'CALL_LOGS_SET_NOTE_BY_CALL_ID':
      return { ...state, savedNotesByCallIds: { ...state.savedNotesByCallIds, [action.callId]: action.note } };
    default:
      return state;
  }
}

/**
 * Inserts before the first call that started at the same time or earlier, or at the front if the start time cannot be
 * read.
 */
function insertByStart(callLogs: CallLog[], callLog: CallLog): CallLog[] {
  const start = Date.parse(callLog.startedAt);
  const index = Number.isNaN(start) ? 0 : callLogs.findIndex(({ startedAt }) => !(Date.parse(startedAt) > start));
  return callLogs.toSpliced(index === -1 ? callLogs.length : index, 0, callLog);
}

function mergeIntoCallLog(callLogs: CallLog[], callLogId: string, fields: Partial<CallLog>): CallLog[] {
  const index = callLogs.findIndex(({ id }) => id === callLogId);
  const callLog = callLogs[index];
  return callLog ? callLogs.with(index, { ...callLog, ...fields }) : callLogs;
}
