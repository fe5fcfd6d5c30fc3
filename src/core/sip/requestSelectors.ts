import { createSelector } from '../sessionMemo.ts';
import type { RootState } from '../store/rootReducer.ts';
import { isCallOver } from './isCallOver.ts';
import {
  CallDTMFStatus,
  CallHoldStatus,
  CallMuteStatus,
  CallUnHoldStatus,
  CallUnMuteStatus,
  CallWebRTCStatus,
  type SipCall,
} from './types.ts';

/*
 * These select the requests that screens have made and the engine has not served yet. Of several calls with the same
 * request, the newest is taken. A call that ended with an open request is skipped, or it would block the others.
 */

const findRequest = (calls: SipCall[], isRequested: (statuses: SipCall['statuses']) => boolean) => {
  const call = calls.find((candidate) => isRequested(candidate.statuses) && !isCallOver(candidate));
  return {
    idWebRTC: call?.ids.webRTC ?? '',
    idTransaction: call?.ids.transaction ?? '',
    originator: call?.originator,
    digit: call?.values.webRTCDTMF ?? '',
  };
};

const selectCalls = (state: RootState) => state.sip.dataCalls;

export const selectCallToAnswer = createSelector([selectCalls], (calls) => {
  const request = findRequest(calls, ({ webRTC }) => webRTC === CallWebRTCStatus.ANSWER);
  return {
    idWebRTCForAnswer: request.idWebRTC,
    idTransactionForAnswer: request.idTransaction,
    originatorForAnswer: request.originator,
  };
});

export const selectCallToTerminate = createSelector([selectCalls], (calls) => ({
  idWebRTCForTerminate: findRequest(calls, ({ webRTC }) => webRTC === CallWebRTCStatus.TERMINATE).idWebRTC,
}));

export const selectCallToReject = createSelector([selectCalls], (calls) => ({
  idWebRTCForReject: findRequest(calls, ({ webRTC }) => webRTC === CallWebRTCStatus.REJECT).idWebRTC,
}));

export const selectCallToMute = createSelector([selectCalls], (calls) => {
  const request = findRequest(calls, ({ featureMute }) => featureMute === CallMuteStatus.MUTE);
  return {
    idWebRTCForMute: request.idWebRTC,
    idTransactionForMute: request.idTransaction,
    originatorForMute: request.originator,
  };
});

export const selectCallToUnmute = createSelector([selectCalls], (calls) => {
  const request = findRequest(calls, ({ featureUnMute }) => featureUnMute === CallUnMuteStatus.UNMUTE);
  return {
    idWebRTCForUnMute: request.idWebRTC,
    idTransactionForUnMute: request.idTransaction,
    originatorForUnMute: request.originator,
  };
});

export const selectCallToHold = createSelector([selectCalls], (calls) => {
  const request = findRequest(calls, ({ featureHold }) => featureHold === CallHoldStatus.HOLD);
  return {
    idWebRTCForHold: request.idWebRTC,
    idTransactionForHold: request.idTransaction,
    originatorForHold: request.originator,
  };
});

export const selectCallToUnhold = createSelector([selectCalls], (calls) => {
  const request = findRequest(calls, ({ featureUnHold }) => featureUnHold === CallUnHoldStatus.UNHOLD);
  return {
    idWebRTCForUnHold: request.idWebRTC,
    idTransactionForUnHold: request.idTransaction,
    originatorForUnHold: request.originator,
  };
});

export const selectCallToSendDtmf = createSelector([selectCalls], (calls) => {
  const request = findRequest(calls, ({ featureDTMF }) => featureDTMF === CallDTMFStatus.SEND);
  return {
    idWebRTCForDTMF: request.idWebRTC,
    idTransactionForDTMF: request.idTransaction,
    originatorForDTMF: request.originator,
    valueWebRTCForDTMF: request.digit,
  };
});
