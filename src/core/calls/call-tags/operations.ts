/*
 * Thunks that load the company's tags, save the tags of one call, and open the call details when a
 * call ended untagged. Each reads the store through selectors and writes back through actions,
 * while the service does the requests. A request's progress is kept as a status in the store, so
 * screens can follow it without holding the promise. Saving also settles the draft, the analytics
 * event and the toast.
 */
import { AnalyticsEvent, type CallNoteOrigin } from '../../analytics/events.ts';
import { awaitChange } from '../../http/lostAnswer.ts';
import { setCallDetailsModalStatus } from '../../sip/callRecords.ts';
import { selectSipCalls } from '../../sip/selectors.ts';
import { CallDetailsModalStatus } from '../../sip/types.ts';
import { RequestStatus } from '../../store/requestStatus.ts';
import type { AppThunk } from '../../store/types.ts';
import { selectUserData } from '../../user/selectors.ts';
import { isSameValue } from '../../values.ts';
import { removeCallTagsDraft } from '../drafts.ts';
import { showSaved, showSaveFailed } from '../saveToasts.ts';
import { selectCallLogByCallId, selectCallLogs } from '../selectors.ts';
import { updateCallLog } from '../state.ts';
import {
  selectAssignedTagIdsByCallId,
  selectCallTagsList,
  selectCallTagsReminderEnabled,
  selectFetchCallTagsStatus,
} from './selectors.ts';
import {
  setAssignCallTagsFromCallingFlowStatus,
  setAssignCallTagsStatus,
  setCallTags,
  setFetchCallTagsStatus,
  setTagIdsByCallId,
} from './state.ts';

/** Loads the company's tags; a private user has none. The status tells of a failure. */
export const loadCallTags =
  (): AppThunk<Promise<void>> =>
  async (dispatch, getState, { callTagsService }) => {
    // A second call during a running load is dropped; after a success or a failure, loading again
    // is allowed.
    const isLoading = selectFetchCallTagsStatus(getState()) === RequestStatus.LOADING;
    if (!selectUserData(getState()).b2bUser || isLoading) return;

    dispatch(setFetchCallTagsStatus(RequestStatus.LOADING));
    try {
      const { callTags, reminderEnabled } = await callTagsService.fetchCallTags();
      dispatch(setCallTags(callTags, reminderEnabled));
      dispatch(setFetchCallTagsStatus(RequestStatus.SUCCEEDED));
    } catch {
      // Tags loaded earlier stay in the store, since a failure changes the status alone.
      dispatch(setFetchCallTagsStatus(RequestStatus.FAILED));
    }
  };

type CallTagsToSave = {
  callId: string;
  tagIds: string[];
  /** From where the user saved them. */
  origin: CallNoteOrigin;
  isCallInProgress?: boolean;
  /** The call had tags already. */
  isUpdated?: boolean;
  /** Saved from the call screen, which watches a status of its own. */
  isCallingFlow?: boolean;
  /** Shows no toast and rethrows a failure, for a caller that has more to save. */
  handleResultsManually?: boolean;
};

/** Tells whether the tags were saved. */
export const saveCallTags =
  ({
    callId,
    tagIds,
    origin,
    isCallInProgress = false,
    isUpdated = false,
    isCallingFlow = false,
    handleResultsManually = false,
  }: CallTagsToSave): AppThunk<Promise<boolean>> =>
  async (dispatch, getState, { analyticsService, callTagsService }) => {
    // Chosen once, so that LOADING and the final status land in the same field and the other
    // screen's status stays untouched.
    const setStatus = isCallingFlow ? setAssignCallTagsFromCallingFlowStatus : setAssignCallTagsStatus;
    dispatch(setStatus(RequestStatus.LOADING));
    try {
      // Reads the current state on each call, so it notices a push that arrives during the
      // request. When saving ['order'], a log of this call with ['order'] counts, and one with []
      // does not.
      const isPushed = () =>
        selectCallLogs(getState()).some((call) => call.callId === callId && isSameValue(call.callTagIds, tagIds));
      await awaitChange(callTagsService.assignCallTags({ callId, tagIds, isCallInProgress }), isPushed);
      // Placed after the await, so a refused save is not counted.
      analyticsService.pushToDataLayer({
        event: isUpdated ? AnalyticsEvent.CALL_TAGS_UPDATED : AnalyticsEvent.CALL_TAGS_SAVED,
        variables: { origin, call_in_progress: isCallInProgress ? 'Yes' : 'No' },
      });
      dispatch(setStatus(RequestStatus.SUCCEEDED));
      const callLog = selectCallLogByCallId(getState(), callId);
      // A call in the history keeps its tags on its own log; for a call that is not there yet,
      // they are kept by call id.
      dispatch(callLog ? updateCallLog(callLog.id, { callTagIds: tagIds }) : setTagIdsByCallId(callId, tagIds));
      removeCallTagsDraft(callId, tagIds);
      if (!handleResultsManually)
        showSaved('CallTags.notification_succeeded_description', isCallInProgress || isCallingFlow);
      return true;
    } catch (error) {
      // Set before the rethrow, so the status is FAILED in both modes. The draft is untouched, and
      // the user's choice survives.
      dispatch(setStatus(RequestStatus.FAILED));
      if (handleResultsManually) throw error;
      showSaveFailed(error, {
        heading: 'CallTags.notification_failed_title',
        message: 'CallTags.notification_failed_description',
      });
      return false;
    }
  };

/** Opens the tags and notes of a call that has just ended without tags, where the company asks for them. */
export const openCallDetailsReminder =
  (transactionId: string): AppThunk =>
  (dispatch, getState) => {
    const state = getState();
    const { dataSIPCalls } = selectSipCalls(state);
    // Stays undefined when no call has this transaction or the call has no identifier; the call
    // then counts as untagged.
    const callId = dataSIPCalls.find(({ ids }) => ids.transaction === transactionId)?.ids.callIdentifier;
    // Without this check the user would be asked to choose from an empty list, for example while
    // the tags are not loaded.
    const hasTagsToChoose = selectCallTagsList(state, []).length > 0;
    const isTagged = Boolean(callId && selectAssignedTagIdsByCallId(state, callId)?.length);
    if (selectUserData(state).b2bUser && selectCallTagsReminderEnabled(state) && hasTagsToChoose && !isTagged) {
      dispatch(
        setCallDetailsModalStatus({
          propCallIdTransaction: transactionId,
          propCallStatusModalCallDetails: CallDetailsModalStatus.OPENED_BY_REMINDER,
        }),
      );
    }
  };
