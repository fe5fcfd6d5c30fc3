/*
 * Hangs up or refuses the call that the store names as the one to end. Both entry points read the
 * id from the state, find the live call, end its session through `endSession`, and then write the
 * final status into the call's record. When no live call has that id they return early, so no
 * status is written.
 */
import { setCallWebRtcStatus } from '#core/sip/callRecords.ts';
import { SipReasonPhrase, SipStatusCode } from '#core/sip/connectionTypes.ts';
import { selectCallToReject, selectCallToTerminate } from '#core/sip/requestSelectors.ts';
import { SipCallCase } from '#core/sip/telemetryCases.ts';
import { CallWebRTCStatus } from '#core/sip/types.ts';
import type { CallingContext } from '../callingContext.ts';
import { getErrorMessage } from '../reportFailure.ts';
import type { Sessions } from '../sessions/createSessions.ts';
import type { LiveCall } from '../sessions/liveCall.ts';

function sendLastQualityReport({ quality }: CallingContext, { session, idWebRTC }: LiveCall): void {
  const report = quality.webRTCGetCallQualityReport({ idWebRTC });
  if (!report) return;
  try {
    session.sendInfo('application/json', JSON.stringify(report));
  } catch {
    // The user wants to hang up, with or without a report.
  }
}

/** Ends the session; its own events close the audio. */
function endSession({ telemetry }: CallingContext, end: () => void, extras: Record<string, string>): void {
  try {
    end();
  } catch (error) {
    telemetry.sipSendErrorToSentry({
      scope: SipCallCase.SIP_WEBRTC,
      error: new Error(`SESSION TERMINATE IS FAILED! "${getErrorMessage(error)}"`),
      extras,
    });
  }
}

export function serveTerminate(context: CallingContext, sessions: Sessions): void {
  const { dispatch, getState } = context;
  const { idWebRTCForTerminate: idWebRTC } = selectCallToTerminate(getState());
  const call = sessions.findCall(idWebRTC);
  if (!call) return;

  const hangUp = () => {
    // The report is sent through the session itself, so it has to go out before `terminate` closes
    // that session.
    sendLastQualityReport(context, call);
    call.session.terminate({
      statusCode: SipStatusCode.OK_200,
      reasonPhrase: SipReasonPhrase.NORMAL_CLEARING_200,
    });
  };
  endSession(context, hangUp, { idWebRTCForTerminate: idWebRTC });
  // Reached even when `terminate` has thrown, because `endSession` reports the error without
  // passing it on. The record therefore always ends as TERMINATED once a live call was found.
  dispatch(setCallWebRtcStatus({ propCallIdWebRTC: idWebRTC, propCallStatusWebRTC: CallWebRTCStatus.TERMINATED }));
}

export function serveReject(context: CallingContext, sessions: Sessions): void {
  const { dispatch, getState } = context;
  const { idWebRTCForReject: idWebRTC } = selectCallToReject(getState());
  const call = sessions.findCall(idWebRTC);
  if (!call) return;

  // Hanging up and refusing use the same `terminate`. The status code makes the difference: 486
  // here, 200 in `serveTerminate`. No quality report is sent on this path.
  const refuse = () =>
    call.session.terminate({ statusCode: SipStatusCode.BUSY_486, reasonPhrase: SipReasonPhrase.BUSY_486 });
  endSession(context, refuse, { idWebRTCForReject: idWebRTC });
  dispatch(setCallWebRtcStatus({ propCallIdWebRTC: idWebRTC, propCallStatusWebRTC: CallWebRTCStatus.REJECTED }));
}
