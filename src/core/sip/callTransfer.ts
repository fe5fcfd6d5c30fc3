import { selectCallLogs } from '../calls/selectors.ts';
import { getCategoryPhoneNumber } from '../categories/availability.ts';
import { selectCategoryById } from '../categories/selectors.ts';
import { awaitChange, isAnswerLost } from '../http/lostAnswer.ts';
import { UNREADABLE_ANSWER } from '../http/readAnswer.ts';
import { perSession } from '../sessionMemo.ts';
import { RequestStatus, withStatuses } from '../store/requestStatus.ts';
import type { AppThunk } from '../store/types.ts';
import { replaceCallByIdentifier, setInitiateCallTransferStatus, setTransferableCall } from './actions.ts';
import { selectActiveAndWaitingCalls } from './selectors.ts';
import {
  CallHoldStatus,
  CallInitialisingStatus,
  CallMuteStatus,
  CallOriginator,
  CallTransferModalStatus,
  CallTransferRole,
  CallUnHoldStatus,
  CallUnMuteStatus,
  CallViewStatus,
  CallWebRTCStatus,
} from './types.ts';

type CallToTransfer = { categoryId: string; calleeNumber: string; transferredCallId: string };
type TransferRequest = CallToTransfer & { isWarmTransfer?: boolean };

type Requests = {
  last: Promise<void>;
  /** The warm transfer that was asked for last, until the service has named it. */
  unnamed?: CallToTransfer;
};

const getRequests = perSession(() => {
  const requests: Requests = { last: Promise.resolve() };
  return () => requests;
});

/** The service can push the end of a transfer before it has answered the request for it. */
export const whenTransferIsRequested = (): Promise<void> => getRequests().last;

/** Asks the service to hand a call on. A failure reaches the caller, who tells the user. */
export const requestCallTransfer =
  (transfer: TransferRequest): AppThunk<Promise<void>> =>
  (dispatch) => {
    const request = dispatch(sendTransferRequest(transfer));
    getRequests().last = request.catch(() => {});
    return request;
  };

const sendTransferRequest =
  ({ isWarmTransfer = false, ...request }: TransferRequest): AppThunk<Promise<void>> =>
  async (dispatch, getState, { voipService }) => {
    const requests = getRequests();
    requests.unnamed = isWarmTransfer ? request : undefined;
    const begin = async () => {
      const { transferCallId } = await voipService.initiateCallTransfer({ ...request, isWarmTransfer });
      // A transfer without an id could be neither completed nor given up, and no other call would ring meanwhile.
      if (isWarmTransfer && !transferCallId) throw UNREADABLE_ANSWER;
      if (transferCallId) dispatch(nameTransfer(transferCallId));
    };
    /** A direct transfer ends the call here, and only the call's log tells that it was handed on. */
    const isBegun = () =>
      isWarmTransfer
        ? !requests.unnamed
        : selectCallLogs(getState()).some(
            ({ callId, isTransferredCall }) => isTransferredCall && callId === request.transferredCallId,
          );
    dispatch(setInitiateCallTransferStatus(RequestStatus.LOADING));
    try {
      await awaitChange(begin(), isBegun);
      dispatch(setInitiateCallTransferStatus(RequestStatus.SUCCEEDED));
    } catch (error) {
      if (!isAnswerLost(error)) requests.unnamed = undefined;
      dispatch(setInitiateCallTransferStatus(RequestStatus.FAILED));
      throw error;
    }
  };

/**
 * Begins the warm transfer that was asked for. Its id comes with the answer to the request, or with a push if that answer
 * is late or lost.
 */
export const nameTransfer =
  (transferCallId: string): AppThunk =>
  (dispatch) => {
    const requests = getRequests();
    const { unnamed } = requests;
    if (!unnamed) return;
    requests.unnamed = undefined;
    dispatch(splitCallForWarmTransfer({ ...unnamed, transferCallId }));
    dispatch(setInitiateCallTransferStatus(RequestStatus.SUCCEEDED));
  };

/** The call may be on hold by now. */
const splitCallForWarmTransfer =
  ({
    categoryId,
    calleeNumber,
    transferredCallId,
    transferCallId,
  }: CallToTransfer & { transferCallId: string }): AppThunk =>
  (dispatch, getState) => {
    const state = getState();
    const call = selectActiveAndWaitingCalls(state).dataSIPCallsByActiveAndWaiting.find(
      ({ ids }) => ids.callIdentifier === transferredCallId,
    );
    if (!call) return;

    const ids = { ...call.ids, callTransfer: transferCallId };
    const waitingParty = withStatuses(call, {
      webRTC: CallWebRTCStatus.WAITING,
      view: CallViewStatus.MINIMIZED,
      featureHold: CallHoldStatus.HELD,
      featureUnHold: CallUnHoldStatus.DEFAULT,
      featureMute: CallMuteStatus.DEFAULT,
      featureUnMute: CallUnMuteStatus.UNMUTED,
      modalCallTransfer: CallTransferModalStatus.CLOSED,
    });
    const leg = withStatuses(call, {
      webRTC: CallWebRTCStatus.WAITING,
      callInitialising: CallInitialisingStatus.INITIALISING,
    });
    dispatch(
      setTransferableCall(transferredCallId, {
        ...waitingParty,
        ids,
        metaData: { ...call.metaData, transferType: CallTransferRole.TRANSFERABLE },
      }),
    );
    dispatch(
      replaceCallByIdentifier(transferredCallId, {
        ...leg,
        ids,
        originator: CallOriginator.LOCAL,
        phoneNumbers: { local: getCategoryPhoneNumber(selectCategoryById(categoryId)(state)), remote: calleeNumber },
        timestamps: { callCreated: Date.now(), callRang: 0, callAnswered: 0, callTerminated: 0 },
        metaData: { ...call.metaData, transferType: CallTransferRole.TRANSFEREE },
      }),
    );
  };
