/*
 * Turns the events of a running session into changes of the call's record, sound and reports. A
 * call usually passes from `onProgress` through `onAccepted` to `onConfirmed`, where measuring its
 * quality begins; SDP and tracks come in between. The handlers keep no state of their own: they
 * find the call by its ids and read settings from the store when an event comes.
 */
import { setCallAnsweredTimestamp, setCallRangTimestamp, setCallWebRtcStatus } from '#core/sip/callRecords.ts';
import { SdpType } from '#core/sip/connectionTypes.ts';
import { selectCallsCapabilities } from '#core/sip/selectors.ts';
import { SipCallCase } from '#core/sip/telemetryCases.ts';
import { CallOriginator, CallWebRTCStatus } from '#core/sip/types.ts';
import { attachRemoteStreams, playCallAudio } from '../audio/callAudioElements.ts';
import type { CallingContext } from '../callingContext.ts';
import { getErrorMessage } from '../reportFailure.ts';
import type { SessionHandlers } from '../sip/types.ts';
import type { LiveCall } from './liveCall.ts';
import { preferPcmaInSdp } from './preferPcmaInSdp.ts';

const SESSION_PROGRESS = 183;

type Events = Pick<SessionHandlers, 'onSdp' | 'onProgress' | 'onTrack' | 'onAccepted' | 'onConfirmed'>;

/** Handles a session's events before its end: they update the call's record, and play the other party's sound. */
export function createSessionEventHandlers(
  { dispatch, getState, sentryService, telemetry, reporting, quality }: CallingContext,
  { session, idWebRTC, idTransaction }: LiveCall,
): Events {
  const isIncoming = session.originator === CallOriginator.REMOTE;
  const log = (message: string, data: Record<string, unknown>) =>
    sentryService.log({ message, data: { idWebRTC, idTransaction, ...data } });
  const setStatus = (propCallStatusWebRTC: CallWebRTCStatus) =>
    dispatch(setCallWebRtcStatus({ propCallIdWebRTC: idWebRTC, propCallStatusWebRTC }));
  const report = (title: string, error: unknown) =>
    telemetry.sipSendErrorToSentry({
      scope: SipCallCase.SIP_WEBRTC,
      error: new Error(`${title} "${getErrorMessage(error)}"`),
    });

  return {
    onSdp(event) {
      const { isCallsWebRTCHdCodecEnabled } = selectCallsCapabilities(getState());
      log('onSDP', { isCallsWebRTCHdCodecEnabled, sdpOriginator: event.originator, sdpType: event.type });
      // Offers of either party are reordered, answers are not. The new text must be in `event.sdp`
      // before the handler returns, as the session hands it to the library right then. The log
      // above shows the event, not the changed text.
      if (isCallsWebRTCHdCodecEnabled && event.type === SdpType.OFFER) {
        event.sdp = preferPcmaInSdp({ sdpCurrent: event.sdp }).sdpNew;
      }
    },

    onProgress({ statusCode }) {
      // 183 gives RINGING_183, and all else RINGING_180: a plain 180, but also the 0 that comes
      // with an arriving call.
      setStatus(statusCode === SESSION_PROGRESS ? CallWebRTCStatus.RINGING_183 : CallWebRTCStatus.RINGING_180);
      dispatch(setCallRangTimestamp({ propCallIdWebRTC: idWebRTC, propCallTimestampRang: Date.now() }));
      log('onProgress', { statusCode });
    },

    onTrack({ streams }) {
      try {
        attachRemoteStreams({ idWebRTC, streams });
        void playCallAudio({ idWebRTC });
        log('connectionsAudioManagement', { streams: streams.map(({ id }) => id) });
      } catch (error) {
        // An error while attaching is reported instead of thrown into the connection's listener.
        // For an arriving call the text reads `SESSION CONNECTION INCOMING FAILED! "..."`, with
        // the error's message in the quotes.
        report(`SESSION CONNECTION ${isIncoming ? 'INCOMING' : 'OUTGOING'} FAILED!`, error);
      }
    },

    onAccepted() {
      setStatus(CallWebRTCStatus.ACTIVE);
      dispatch(setCallAnsweredTimestamp({ propCallIdWebRTC: idWebRTC, propCallTimestampAnswered: Date.now() }));
      if (isIncoming) reporting.sipReportCallStateWebRTCIncomingAnswer({ transactionId: idTransaction });
      log('onAccepted', { originatorWebRTC: session.originator });
    },

    onConfirmed() {
      // The connection can be null by type, and without one there is nothing to measure. The id
      // given here is the one by which `stopMeasuring` later asks for the results.
      if (!session.connection) return;
      quality.webRTCStartMeasuringCallQuality({ webRTCId: idWebRTC, connection: session.connection, session });
    },
  };
}
