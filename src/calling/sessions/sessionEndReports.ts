/*
 * Collects what is known of a finished call and sends it on. `stopMeasuring` has to run first,
 * since its results are the input of both `reportEnd` and `reportQuality`.
 */
import { scaleMosScore } from '#core/sip/scaleMosScore.ts';
import { selectSipCalls } from '#core/sip/selectors.ts';
import type { CallingContext } from '../callingContext.ts';
import type { SessionEnd } from '../sip/types.ts';
import type { LiveCall } from './liveCall.ts';

/** Reports the end of a call and its quality, to the analytics and to the service. */
export function createSessionEndReports(
  { getState, telemetry, reporting, quality }: CallingContext,
  { session, idWebRTC, idTransaction }: LiveCall,
) {
  function stopMeasuring() {
    // Looked up when the call ends, because the time of the answer enters the record only after
    // these functions are made. Without a record, 0 stands for that time.
    const record = selectSipCalls(getState()).dataSIPCalls.find(({ ids }) => ids.webRTC === idWebRTC);
    return quality.webRTCStopAndGetCallQualityResults({
      idWebRTC,
      callStart: session.startTime,
      callEnd: session.endTime,
      callAnswered: record?.timestamps.callAnswered ?? 0,
    });
  }

  function reportEnd({ originator, cause }: SessionEnd, results: ReturnType<typeof stopMeasuring>) {
    // Two originators go out: who started the call, and who ended it. If we call and the other
    // party hangs up, they are LOCAL and REMOTE. The score is sent here as measured, but scaled in
    // `reportQuality`.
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
    // Without a measurement there is no quality report, rather than one with a score of 0.
    if (!results) return;
    reporting.sipReportCallStateCallQuality({
      transactionId: idTransaction,
      callQuality: scaleMosScore(results.MOS.score),
      originator: session.originator,
    });
  }

  return { stopMeasuring, reportEnd, reportQuality };
}
