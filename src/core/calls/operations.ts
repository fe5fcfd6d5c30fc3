import { AnalyticsEvent, CallNoteOrigin } from '../analytics/events.ts';
import { awaitChange } from '../http/lostAnswer.ts';
import { selectCampaignCallsByCallId } from '../power-dialer/selectors.ts';
import { isLastPage } from '../store/paging.ts';
import { RequestStatus } from '../store/requestStatus.ts';
import type { AppThunk } from '../store/types.ts';
import { selectAssignedTagIdsByCallId } from './call-tags/selectors.ts';
import { prepareCallerSearch } from './callerSearch.ts';
import { isFraudCall } from './callOutcome.ts';
import { removeCallNotesDraft } from './drafts.ts';
import { normalizeCallLog } from './normalizeCallLog.ts';
import { showSaved, showSaveFailed } from './saveToasts.ts';
import {
  selectCallLogByCallId,
  selectCallLogs,
  selectCallLogsState,
  selectFilteredCallLogs,
  selectSavedNoteByCallId,
} from './selectors.ts';
import {
  addCallLogsPage,
  addUnseenCall,
  insertCallLogs,
  removeCallLogsFromStore,
  setActiveCallLogId,
  setDeleteCallLogStatus,
  setFetchCallLogsStatus,
  setNoteByCallId,
  setSaveCallNoteFromCallingFlowStatus,
  setSaveCallNoteStatus,
  updateCallLog,
} from './state.ts';
import type { CallLog } from './types.ts';

/** Loads the next page of the history. The status tells of a failure; the next call tries the same page again. */
export const loadCallLogs =
  (pageSize = 50): AppThunk<Promise<void>> =>
  async (dispatch, getState, { callLogsService }) => {
    const { allLoaded, offset, statuses } = selectCallLogsState(getState());
    if (allLoaded || statuses.fetchCallLogs === RequestStatus.LOADING) return;

    dispatch(setFetchCallLogsStatus(RequestStatus.LOADING));
    try {
      const page = await callLogsService.fetchCallLogs(offset);
      dispatch(addCallLogsPage(page, isLastPage(page, pageSize)));
      prepareCallerSearch(page, getState());
      dispatch(setFetchCallLogsStatus(RequestStatus.SUCCEEDED));
    } catch {
      dispatch(setFetchCallLogsStatus(RequestStatus.FAILED));
    }
  };

/**
 * Deselects the call that the user's new search or filter hides. What else changes leaves the selection, as the user
 * may be writing a note on that call.
 */
export const deselectHiddenCallLog =
  (isMissedOnly: boolean): AppThunk =>
  (dispatch, getState) => {
    const { activeCallLogId } = selectCallLogsState(getState());
    const isListed = selectFilteredCallLogs(isMissedOnly)(getState()).some(({ id }) => id === activeCallLogId);
    if (!isListed) dispatch(setActiveCallLogId(''));
  };

/** Deletes a call from the history. A failure reaches the caller, who tells the user. */
export const removeCallLog =
  ({ id }: Pick<CallLog, 'id'>): AppThunk<Promise<void>> =>
  async (dispatch, getState, { callLogsService }) => {
    dispatch(setDeleteCallLogStatus(RequestStatus.LOADING));
    try {
      const isGone = () => !selectCallLogsState(getState()).data.some((call) => call.id === id);
      await awaitChange(callLogsService.deleteCallLog({ id }), isGone);
      dispatch(removeCallLogsFromStore([id]));
      dispatch(setDeleteCallLogStatus(RequestStatus.SUCCEEDED));
    } catch (error) {
      dispatch(setDeleteCallLogStatus(RequestStatus.FAILED));
      throw error;
    }
  };

/** Takes in a call that has just ended, here or on another device. */
export const addCallLogFromPush =
  ({ callLog }: { callLog: Partial<CallLog> }): AppThunk =>
  (dispatch, getState) => {
    const { callId = '' } = callLog;
    const b2bCampaign = callLog.b2bCampaign ?? selectCampaignCallsByCallId(getState())[callId];
    const { id = '', ...fields } = b2bCampaign ? { ...callLog, b2bCampaign } : callLog;
    if (selectCallLogs(getState()).some((known) => known.id === id)) {
      dispatch(updateCallLog(id, fields));
      return;
    }
    // What the user saved while this push was on its way may be missing in it.
    const newCallLog = normalizeCallLog({
      id,
      ...fields,
      callNote: selectSavedNoteByCallId(getState(), callId) || callLog.callNote,
      callTagIds: selectAssignedTagIdsByCallId(getState(), callId) ?? callLog.callTagIds,
    });
    dispatch(insertCallLogs([newCallLog]));
    if (newCallLog.incoming && newCallLog.status !== 'ANSWER' && !isFraudCall(newCallLog)) {
      dispatch(addUnseenCall());
    }
  };

type CallNoteToSave = {
  callNote: string;
  /** During a call and right after it a note goes by `callId`, from the history by `callLogId`. */
  callId?: string;
  callLogId?: string;
  isCallInProgress?: boolean;
  /** The call had a note already. */
  isUpdated?: boolean;
  /** Saved from the call screen, which watches a status of its own. */
  isCallingFlow?: boolean;
  /** Shows no toast and rethrows a failure, for a caller that has more to save. */
  handleResultsManually?: boolean;
};

/** Tells whether the note was saved. */
export const submitCallNote =
  ({
    callNote,
    callId,
    callLogId,
    isCallInProgress = false,
    isUpdated = false,
    isCallingFlow = false,
    handleResultsManually = false,
  }: CallNoteToSave): AppThunk<Promise<boolean>> =>
  async (dispatch, getState, { analyticsService, callLogsService }) => {
    const setStatus = isCallingFlow ? setSaveCallNoteFromCallingFlowStatus : setSaveCallNoteStatus;
    dispatch(setStatus(RequestStatus.LOADING));
    try {
      if (!callId && !callLogId) throw new Error('Dev Error: One of these IDs mandatory');

      const value = callNote.trim();
      const isPushed = () =>
        selectCallLogs(getState()).some(
          (call) => (call.id === callLogId || call.callId === callId) && call.callNote === value,
        );
      await awaitChange(callLogsService.saveCallNote({ value, callLogId, callId }), isPushed);
      analyticsService.pushToDataLayer({
        event: isUpdated ? AnalyticsEvent.CALL_NOTE_UPDATED : AnalyticsEvent.CALL_NOTE_SAVED,
        variables: {
          origin: callId ? CallNoteOrigin.CALL_ACTIONS : CallNoteOrigin.CALL_LOG,
          call_in_progress: isCallInProgress ? 'Yes' : 'No',
        },
      });
      dispatch(setStatus(RequestStatus.SUCCEEDED));
      if (callId) {
        const callLog = selectCallLogByCallId(getState(), callId);
        dispatch(callLog ? updateCallLog(callLog.id, { callNote: value }) : setNoteByCallId(callId, value));
        removeCallNotesDraft(callId, callNote);
      }
      if (!handleResultsManually) {
        showSaved('CallLogs.call_notes_notification_succeeded_description', isCallInProgress || isCallingFlow);
      }
      return true;
    } catch (error) {
      dispatch(setStatus(RequestStatus.FAILED));
      if (handleResultsManually) throw error;
      showSaveFailed(error, {
        heading: 'CallLogs.call_notes_notification_failed_title',
        message: 'CallLogs.call_notes_notification_failed_description',
      });
      return false;
    }
  };
