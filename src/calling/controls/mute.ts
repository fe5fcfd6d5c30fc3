/*
 * Mutes or unmutes the call requested in the store. Both functions act on the session first and
 * write the new status after it, with `serveRequest` turning a thrown error into the FAILED
 * status, a report and a toast. Without a live call for the id, nothing happens.
 */
import { setCallMuteStatus, setCallUnMuteStatus } from '#core/sip/callRecords.ts';
import { selectCallToMute, selectCallToUnmute } from '#core/sip/requestSelectors.ts';
import { CallMuteStatus, CallUnMuteStatus } from '#core/sip/types.ts';
import { playCallAudio } from '../audio/callAudioElements.ts';
import type { CallingContext } from '../callingContext.ts';
import type { Sessions } from '../sessions/createSessions.ts';
import { serveRequest } from './serveRequest.ts';

export function serveMute(context: CallingContext, sessions: Sessions): void {
  const { dispatch, getState } = context;
  const { idWebRTCForMute: idWebRTC } = selectCallToMute(getState());
  const call = sessions.findCall(idWebRTC);
  if (!call) return;

  const setStatus = (propCallStatusFeatureMute: CallMuteStatus) =>
    dispatch(setCallMuteStatus({ propCallIdWebRTC: idWebRTC, propCallStatusFeatureMute }));
  serveRequest(context, call, {
    act() {
      // If this throws, the next line is skipped, so MUTED is written only when the session
      // accepted the request.
      call.session.mute();
      setStatus(CallMuteStatus.MUTED);
    },
    onFailure: () => setStatus(CallMuteStatus.FAILED),
    errorTitle: 'CALL MUTE IS FAILED!',
    notification: 'CallMuteFailure',
  });
}

export function serveUnmute(context: CallingContext, sessions: Sessions): void {
  const { dispatch, getState } = context;
  const { idWebRTCForUnMute: idWebRTC } = selectCallToUnmute(getState());
  const call = sessions.findCall(idWebRTC);
  if (!call) return;

  const setStatus = (propCallStatusFeatureUnMute: CallUnMuteStatus) =>
    dispatch(setCallUnMuteStatus({ propCallIdWebRTC: idWebRTC, propCallStatusFeatureUnMute }));
  serveRequest(context, call, {
    act() {
      call.session.unmute();
      // Playback is started without waiting for it: UNMUTED is written at once, and a later
      // rejection of this promise does not reach the `catch` in `serveRequest`.
      void playCallAudio({ idWebRTC });
      setStatus(CallUnMuteStatus.UNMUTED);
    },
    onFailure: () => setStatus(CallUnMuteStatus.FAILED),
    errorTitle: 'CALL UNMUTE IS FAILED!',
    notification: 'CallUnMuteFailure',
  });
}
