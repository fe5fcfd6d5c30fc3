/*
 * Builds the two handlers that run when a call's session is over: `onEnded` after it was accepted,
 * `onFailed` before. Both first close the sound and mark the call's record as over, and report
 * afterwards. `onFailed` sorts causes into expected ones, which are reported like a normal end,
 * and the rest, which are reported as failures. For a call placed here it also passes the cause to
 * `tellCaller`, which picks the toast and the telemetry.
 */
import { handlePowerDialerCallEnd } from '#core/sip/callEnd.ts';
import { CallEndCause } from '#core/sip/callEndCauses.ts';
import { setCallFailureCause, setCallTerminatedTimestamp, setCallWebRtcStatus } from '#core/sip/callRecords.ts';
import { SipStatusCode } from '#core/sip/connectionTypes.ts';
import { SipCallCase } from '#core/sip/telemetryCases.ts';
import { CallOriginator, CallWebRTCStatus } from '#core/sip/types.ts';
import { closeTransferOfCall } from '#core/sip/warmTransfer.ts';
import { showErrorToast, showWarningToast } from '#ui/toast/toastNotifications.ts';
import { removeCallAudioElement } from '../audio/callAudioElements.ts';
import type { CallingContext } from '../callingContext.ts';
import { reportFailure } from '../reportFailure.ts';
import { showCallToast } from '../showCallToast.ts';
import type { SessionHandlers } from '../sip/types.ts';
import type { LiveCall } from './liveCall.ts';
import { createSessionEndReports } from './sessionEndReports.ts';

/**
 * Decides what counts as a failure. With BUSY the record gets TERMINATED and no failure is
 * reported; with a cause outside this list it gets FAILED, and `reportFailure` runs.
 */
const EXPECTED_CAUSES: readonly string[] = Object.values(CallEndCause);

/** Closes all that a call has opened, and tells how it ended. */
export function createSessionEndHandlers(
  context: CallingContext,
  liveCall: LiveCall,
): Pick<SessionHandlers, 'onEnded' | 'onFailed'> {
  const { dispatch, sentryService, reporting, mediaPipelines } = context;
  const { session, idWebRTC, idTransaction } = liveCall;
  const { stopMeasuring, reportEnd, reportQuality } = createSessionEndReports(context, liveCall);
  // Who started the call. `end.originator` is another matter: it tells who ended it.
  const isOutgoing = session.originator === CallOriginator.LOCAL;

  // The pipeline is found by the transaction's id, the audio element by the session's. Both ids
  // are strings, so the compiler would not notice a swap.
  function closeAudio() {
    mediaPipelines.cleanupPipelineById(idTransaction);
    removeCallAudioElement({ idWebRTC });
  }

  // The time is the local clock when the handler runs, whereas the reports take `session.endTime`.
  function endRecord(propCallStatusWebRTC: CallWebRTCStatus) {
    dispatch(setCallWebRtcStatus({ propCallIdWebRTC: idWebRTC, propCallStatusWebRTC }));
    dispatch(setCallTerminatedTimestamp({ propCallIdWebRTC: idWebRTC, propCallTimestampTerminated: Date.now() }));
  }

  return {
    onEnded(end) {
      closeAudio();
      endRecord(CallWebRTCStatus.TERMINATED);
      dispatch(closeTransferOfCall({ propCallIdWebRTC: idWebRTC }));
      dispatch(handlePowerDialerCallEnd({ idTransaction, idWebRTC, cause: end.cause }));
      // Stopping the tracks lets go of the microphone, which closing a connection does not do by
      // itself. A sender without media has a null track.
      for (const { track } of session.connection?.getSenders() ?? []) track?.stop();

      // Measuring is stopped once, and both reports share the results. They can be missing: then
      // `reportQuality` sends nothing, and `reportEnd` sends zeros.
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
      if (isOutgoing) tellCaller(context, liveCall, { cause, hasNoRoute });
      else if (cause === CallEndCause.REJECTED) {
        reporting.sipReportCallStateWebRTCIncomingCancelled({ transactionId: idTransaction });
      }

      if (isExpected) {
        const results = stopMeasuring();
        // Of the expected causes, only BYE also brings a quality report.
        if (cause === CallEndCause.BYE) reportQuality(results);
        reportEnd(end, results);
        return;
      }
      // The text is part of the fingerprint too, so failures are told apart by cause, while those
      // with the no-route status share one fingerprint whatever their cause.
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

/** Tells the user why the call that they placed has failed. */
function tellCaller(
  { telemetry }: CallingContext,
  { session, idTransaction }: LiveCall,
  { cause, hasNoRoute }: { cause: string; hasNoRoute: boolean },
) {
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
    // The user sees the same toast as for NOT_FOUND; only the telemetry keeps the two apart.
    case CallEndCause.ADDRESS_INCOMPLETE:
      showCallToast(showWarningToast, 'WebRTC.NotFound');
      telemetry.sipSendLogToGTMCallAddressIncompleteOutgoing(call);
      return;
    default:
      // An expected cause without a case above, such as REJECTED, shows no toast. The no-route
      // text is therefore reached only when the cause is unlisted.
      if (EXPECTED_CAUSES.includes(cause)) return;
      showCallToast(showErrorToast, hasNoRoute ? 'WebRTC.NoRouteAvailable' : 'WebRTC.Failed');
  }
}
