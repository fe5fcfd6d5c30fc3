import { CallNoteOrigin } from '../analytics/events.ts';
import { saveCallTags } from '../calls/call-tags/operations.ts';
import { handleApiError } from '../http/handleApiError.ts';
import { selectSipCalls } from '../sip/selectors.ts';
import type { AppThunk } from '../store/types.ts';
import { tasksApi } from '../tasks/api.ts';
import { TaskType } from '../tasks/types.ts';
import { removeWhitespace } from '../text.ts';
import { getSystemTimeZone } from '../user/user-geo-info/operations.ts';
import { hasLockRunOut, powerDialerApi, refetchNextProspect } from './api.ts';
import { LOG_CALL_OUTCOME_CACHE_KEY } from './constants.ts';
import { isRequestRunning, selectPowerDialerPhase } from './phase.ts';
import { selectPowerDialerSession, selectWrapUpFormValues } from './selectors.ts';
import { clearCallDropped, setDialledProspect } from './state.ts';
import { type DialledProspect, PowerDialerSessionState } from './types.ts';

const { logCallOutcome } = powerDialerApi.endpoints;

/**
 * Tells whether the prospect is surely still the user's. After a sleep the lock has run out, and a colleague may have the
 * prospect. Then the service is asked whom the user may call now.
 */
export const confirmLock = (): AppThunk<boolean> => (dispatch, getState) => {
  const session = selectPowerDialerSession(getState());
  if (!session || !hasLockRunOut(getState())) return true;
  dispatch(clearCallDropped());
  dispatch(refetchNextProspect(session.campaignId));
  return false;
};

/** From now on a new call to this prospect's number belongs to the campaign. */
export const dialProspect =
  (prospect: Omit<DialledProspect, 'earlierTransactionIds'>): AppThunk =>
  (dispatch, getState) => {
    const { dataSIPCalls } = selectSipCalls(getState());
    const earlierTransactionIds = dataSIPCalls.map(({ ids }) => ids.transaction).filter(Boolean);
    dispatch(setDialledProspect({ ...prospect, earlierTransactionIds }));
  };

/** Saves the tags, logs the outcome, and then books the callback. Each failure shows its own toast. */
export const saveWrapUp = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const state = getState();
  const phase = selectPowerDialerPhase(state);
  const { callTagIds, salesPitch, callOutcome, callback, notes } = selectWrapUpFormValues(state);
  const isSaving = isRequestRunning(state, LOG_CALL_OUTCOME_CACHE_KEY);
  if (phase.status !== PowerDialerSessionState.WRAP_UP || isSaving || !salesPitch || !callOutcome) return;

  const { campaignId, prospectId, prospect, wrapUp } = phase;
  if (callTagIds.length > 0) {
    const origin = CallNoteOrigin.POWER_DIALER_WRAP_UP;
    void dispatch(saveCallTags({ callId: wrapUp.callIdentifier, tagIds: callTagIds, origin }));
  }

  const report = { campaignId, prospectId, callOutcome, salesPitch, notes: notes || undefined };
  const outcome = await dispatch(logCallOutcome.initiate(report, { fixedCacheKey: LOG_CALL_OUTCOME_CACHE_KEY }));
  const { date, time } = callback;
  if (outcome.error || !date || !time) return;

  const targetNumber = removeWhitespace(prospect.phoneNumber);
  const task = { targetNumber, taskType: TaskType.CALL, date, time, timeZone: getSystemTimeZone() };
  const { error } = await dispatch(tasksApi.endpoints.createTask.initiate({ task, form: {} }, { track: false }));
  if (error) handleApiError({ error });
};
