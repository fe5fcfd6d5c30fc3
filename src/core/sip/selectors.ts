import { createSelector } from '../sessionMemo.ts';
import { RequestStatus } from '../store/requestStatus.ts';
import type { RootState } from '../store/rootReducer.ts';
import { SipStatus } from './connectionTypes.ts';
import { isCallOver } from './isCallOver.ts';
import {
  CallInitialisingStatus,
  CallOriginator,
  CallRingtoneStatus,
  CallTransferRole,
  CallViewStatus,
  CallWebRTCStatus,
  type SipCall,
  SipPopupType,
} from './types.ts';

const { PUSH_INCOMING, PUSH_OUTGOING, RINGING_180, RINGING_183, ANSWER, ANSWERED } = CallWebRTCStatus;
const { ACTIVE, WAITING, TERMINATE, TERMINATED } = CallWebRTCStatus;

/** From the moment when a call is sent out or rings here until somebody hangs up. */
const UNDER_WAY = [PUSH_OUTGOING, RINGING_180, RINGING_183, ANSWER, ANSWERED, ACTIVE, WAITING];

const isIn = ({ statuses }: SipCall, expected: readonly CallWebRTCStatus[]) => expected.includes(statuses.webRTC);
const isBeingPrepared = (call: SipCall) =>
  call.statuses.callInitialising === CallInitialisingStatus.INITIALISING && !isCallOver(call);
const isActiveOrWaiting = (call: SipCall) => isIn(call, [ACTIVE, WAITING]);
const isRinging = (call: SipCall) => isIn(call, [RINGING_180, RINGING_183]);
const isLocalAndRinging = (call: SipCall) => call.originator === CallOriginator.LOCAL && isRinging(call);
const isRemoteAndRinging = (call: SipCall) => call.originator === CallOriginator.REMOTE && isRinging(call);

/** An announced call is not shown before it rings; one that was answered stays until the user dismisses it. */
const isVisible = (call: SipCall) =>
  isIn(call, [...UNDER_WAY, TERMINATE]) ||
  isBeingPrepared(call) ||
  (isIn(call, [TERMINATED]) && call.timestamps.callAnswered > 0 && call.statuses.view === CallViewStatus.COMPLETED);

export const selectSipStatuses = (state: RootState) => state.sip.statuses;
export const selectInitiateCallTransferStatus = (state: RootState) => state.sip.statuses.statusInitiateCallTransfer;
export const selectUpdateCallNoiseCancellationStatus = (state: RootState) =>
  state.sip.statuses.statusUpdateCallNoiseCancellation;

const selectCalls = (state: RootState) => state.sip.dataCalls;

export const selectSipCalls = createSelector([selectCalls], (dataSIPCalls) => ({ dataSIPCalls }));

/** What the calls panel lists. */
export const selectVisibleCalls = createSelector([selectCalls], (calls) => ({
  dataSIPCallsByVisibility: calls.filter(isVisible),
}));

export const selectActiveAndWaitingCalls = createSelector([selectCalls], (calls) => ({
  dataSIPCallsByActiveAndWaiting: calls.filter(isActiveOrWaiting),
}));

export const selectLocalRingingCalls = createSelector([selectCalls], (calls) => ({
  dataSIPCallsByLocalAndRinging: calls.filter(isLocalAndRinging),
}));

export const selectRemoteRingingCalls = createSelector([selectCalls], (calls) => calls.filter(isRemoteAndRinging));

export const selectActiveOrLocalRingingCalls = createSelector([selectCalls], (calls) => ({
  dataSIPCallsActiveAndWaitingOrByLocalAndRinging: calls.filter(
    (call) => isActiveOrWaiting(call) || isLocalAndRinging(call),
  ),
}));

/** Announced calls whose session has not arrived yet. */
export const selectUnlinkedIncomingPushCalls = createSelector([selectCalls], (calls) => ({
  dataSIPCallsIncomingPushUnlinked: calls.filter(
    (call) => call.originator === CallOriginator.REMOTE && isIn(call, [PUSH_INCOMING]) && !call.ids.webRTC,
  ),
}));

export const selectIsCallInProgress = (state: RootState) =>
  selectCalls(state).some((call) => isBeingPrepared(call) || isIn(call, [PUSH_INCOMING, ...UNDER_WAY, TERMINATE]));

/** Counts the calls that the user has placed or answered. */
export const selectTakenCallCount = (state: RootState) =>
  selectCalls(state).filter(
    (call) =>
      isBeingPrepared(call) ||
      isLocalAndRinging(call) ||
      isIn(call, [PUSH_OUTGOING, ANSWER, ANSWERED, ACTIVE, WAITING]),
  ).length;

export const selectCanRingtonePlay = createSelector([selectVisibleCalls], ({ dataSIPCallsByVisibility: calls }) => {
  const ringingCalls = calls.filter(isRemoteAndRinging);
  return {
    canRingtonePlay:
      ringingCalls.length > 0 &&
      ringingCalls.every(({ statuses }) => statuses.ringtone !== CallRingtoneStatus.MUTE) &&
      !calls.some((call) => isIn(call, [ACTIVE])),
  };
});

const READY_TO_CALL: readonly SipStatus[] = [SipStatus.IDLE, SipStatus.REGISTERED, SipStatus.DISCONNECTED];

export const selectCanUserMakeCalls = createSelector(
  [selectCalls, selectSipStatuses],
  (calls, { statusInitializeCall, statusSIP }) => ({
    canUserMakeCallsBySIPStates:
      statusInitializeCall !== RequestStatus.LOADING &&
      READY_TO_CALL.includes(statusSIP) &&
      !calls.some((call) => isIn(call, [PUSH_INCOMING, ...UNDER_WAY])),
  }),
);

const UNABLE_TO_TAKE_CALLS: readonly SipStatus[] = [
  SipStatus.FAILED,
  SipStatus.FAILED_ALL,
  SipStatus.TRY_ANOTHER_WSS,
  SipStatus.TRYING_ANOTHER_WSS,
  SipStatus.CONNECTING,
];

export const selectCanHandleIncomingCallPush = createSelector(
  [selectCalls, selectSipStatuses],
  (calls, { statusInitializeCall, statusSIP }) => ({
    canHandleIncomingCallPubNubPush:
      statusInitializeCall !== RequestStatus.LOADING &&
      !UNABLE_TO_TAKE_CALLS.includes(statusSIP) &&
      !calls.some((call) => isBeingPrepared(call) || isIn(call, [PUSH_INCOMING, PUSH_OUTGOING])),
  }),
);

export const selectTransferableCallsById = (state: RootState) => state.sip.warmTransferTransferableCalls.byCallIds;
export const selectTransferableCall = (callIdentifier: string) => (state: RootState) =>
  selectTransferableCallsById(state)[callIdentifier];

/** Selects the target of a warm transfer, once they have answered. */
export const selectActiveTransfereeCall = (idWebRTC: string) => (state: RootState) =>
  idWebRTC
    ? selectCalls(state).find(
        (call) =>
          call.ids.webRTC === idWebRTC &&
          call.metaData?.transferType === CallTransferRole.TRANSFEREE &&
          isIn(call, [ACTIVE]),
      )
    : undefined;

export const selectCallsCapabilities = (state: RootState) => state.sip.dataCallsCapabilities;
export const selectIsNoiseSuppressionEnabled = (state: RootState) =>
  selectCallsCapabilities(state).isCallsNoiseSuppressionEnabled;

const selectSipPopup = (state: RootState) => state.sip.popup;
export const selectIsPlaybooksPopupOpen = (state: RootState) => selectSipPopup(state)?.type === SipPopupType.PLAYBOOKS;
export const selectTagsNotesPopupCallId = (state: RootState) => {
  const popup = selectSipPopup(state);
  return popup?.type === SipPopupType.TAGS_NOTES && popup.callId ? popup.callId : null;
};
