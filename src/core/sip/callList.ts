import { RequestStatus } from '../store/requestStatus.ts';
import type { RootState } from '../store/rootReducer.ts';
import type { AppThunk } from '../store/types.ts';
import {
  addCall,
  clearStartCallData,
  removeCallsByIdentifier,
  setCallInitializationStatus,
  setCalls,
} from './actions.ts';
import { selectSipStartCallData } from './connectionSelectors.ts';
import { selectSipCalls } from './selectors.ts';
import { CallWebRTCStatus, type SipCall } from './types.ts';

const isSameCall = ({ ids }: SipCall, { ids: others }: SipCall) =>
  (['call', 'transaction', 'webRTC'] as const).some((key) => ids[key] !== '' && ids[key] === others[key]);

/** A call that is listed already is not listed again. */
export const addCallRecord =
  (record: SipCall): AppThunk =>
  (dispatch, getState) => {
    const { dataSIPCalls } = selectSipCalls(getState());
    if (!dataSIPCalls.some((call) => isSameCall(call, record))) dispatch(addCall(record));
  };

const removeCallsThat =
  (isToRemove: (call: SipCall) => boolean): AppThunk =>
  (dispatch, getState) => {
    const { dataSIPCalls } = selectSipCalls(getState());
    const remaining = dataSIPCalls.filter((call) => !isToRemove(call));
    if (remaining.length < dataSIPCalls.length) dispatch(setCalls(remaining));
  };

export const removeCallRecord = ({ propCallIdWebRTC }: { propCallIdWebRTC: string }) =>
  removeCallsThat(({ ids }) => propCallIdWebRTC !== '' && ids.webRTC === propCallIdWebRTC);

const PUSH_STATES: readonly CallWebRTCStatus[] = [CallWebRTCStatus.PUSH_INCOMING, CallWebRTCStatus.PUSH_OUTGOING];

/** Drops the calls that were announced or prepared, and have no session yet. */
export const removePushStateCalls = () => removeCallsThat(({ statuses }) => PUSH_STATES.includes(statuses.webRTC));

export const endCallSetUp = (): AppThunk => (dispatch) => {
  dispatch(clearStartCallData());
  dispatch(setCallInitializationStatus(RequestStatus.IDLE));
};

/** Drops a call that never came about. If it is the one being connected, the next can be set up. */
export const removeCallByIdentifier =
  ({ propCallIdentifier }: { propCallIdentifier: string }): AppThunk =>
  (dispatch, getState) => {
    if (!propCallIdentifier) return;
    dispatch(removeCallsByIdentifier(propCallIdentifier));
    const { incomingCallIdentifier, outgoingCallIdentifier } = selectSipStartCallData(getState()).dataSIPStartCall;
    if ([incomingCallIdentifier, outgoingCallIdentifier].includes(propCallIdentifier)) dispatch(endCallSetUp());
  };

export const isIncomingCallBeingSetUp = (state: RootState, transactionId: string): boolean =>
  transactionId !== '' && selectSipStartCallData(state).dataSIPStartCall.incomingTransactionID === transactionId;
