/*
 * Puts a call on hold or takes it up again, as requested in the store. Each function finds the
 * live call, hands `serveRequest` the action and its failure handler, and writes the outcome into
 * the call's record. An immediate failure is thrown and caught by `serveRequest`; a late one,
 * possible only for unhold, arrives through `fail`.
 */
import { setCallHoldStatus, setCallUnHoldStatus } from '#core/sip/callRecords.ts';
import { selectCallToHold, selectCallToUnhold } from '#core/sip/requestSelectors.ts';
import { CallHoldStatus, CallUnHoldStatus } from '#core/sip/types.ts';
import { pauseCallAudio, playCallAudio } from '../audio/callAudioElements.ts';
import type { CallingContext } from '../callingContext.ts';
import type { Sessions } from '../sessions/createSessions.ts';
import { serveRequest } from './serveRequest.ts';

export function serveHold(context: CallingContext, sessions: Sessions): void {
  const { dispatch, getState } = context;
  const { idWebRTCForHold: idWebRTC } = selectCallToHold(getState());
  const call = sessions.findCall(idWebRTC);
  if (!call) return;

  const setStatus = (propCallStatusFeatureHold: CallHoldStatus) =>
    dispatch(setCallHoldStatus({ propCallIdWebRTC: idWebRTC, propCallStatusFeatureHold }));
  serveRequest(context, call, {
    act() {
      // The sound is paused in the session's callback, but HELD is written as soon as `hold`
      // returns without throwing.
      call.session.hold(() => pauseCallAudio({ idWebRTC }));
      setStatus(CallHoldStatus.HELD);
    },
    onFailure: () => setStatus(CallHoldStatus.FAILED),
    errorTitle: 'CALL HOLD IS FAILED!',
    notification: 'CallHoldFailure',
  });
}

export function serveUnhold(context: CallingContext, sessions: Sessions): void {
  const { dispatch, getState } = context;
  const { idWebRTCForUnHold: idWebRTC } = selectCallToUnhold(getState());
  const call = sessions.findCall(idWebRTC);
  if (!call) return;

  const setStatus = (propCallStatusFeatureUnHold: CallUnHoldStatus) =>
    dispatch(setCallUnHoldStatus({ propCallIdWebRTC: idWebRTC, propCallStatusFeatureUnHold }));
  serveRequest(context, call, {
    act(fail) {
      // Runs when the session reports that the unhold did not succeed. If UNHELD is already in the
      // record by then, `fail` overwrites it with FAILED, and the hold status is set to HOLD so
      // that the record no longer reads as an active call.
      const holdAgain = () => {
        fail(new Error('The other party has not taken the call up again'));
        dispatch(setCallHoldStatus({ propCallIdWebRTC: idWebRTC, propCallStatusFeatureHold: CallHoldStatus.HOLD }));
      };
      call.session.unhold(() => void playCallAudio({ idWebRTC }), holdAgain);
      setStatus(CallUnHoldStatus.UNHELD);
    },
    onFailure: () => setStatus(CallUnHoldStatus.FAILED),
    errorTitle: 'CALL UNHOLD IS FAILED!',
    notification: 'CallUnHoldFailure',
  });
}
