import { lruMemoize } from '@reduxjs/toolkit';
import { findRecentContacts } from '../contacts/lookup.ts';
import { selectPhoneNumberContactMap, selectSimpleContacts } from '../contacts/selectors.ts';
import { createSelector } from '../sessionMemo.ts';
import type { RootState } from '../store/rootReducer.ts';
import { selectUserCountryIsoCode } from '../user/selectors.ts';
import { createCallerSearch } from './callerSearch.ts';
import { isMissedCall } from './callOutcome.ts';

export const selectCallLogsState = (state: RootState) => state.callLogs;
export const selectCallLogs = (state: RootState) => selectCallLogsState(state).data;
const selectCallLogsSearchString = (state: RootState) => selectCallLogsState(state).searchString;
export const selectUnseenCallsCount = (state: RootState) => selectCallLogsState(state).countUnseenCalls;
export const selectAllCallLogsLoaded = (state: RootState) => selectCallLogsState(state).allLoaded;

export const selectCallLogsStatuses = (state: RootState) => selectCallLogsState(state).statuses;
export const selectFetchCallLogsStatus = (state: RootState) => selectCallLogsStatuses(state).fetchCallLogs;
export const selectSaveCallNoteStatus = (state: RootState) => selectCallLogsStatuses(state).saveCallNote;
export const selectSaveCallNoteFromCallingFlowStatus = (state: RootState) =>
  selectCallLogsStatuses(state).saveCallNoteFromCallingFlow;

/** The entry that a live call gets in the history once it is over. */
export const selectCallLogByCallId = (state: RootState, callId: string) =>
  callId ? selectCallLogs(state).find((callLog) => callLog.callId === callId) : undefined;

const selectSavedNotesByCallIds = (state: RootState) => selectCallLogsState(state).savedNotesByCallIds;
export const selectSavedNoteByCallId = (state: RootState, callId: string) =>
  selectCallLogByCallId(state, callId)?.callNote ?? selectSavedNotesByCallIds(state)?.[callId] ?? '';

const selectCallLogsById = createSelector(
  [selectCallLogs],
  (callLogs) => new Map(callLogs.map((log) => [log.id, log])),
);
export const selectCallLogById = (id: string) => (state: RootState) => selectCallLogsById(state).get(id);

export const selectActiveCallLogId = (state: RootState) => selectCallLogsState(state).activeCallLogId;
export const selectActiveCallLog = (state: RootState) => {
  const id = selectActiveCallLogId(state);
  return id ? selectCallLogById(id)(state) : undefined;
};

export const selectCallLogsByCategory = (categoryId: string) =>
  createSelector([selectCallLogs], (callLogs) => callLogs.filter((callLog) => callLog.categoryId === categoryId));

const selectCallerSearch = createSelector(
  [selectCallLogsSearchString, selectPhoneNumberContactMap, selectUserCountryIsoCode],
  createCallerSearch,
  { memoize: lruMemoize },
);
const selectSearchedCallLogs = createSelector([selectCallLogs, selectCallerSearch], (callLogs, isSearchedFor) =>
  callLogs.filter(({ secondPartyPhone }) => isSearchedFor(secondPartyPhone)),
);
const selectSearchedMissedCalls = createSelector([selectSearchedCallLogs], (callLogs) => callLogs.filter(isMissedCall));

/** What the history page shows. */
export const selectFilteredCallLogs = (isMissedOnly = true) =>
  isMissedOnly ? selectSearchedMissedCalls : selectSearchedCallLogs;

/** The people last spoken to. */
export const selectRecentCallLogContacts = createSelector(
  [selectSimpleContacts, selectCallLogs],
  (contacts, callLogs) =>
    findRecentContacts(
      contacts,
      callLogs.map(({ secondPartyPhone }) => secondPartyPhone),
    ),
);
