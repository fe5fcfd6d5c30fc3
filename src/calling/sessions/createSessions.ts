import { addCallNotification } from '#core/interface/notifications-browser/operations.ts';
import { clearIncomingStartCallData, setCallInitializationStatus } from '#core/sip/actions.ts';
import { linkWebRtcIdByTransaction, setCallRangTimestamp, setCallWebRtcStatus } from '#core/sip/callRecords.ts';
import { SipReasonPhrase, SipStatusCode } from '#core/sip/connectionTypes.ts';
import { SIP_CONSTANTS } from '#core/sip/constants.ts';
import { takeTurnedAwayCall } from '#core/sip/incomingCall.ts';
import { clearIncomingCallTiming } from '#core/sip/incomingCallTiming.ts';
import { selectSipCalls } from '#core/sip/selectors.ts';
import { SipCallCase } from '#core/sip/telemetryCases.ts';
import { CallOriginator, CallWebRTCStatus, type SipCall } from '#core/sip/types.ts';
import { RequestStatus } from '#core/store/requestStatus.ts';
import type { CallingContext } from '../callingContext.ts';
import type { UserAgentHandlers } from '../sip/types.ts';
import { checkWebRTCSessionsLimit } from './checkWebRTCSessionsLimit.ts';
import { createIceGathering } from './iceGathering.ts';
import type { LiveCall } from './liveCall.ts';
import { createSessionEndHandlers } from './sessionEnd.ts';
import { createSessionEventHandlers } from './sessionEvents.ts';

const { HEADER_TRANSACTION_ID_KEY } = SIP_CONSTANTS.CONFIGURATIONS.REQUEST;
const { UNHANDLED_RTC_SESSION_MS } = SIP_CONSTANTS.TIMEOUTS;

/**
 * The sessions that live. Each is tied to its record in the store, which its events keep up to date. One that ends without
 * a record changes nothing in the store, so `onSessionEnded` tells of every end.
 */
export function createSessions(context: CallingContext, onSessionEnded: () => void) {
  const { dispatch, getState, telemetry, reporting } = context;
  const liveCalls = new Map<string, LiveCall>();
  /** Those without a record yet, each with the timer that ends the wait for it. */
  const callsToAdmit = new Map<LiveCall, ReturnType<typeof setTimeout>>();

  function listen(call: LiveCall) {
    const { session, idWebRTC, idTransaction } = call;
    const { onIceCandidate, stop } = createIceGathering(context, idTransaction);
    const { onEnded, onFailed } = createSessionEndHandlers(context, call);
    const forget = () => {
      stop();
      session.listen({});
      liveCalls.delete(idWebRTC);
      clearTimeout(callsToAdmit.get(call));
      callsToAdmit.delete(call);
      onSessionEnded();
    };
    session.listen({
      ...createSessionEventHandlers(context, call),
      onIceCandidate,
      onEnded(end) {
        forget();
        onEnded(end);
      },
      onFailed(end) {
        forget();
        onFailed(end);
      },
    });
  }

  const findRecord = ({ idWebRTC }: LiveCall) =>
    selectSipCalls(getState()).dataSIPCalls.find(({ ids }) => ids.webRTC === idWebRTC);

  const refuse = ({ session }: LiveCall) =>
    session.terminate({ statusCode: SipStatusCode.BUSY_486, reasonPhrase: SipReasonPhrase.BUSY_486 });

  function refuseBeyondLimit(call: LiveCall) {
    refuse(call);
    // This comes after the end of the session, whose handler sets another status.
    dispatch(setCallWebRtcStatus({ propCallIdWebRTC: call.idWebRTC, propCallStatusWebRTC: CallWebRTCStatus.BUSY }));
    telemetry.sipSendLogToGTM({
      sipCallCase: SipCallCase.SIP_WEBRTC,
      sipCallOriginator: call.session.originator,
      sipCallTitle: 'MAXIMUM ALLOWED SESSIONS!',
      sipCallDescription: '',
      sipCallTransactionId: '',
    });
  }

  function ring(call: LiveCall, { phoneNumbers }: SipCall) {
    const { session, idWebRTC: propCallIdWebRTC, idTransaction: transactionId } = call;
    const isIncoming = session.originator === CallOriginator.REMOTE;
    if (isIncoming) {
      dispatch(clearIncomingStartCallData());
      dispatch(setCallInitializationStatus(RequestStatus.IDLE));
    }
    const countActiveSessions = [...liveCalls.values()].filter((other) => other !== call && findRecord(other)).length;
    if (checkWebRTCSessionsLimit({ countActiveSessions }).isMaximumAllowedWebRTCSessions) {
      refuseBeyondLimit(call);
      return;
    }
    dispatch(setCallWebRtcStatus({ propCallIdWebRTC, propCallStatusWebRTC: CallWebRTCStatus.RINGING_180 }));
    if (!isIncoming) return;
    dispatch(setCallRangTimestamp({ propCallIdWebRTC, propCallTimestampRang: Date.now() }));
    dispatch(addCallNotification({ sourcePhoneNumber: phoneNumbers.remote }));
    reporting.sipReportCallStateWebRTCIncomingShown({ transactionId });
  }

  /**
   * Lets each call ring as soon as it has a record. A call can arrive before its push, but if that was turned away, there
   * will be no record, and nobody could answer.
   */
  function admitCalls() {
    for (const [call, timer] of callsToAdmit) {
      const { idWebRTC, idTransaction } = call;
      dispatch(linkWebRtcIdByTransaction({ propCallIdWebRTC: idWebRTC, propCallIdTransaction: idTransaction }));
      const record = findRecord(call);
      if (record) {
        clearTimeout(timer);
        callsToAdmit.delete(call);
        ring(call, record);
      } else if (takeTurnedAwayCall(idTransaction)) refuse(call);
    }
  }

  const onNewSession: UserAgentHandlers['onNewSession'] = ({ session, getHeader }) => {
    const idTransaction = getHeader(HEADER_TRANSACTION_ID_KEY) ?? '';
    const call = { session, idWebRTC: session.id, idTransaction };

    const isRepeated =
      idTransaction !== '' && [...liveCalls.values()].some((live) => live.idTransaction === idTransaction);
    if (isRepeated) {
      // Its end is not listened to: that would close the microphone of the session that came first.
      refuse(call);
      return;
    }
    clearIncomingCallTiming(idTransaction);
    liveCalls.set(call.idWebRTC, call);
    listen(call);
    callsToAdmit.set(call, setTimeout(refuse, UNHANDLED_RTC_SESSION_MS, call));
    admitCalls();
  };

  return {
    onNewSession,
    /** To be called after each change of the store. */
    admitCalls,
    /** Tells whether a call has come that has no record yet. */
    isCallArriving: () => callsToAdmit.size > 0,
    findCall: (idWebRTC: string) => liveCalls.get(idWebRTC),
  };
}

export type Sessions = ReturnType<typeof createSessions>;
