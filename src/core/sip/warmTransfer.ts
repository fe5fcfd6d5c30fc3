import { showErrorToast, showInfoToast, showSuccessToast } from '#ui/toast/toastNotifications.ts';
import { isRequestAbortedError } from '../http/errors.ts';
import { repeatIfLost } from '../http/lostAnswer.ts';
import { type MessageId, translate } from '../intl.ts';
import { RequestStatus, withStatuses } from '../store/requestStatus.ts';
import type { RootState } from '../store/rootReducer.ts';
import type { AppThunk } from '../store/types.ts';
import {
  removeTransferableCall,
  replaceCallByIdentifier,
  setCancelCallTransferStatus,
  setCompleteCallTransferStatus,
  updateTransferableCall,
} from './actions.ts';
import { setCallWebRtcStatus } from './callRecords.ts';
import { nameTransfer, whenTransferIsRequested } from './callTransfer.ts';
import { isCallOver } from './isCallOver.ts';
import {
  selectActiveAndWaitingCalls,
  selectActiveOrLocalRingingCalls,
  selectSipCalls,
  selectSipStatuses,
  selectTransferableCall,
} from './selectors.ts';
import {
  CallHoldStatus,
  CallInitialisingStatus,
  CallMuteStatus,
  CallUnHoldStatus,
  CallUnMuteStatus,
  CallViewStatus,
  CallWebRTCStatus,
  type SipCall,
} from './types.ts';

/*
 * In a warm transfer the user first speaks with the person who is to take over. All stays one SIP session, in which the
 * service connects the one or the other: the call in the list becomes the one to that person (the leg), and a copy
 * keeps what is known of the party who waits.
 */

type Transfer = { transferCallId: string };

function showFailure(error: unknown, message: MessageId) {
  if (!isRequestAbortedError(error)) showErrorToast({ message: translate(message) });
}

const findLeg = (calls: readonly SipCall[], { transferCallId }: Transfer) =>
  transferCallId ? calls.find(({ ids }) => ids.callTransfer === transferCallId) : undefined;

/** Returns `undefined` once our records show the transfer as over. */
function findTransfer(state: RootState, calls: readonly SipCall[], transfer: Transfer) {
  const leg = findLeg(calls, transfer);
  const waitingParty = leg && selectTransferableCall(leg.ids.callIdentifier)(state);
  return waitingParty && { leg, waitingParty };
}

/** When the call or the transfer has ended during a request, the user knows, and there is nothing to try again. */
const isTransferOn = (state: RootState, transfer: Transfer) =>
  findTransfer(state, selectSipCalls(state).dataSIPCalls, transfer) !== undefined;

/** Finds the call to the person who is to take over, until they have answered it. */
const takeUnansweredLeg =
  (transfer: Transfer): AppThunk<SipCall | undefined> =>
  (dispatch, getState) => {
    const { dataSIPCalls } = selectSipCalls(getState());
    if (!findLeg(dataSIPCalls, transfer)) dispatch(nameTransfer(transfer.transferCallId));
    const { dataSIPCallsActiveAndWaitingOrByLocalAndRinging: calls } = selectActiveOrLocalRingingCalls(getState());
    const leg = findLeg(calls, transfer);
    return leg?.timestamps.callAnswered === 0 ? leg : undefined;
  };

/** The person who is to take over is being called. */
export const onTransferLegRinging =
  (transfer: Transfer): AppThunk =>
  (dispatch) => {
    const leg = dispatch(takeUnansweredLeg(transfer));
    if (!leg) return;
    const ringing = withStatuses(leg, {
      callInitialising: CallInitialisingStatus.INITIALISED,
      webRTC: CallWebRTCStatus.RINGING_180,
    });
    dispatch(
      replaceCallByIdentifier(leg.ids.callIdentifier, {
        ...ringing,
        timestamps: { ...leg.timestamps, callRang: Date.now() },
      }),
    );
  };

/** The user speaks with the person who is to take over. The session may still be muted or held from the call before. */
export const onTransferLegAnswered =
  (transfer: Transfer): AppThunk =>
  (dispatch) => {
    const leg = dispatch(takeUnansweredLeg(transfer));
    if (!leg) return;
    const answered = withStatuses(leg, {
      callInitialising: CallInitialisingStatus.INITIALISED,
      webRTC: CallWebRTCStatus.ACTIVE,
      featureHold: CallHoldStatus.DEFAULT,
      featureUnHold: CallUnHoldStatus.UNHOLD,
      featureMute: CallMuteStatus.DEFAULT,
      featureUnMute: CallUnMuteStatus.UNMUTE,
    });
    dispatch(
      replaceCallByIdentifier(leg.ids.callIdentifier, {
        ...answered,
        timestamps: { ...leg.timestamps, callAnswered: Date.now() },
      }),
    );
  };

/** Returns the user to the first party. A mute or hold that was set since is undone first. */
const resume = (call: SipCall): SipCall =>
  withStatuses(call, {
    callInitialising: CallInitialisingStatus.INITIALISED,
    webRTC: CallWebRTCStatus.ACTIVE,
    view: CallViewStatus.DEFAULT,
    featureMute: CallMuteStatus.DEFAULT,
    featureUnMute:
      call.statuses.featureMute === CallMuteStatus.MUTED ? CallUnMuteStatus.UNMUTE : CallUnMuteStatus.UNMUTED,
    featureHold: CallHoldStatus.DEFAULT,
    // Also for a call that is not held: serving this request puts any other call on hold.
    featureUnHold: CallUnHoldStatus.UNHOLD,
  });

/** Makes the leg the call to the first party again. A push and an answer can both bring this, in either order. */
const endTransfer =
  (transfer: Transfer, { isResumed }: { isResumed: boolean }): AppThunk =>
  (dispatch, getState) => {
    const found = findTransfer(getState(), selectSipCalls(getState()).dataSIPCalls, transfer);
    if (!found) return;
    const { leg, waitingParty } = found;
    const { callIdentifier } = leg.ids;
    dispatch(removeTransferableCall(callIdentifier));
    dispatch(
      replaceCallByIdentifier(callIdentifier, {
        ...(isResumed && !isCallOver(leg) ? resume(leg) : leg),
        ids: { ...leg.ids, callTransfer: '' },
        originator: waitingParty.originator,
        phoneNumbers: waitingParty.phoneNumbers,
        timestamps: { ...waitingParty.timestamps, callTerminated: leg.timestamps.callTerminated },
        metaData: { ...leg.metaData, transferType: undefined },
      }),
    );
  };

/** The person who was to take over is gone. */
export const onTransferLegEnded =
  (transfer: Transfer): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (!findLeg(selectSipCalls(getState()).dataSIPCalls, transfer)) await whenTransferIsRequested();
    const state = getState();
    const { dataSIPCallsActiveAndWaitingOrByLocalAndRinging: calls } = selectActiveOrLocalRingingCalls(state);
    if (!findTransfer(state, calls, transfer)) return;

    dispatch(endTransfer(transfer, { isResumed: true }));
    // The service also says so when the user gives the transfer up.
    if (selectSipStatuses(state).statusCancelCallTransfer !== RequestStatus.LOADING) {
      showInfoToast({ message: translate('CallTransfer.ToastNotification.transferee_not_answering') });
    }
  };

/** The session has ended for all. What stays on record is the call to the first party. */
export const closeTransferOfCall =
  ({ propCallIdWebRTC }: { propCallIdWebRTC: string }): AppThunk =>
  (dispatch, getState) => {
    const call = selectSipCalls(getState()).dataSIPCalls.find(({ ids }) => ids.webRTC === propCallIdWebRTC);
    if (call) dispatch(endTransfer({ transferCallId: call.ids.callTransfer }, { isResumed: false }));
  };

/** Connects the two others, and leaves the call. */
export const finishWarmTransfer =
  (transfer: Transfer): AppThunk<Promise<void>> =>
  async (dispatch, getState, { voipService }) => {
    const state = getState();
    const found = findTransfer(state, selectActiveAndWaitingCalls(state).dataSIPCallsByActiveAndWaiting, transfer);
    if (!found) return;

    dispatch(setCompleteCallTransferStatus(RequestStatus.LOADING));
    try {
      await repeatIfLost(() => voipService.completeWarmCallTransfer(transfer));
      dispatch(endTransfer(transfer, { isResumed: false }));
      dispatch(hangUp(found.leg));
      dispatch(setCompleteCallTransferStatus(RequestStatus.SUCCEEDED));
      showSuccessToast({ message: translate('Modals.CallTransferring.success_notification') });
    } catch (error) {
      dispatch(setCompleteCallTransferStatus(RequestStatus.FAILED));
      if (isTransferOn(getState(), transfer)) showFailure(error, 'Modals.CallTransferring.error_generic');
    }
  };

/** Gives the transfer up: the user is back with the first party, or leaves them too. */
export const abortWarmTransfer =
  ({
    transferCallId,
    shouldEndAllTransferCalls,
  }: Transfer & { shouldEndAllTransferCalls: boolean }): AppThunk<Promise<void>> =>
  async (dispatch, getState, { voipService }) => {
    const state = getState();
    const { dataSIPCallsActiveAndWaitingOrByLocalAndRinging: calls } = selectActiveOrLocalRingingCalls(state);
    const found = findTransfer(state, calls, { transferCallId });
    if (!found) return;

    dispatch(setCancelCallTransferStatus(RequestStatus.LOADING));
    try {
      await repeatIfLost(() => voipService.cancelWarmCallTransfer({ transferCallId }));
    } catch (error) {
      if (isTransferOn(getState(), { transferCallId })) {
        dispatch(setCancelCallTransferStatus(RequestStatus.FAILED));
        showFailure(error, 'CallTransfer.ToastNotification.cancel_warm_transfer_failed');
        return;
      }
    }
    dispatch(endTransfer({ transferCallId }, { isResumed: !shouldEndAllTransferCalls }));
    if (shouldEndAllTransferCalls) dispatch(hangUp(found.leg));
    dispatch(setCancelCallTransferStatus(RequestStatus.SUCCEEDED));
  };

const hangUp = ({ ids }: SipCall) =>
  setCallWebRtcStatus({ propCallIdWebRTC: ids.webRTC, propCallStatusWebRTC: CallWebRTCStatus.TERMINATE });

/** Switches the card of the waiting party between small and large. */
export const setCallViewStatusByCallIdentifier =
  ({ callId, statusView: view }: { callId: string; statusView: CallViewStatus }): AppThunk =>
  (dispatch, getState) => {
    const waitingParty = selectTransferableCall(callId)(getState());
    if (waitingParty) dispatch(updateTransferableCall(callId, withStatuses(waitingParty, { view })));
  };
