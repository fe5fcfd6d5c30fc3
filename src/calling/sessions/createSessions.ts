import { addCallNotification } from '#core/interface/notifications-browser/operations.ts';
import { clearIncomingStartCallData, setCallInitializationStatus } from '#core/sip/actions.ts';
import { isIncomingCallBeingSetUp } from '#core/sip/callList.ts';
import { linkWebRtcIdByTransaction, setCallWebRtcStatus } from '#core/sip/callRecords.ts';
import { SipReasonPhrase, SipStatusCode } from '#core/sip/connectionTypes.ts';
import { SIP_CONSTANTS } from '#core/sip/constants.ts';
import { clearIncomingCallTiming } from '#core/sip/incomingCallTiming.ts';
import { selectSipCalls } from '#core/sip/selectors.ts';
import { SipCallCase } from '#core/sip/telemetryCases.ts';
import { CallOriginator, CallWebRTCStatus } from '#core/sip/types.ts';
import { RequestStatus } from '#core/store/requestStatus.ts';
import type { CallingContext } from '../callingContext.ts';
import type { UserAgentHandlers } from '../sip/types.ts';
import { checkWebRTCSessionsLimit } from './checkWebRTCSessionsLimit.ts';
import { createIceGathering } from './iceGathering.ts';
import type { LiveCall } from './liveCall.ts';
import { createSessionEndHandlers } from './sessionEnd.ts';
import { createSessionEventHandlers } from './sessionEvents.ts';

const { HEADER_TRANSACTION_ID_KEY } = SIP_CONSTANTS.CONFIGURATIONS.REQUEST;

/** The sessions that live. Each is tied to its record in the store, which its events keep up to date. */
export function createSessions(context: CallingContext) {
  const { dispatch, getState, telemetry } = context;
  const liveCalls = new Map<string, LiveCall>();

  function listen(call: LiveCall) {
    const { session, idWebRTC, idTransaction } = call;
    const { onIceCandidate, stop } = createIceGathering(context, idTransaction);
    const { onEnded, onFailed } = createSessionEndHandlers(context, call);
    const forget = () => {
      stop();
      session.listen({});
      liveCalls.delete(idWebRTC);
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

  function refuse({ session, idWebRTC }: LiveCall) {
    session.terminate({ statusCode: SipStatusCode.BUSY_486, reasonPhrase: SipReasonPhrase.BUSY_486 });
    // This comes after the end of the session, whose handler sets another status.
    dispatch(setCallWebRtcStatus({ propCallIdWebRTC: idWebRTC, propCallStatusWebRTC: CallWebRTCStatus.BUSY }));
    telemetry.sipSendLogToGTM({
      sipCallCase: SipCallCase.SIP_WEBRTC,
      sipCallOriginator: session.originator,
      sipCallTitle: 'MAXIMUM ALLOWED SESSIONS!',
      sipCallDescription: '',
      sipCallTransactionId: '',
    });
  }

  const findRecord = (idWebRTC: string) =>
    selectSipCalls(getState()).dataSIPCalls.find(({ ids }) => ids.webRTC === idWebRTC);

  /** The record knows whether the caller withholds their number; the INVITE then names some placeholder. */
  function notifyOfCall({ session, idWebRTC }: LiveCall) {
    const record = findRecord(idWebRTC);
    dispatch(addCallNotification({ sourcePhoneNumber: record?.phoneNumbers.remote ?? session.remoteNumber }));
  }

  const onNewSession: UserAgentHandlers['onNewSession'] = ({ session, getHeader }) => {
    const idWebRTC = session.id;
    const idTransaction = getHeader(HEADER_TRANSACTION_ID_KEY) ?? '';
    const call = { session, idWebRTC, idTransaction };
    const isIncoming = session.originator === CallOriginator.REMOTE;
    const { isMaximumAllowedWebRTCSessions } = checkWebRTCSessionsLimit({ countActiveSessions: liveCalls.size });

    clearIncomingCallTiming(idTransaction);
    liveCalls.set(idWebRTC, call);
    listen(call);
    dispatch(linkWebRtcIdByTransaction({ propCallIdWebRTC: idWebRTC, propCallIdTransaction: idTransaction }));
    // A call that arrives ahead of its record leaves the set-up to finish, and rings once the record is there.
    const awaitsRecord = isIncomingCallBeingSetUp(getState(), idTransaction) && !findRecord(idWebRTC);
    if (isIncoming && (isMaximumAllowedWebRTCSessions || !awaitsRecord)) {
      dispatch(clearIncomingStartCallData());
      dispatch(setCallInitializationStatus(RequestStatus.IDLE));
    }
    if (isMaximumAllowedWebRTCSessions) {
      refuse(call);
      return;
    }
    dispatch(setCallWebRtcStatus({ propCallIdWebRTC: idWebRTC, propCallStatusWebRTC: CallWebRTCStatus.RINGING_180 }));
    if (isIncoming) notifyOfCall(call);
  };

  return {
    onNewSession,
    /** By the id of the session. */
    findCall: (idWebRTC: string) => liveCalls.get(idWebRTC),
    findCallByTransaction: (idTransaction: string) =>
      [...liveCalls.values()].find((call) => call.idTransaction === idTransaction),
  };
}

export type Sessions = ReturnType<typeof createSessions>;
