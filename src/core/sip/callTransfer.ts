import { getCategoryPhoneNumber } from '../categories/availability.ts';
import { selectCategoryById } from '../categories/selectors.ts';
import { UNREADABLE_ANSWER } from '../http/readAnswer.ts';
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

let lastRequest: Promise<void> = Promise.resolve();

/** The service can push what becomes of a transfer before it has answered the request for it. */
export const whenTransferIsRequested = (): Promise<void> => lastRequest;

/** Asks the service to hand a call on. A failure reaches the caller, who tells the user. */
export const requestCallTransfer =
  (transfer: TransferRequest): AppThunk<Promise<void>> =>
  (dispatch) => {
    const request = dispatch(sendTransferRequest(transfer));
    lastRequest = request.catch(() => {});
    return request;
  };

const sendTransferRequest =
  ({ isWarmTransfer = false, ...request }: TransferRequest): AppThunk<Promise<void>> =>
  async (dispatch, _getState, { voipService }) => {
    dispatch(setInitiateCallTransferStatus(RequestStatus.LOADING));
    try {
      const { transferCallId } = await voipService.initiateCallTransfer({ ...request, isWarmTransfer });
      if (isWarmTransfer) {
        // A transfer without an id could be neither completed nor given up, and no other call would ring meanwhile.
        if (!transferCallId) throw UNREADABLE_ANSWER;
        dispatch(splitCallForWarmTransfer({ ...request, transferCallId }));
      }
      dispatch(setInitiateCallTransferStatus(RequestStatus.SUCCEEDED));
    } catch (error) {
      dispatch(setInitiateCallTransferStatus(RequestStatus.FAILED));
      throw error;
    }
  };

/** Does nothing when the user has meanwhile turned to another call. */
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
      ({ ids, statuses }) => ids.callIdentifier === transferredCallId && statuses.webRTC === CallWebRTCStatus.ACTIVE,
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
