import { handlePowerDialerCallEnd } from '#core/sip/callEnd.ts';
import { CallEndCause } from '#core/sip/callEndCauses.ts';
import { setCallFailureCause, setCallTerminatedTimestamp, setCallWebRtcStatus } from '#core/sip/callRecords.ts';
import { SipStatusCode } from '#core/sip/connectionTypes.ts';
import { scaleMosScore } from '#core/sip/scaleMosScore.ts';
import { selectSipCalls } from '#core/sip/selectors.ts';
import { SipCallCase } from '#core/sip/telemetryCases.ts';
import { CallOriginator, CallWebRTCStatus } from '#core/sip/types.ts';
import { closeTransferOfCall } from '#core/sip/warmTransfer.ts';
import { showErrorToast, showWarningToast } from '#ui/toast/toastNotifications.ts';
import { removeCallAudioElement } from '../audio/callAudioElements.ts';
import type { CallingContext } from '../callingContext.ts';
import { reportFailure } from '../reportFailure.ts';
import { showCallToast } from '../showCallToast.ts';
import type { SessionEnd, SessionHandlers } from '../sip/types.ts';
import type { LiveCall } from './liveCall.ts';

const EXPECTED_CAUSES: readonly string[] = Object.values(CallEndCause);

/** Closes all that a call has opened, and tells how it ended. */
export function createSessionEndHandlers(
  context: CallingContext,
  { session, idWebRTC, idTransaction }: LiveCall,
): Pick<SessionHandlers, 'onEnded' | 'onFailed'> {
  const { dispatch, getState, sentryService, telemetry, reporting, mediaPipelines, quality } = context;
  const isOutgoing = session.originator === CallOriginator.LOCAL;

  function closeAudio() {
    mediaPipelines.cleanupPipelineById(idTransaction);
    removeCallAudioElement({ idWebRTC });
  }

  function endRecord(propCallStatusWebRTC: CallWebRTCStatus) {
    dispatch(setCallWebRtcStatus({ propCallIdWebRTC: idWebRTC, propCallStatusWebRTC }));
    dispatch(setCallTerminatedTimestamp({ propCallIdWebRTC: idWebRTC, propCallTimestampTerminated: Date.now() }));
  }

  function stopMeasuring() {
    const record = selectSipCalls(getState()).dataSIPCalls.find(({ ids }) => ids.webRTC === idWebRTC);
    return quality.webRTCStopAndGetCallQualityResults({
      idWebRTC,
      callStart: session.startTime,
      callEnd: session.endTime,
      callAnswered: record?.timestamps.callAnswered ?? 0,
    });
  }

  function reportEnd({ originator, cause }: SessionEnd, results: ReturnType<typeof stopMeasuring>) {
    telemetry.sipSendLogToGTMCallEnded({
      propTransactionId: idTransaction,
      propOriginatorInit: session.originator,
      propOriginatorEvent: originator,
      propStatus: cause,
      propTimeStart: session.startTime,
      propTimeEnd: session.endTime,
      propCallMOS: results?.MOS.score ?? 0,
      propCallMOSJitterAverage: results?.report?.jitter ?? 0,
      propCallMOSLatencyAverage: results?.report?.latency ?? 0,
      propCallMOSPacketsLost: results?.report?.packetLoss ?? 0,
      propCallMOSDescription: results?.MOS.description ?? '',
      propCallMOSNetworkType: results?.report?.networkTypes.join(',') ?? '',
      propCallMOSNetworkChangedDuringTheCall: results?.detectedNetworkChange ? 'yes' : 'no',
    });
  }

  function reportQuality(results: ReturnType<typeof stopMeasuring>) {
    if (!results) return;
    reporting.sipReportCallStateCallQuality({
      transactionId: idTransaction,
      callQuality: scaleMosScore(results.MOS.score),
      originator: session.originator,
    });
  }

  function tellCaller(cause: string, hasNoRoute: boolean) {
    const call = { propTransactionId: idTransaction, propPhoneNumberRemote: session.remoteNumber };
    switch (cause) {
      case CallEndCause.BUSY:
        showCallToast(showWarningToast, 'WebRTC.Busy');
        telemetry.sipSendLogToGTMCallBusyOutgoing(call);
        return;
      case CallEndCause.UNAVAILABLE:
        showCallToast(showWarningToast, 'WebRTC.Unavailable');
        telemetry.sipSendLogToGTMCallUnavailableOutgoing(call);
        return;
      case CallEndCause.NOT_FOUND:
        showCallToast(showWarningToast, 'WebRTC.NotFound');
        telemetry.sipSendLogToGTMCallNotFoundOutgoing(call);
        return;
      case CallEndCause.ADDRESS_INCOMPLETE:
        showCallToast(showWarningToast, 'WebRTC.NotFound');
        telemetry.sipSendLogToGTMCallAddressIncompleteOutgoing(call);
        return;
      default:
        if (EXPECTED_CAUSES.includes(cause)) return;
        showCallToast(showErrorToast, hasNoRoute ? 'WebRTC.NoRouteAvailable' : 'WebRTC.Failed');
    }
  }

  return {
    onEnded(end) {
      closeAudio();
      endRecord(CallWebRTCStatus.TERMINATED);
      dispatch(closeTransferOfCall({ propCallIdWebRTC: idWebRTC }));
      dispatch(handlePowerDialerCallEnd({ idTransaction, idWebRTC, cause: end.cause }));
      for (const { track } of session.connection?.getSenders() ?? []) track?.stop();

      const results = stopMeasuring();
      reportQuality(results);
      reportEnd(end, results);
      const { originator } = end;
      sentryService.log({
        message: 'onEnded',
        data: { idWebRTC, idTransaction, callQuality: results?.MOS, originator },
      });
    },

    onFailed(end) {
      const { cause, originator, statusCode } = end;
      const isExpected = EXPECTED_CAUSES.includes(cause);
      const hasNoRoute = statusCode === SipStatusCode.NO_ROUTE_AVAILABLE_607;

      closeAudio();
      endRecord(isExpected ? CallWebRTCStatus.TERMINATED : CallWebRTCStatus.FAILED);
      dispatch(setCallFailureCause({ propCallIdWebRTC: idWebRTC, propCallFailureCause: cause }));
      if (isOutgoing) tellCaller(cause, hasNoRoute);
      else if (cause === CallEndCause.REJECTED) {
        reporting.sipReportCallStateWebRTCIncomingCancelled({ transactionId: idTransaction });
      }

      if (isExpected) {
        const results = stopMeasuring();
        if (cause === CallEndCause.BYE) reportQuality(results);
        reportEnd(end, results);
        return;
      }
      const description = hasNoRoute ? '607 No Route Available' : cause;
      reportFailure(context, {
        scope: SipCallCase.SIP_WEBRTC,
        title: 'SESSION FAILED!',
        error: description,
        originator: session.originator,
        transactionId: idTransaction,
        fingerprint: ['session-failed', description],
      });
      sentryService.log({ message: 'onFailed', data: { idWebRTC, idTransaction, cause, originator } });
    },
  };
}
