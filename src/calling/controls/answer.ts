/*
 * Answers the call that the store names, once its session and the ICE servers are there.
 * serveAnswer can run repeatedly for one request, because it marks the session before the
 * asynchronous part begins. That part opens the microphone and passes it to the session. If the
 * session ends meanwhile, only the pipeline is cleaned up; any other failure leads to a refusal, a
 * report and a message.
 */
import { setCallWebRtcStatus } from '#core/sip/callRecords.ts';
import { selectSipIceServers } from '#core/sip/connectionSelectors.ts';
import { selectCallToAnswer } from '#core/sip/requestSelectors.ts';
import { SipCallCase } from '#core/sip/telemetryCases.ts';
import { CallWebRTCStatus } from '#core/sip/types.ts';
import { showErrorToast } from '#ui/toast/toastNotifications.ts';
import type { CallingContext } from '../callingContext.ts';
import { captureMicrophone } from '../captureMicrophone.ts';
import { selectMediaRouting } from '../iceMode.ts';
import { reportFailure } from '../reportFailure.ts';
import type { Sessions } from '../sessions/createSessions.ts';
import type { LiveCall } from '../sessions/liveCall.ts';
import { showCallToast } from '../showCallToast.ts';
import type { SipSession } from '../sip/types.ts';

/** Holds the sessions that are being answered, because the request stays in the record until the microphone is open. */
const answered = new WeakSet<SipSession>();

export function serveAnswer(context: CallingContext, sessions: Sessions): void {
  const state = context.getState();
  const call = sessions.findCall(selectCallToAnswer(state).idWebRTCForAnswer);
  const hasIceServers = selectSipIceServers(state).dataSIPIceServers.length > 0;
  // A request that arrives before the ICE servers is not marked, so a later run can still serve
  // it.
  if (!call || !hasIceServers || answered.has(call.session)) return;
  // The mark is not removed after a failure, so each session gets one attempt. The weak set does
  // not keep ended sessions in memory.
  answered.add(call.session);
  void answer(context, call);
}

/** A call that cannot be answered is refused, so that the caller does not wait. */
async function answer(context: CallingContext, { session, idWebRTC, idTransaction }: LiveCall): Promise<void> {
  const { dispatch, getState, mediaPipelines, sentryService } = context;
  const setStatus = (propCallStatusWebRTC: CallWebRTCStatus) =>
    dispatch(setCallWebRtcStatus({ propCallIdWebRTC: idWebRTC, propCallStatusWebRTC }));

  sentryService.log({ message: 'callbackWebRTCSessionsAnswerHandler', data: { idTransaction, idWebRTC } });
  try {
    const microphone = await captureMicrophone(context, idTransaction);
    // The session can end while the microphone is being opened. The pipeline then has no user, and
    // neither a status nor a message is needed.
    if (session.isEnded()) {
      mediaPipelines.cleanupPipelineById(idTransaction);
      return;
    }
    // The routing is read after the wait, so it follows the settings of this moment rather than
    // those at the time of the request.
    session.answer({ ...microphone, pcConfig: selectMediaRouting(getState()) });
    setStatus(CallWebRTCStatus.ANSWERED);
  } catch (error) {
    mediaPipelines.cleanupPipelineById(idTransaction);
    // A session that has ended needs no refusal, so the error is dropped without a report.
    if (session.isEnded()) return;
    setStatus(CallWebRTCStatus.REJECT);
    reportFailure(context, {
      scope: SipCallCase.SIP_WEBRTC,
      title: 'CALL ANSWER IS FAILED!',
      error,
      originator: session.originator,
      transactionId: idTransaction,
      extras: { idWebRTCForAnswer: idWebRTC, idTransactionForAnswer: idTransaction },
    });
    showCallToast(showErrorToast, 'CallAnswerFailure');
  }
}
