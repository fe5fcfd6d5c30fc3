/*
 * Samples the quality of running calls and sends the figures out over each call's own session.
 * Each call has an entry in one map, holding two timers and the latest report: one timer refreshes
 * the report from the connection, the other sends it with a score. Stopping a call clears its
 * timers, removes the entry and returns the last report with a verdict, so results can be fetched
 * once per start. A call that was answered and lasted long enough, yet lacked media in some
 * direction, is also reported as an error.
 */
import { SIP_CONSTANTS } from '#core/sip/constants.ts';
import { millisecondsBetween, type SipTelemetry } from '#core/sip/telemetry.ts';
import { SipCallCase } from '#core/sip/telemetryCases.ts';
import { generateCallQualityReport } from './callQualityReport.ts';
import { calculateMosScore, getMosDescription } from './mos.ts';
import type { CallQualityMeasurement, CallQualityReport } from './types.ts';

const { CALCULATION_INTERVAL_MILLISECOND, REPORT_SEND_INTERVAL_MILLISECOND } = SIP_CONSTANTS.CALL_MOS;
const { SHORT_CALL_THRESHOLD_MS } = SIP_CONSTANTS.CONFIGURATIONS;

type Measurement = { timers: ReturnType<typeof setInterval>[]; latestReport?: CallQualityReport };

/**
 * Names the direction without bytes, or gives undefined when both have some. With bytesSent 0 and
 * bytesReceived 900, the second check matches and the outgoing media is the one missing.
 */
const getMissingMedia = ({ bytesSent, bytesReceived }: CallQualityReport) => {
  if (bytesSent > 0 && bytesReceived > 0) return undefined;
  if (bytesReceived > 0) return 'NO_OUTGOING_MEDIA_TRANSFERRED';
  return bytesSent > 0 ? 'NO_INCOMING_MEDIA_TRANSFERRED' : 'NO_MEDIA_TRANSFERRED';
};

export function createCallQualityMeasurement({
  sipSendErrorToSentry,
}: Pick<SipTelemetry, 'sipSendErrorToSentry'>): CallQualityMeasurement & { stopAll: () => void } {
  const measurements = new Map<string, Measurement>();

  // An unknown id does nothing, so stopping twice is harmless.
  const stop = (idWebRTC: string) => {
    measurements.get(idWebRTC)?.timers.forEach(clearInterval);
    measurements.delete(idWebRTC);
  };

  // The score is worked out on each read and added to a copy, so the stored report never holds it.
  // If the sample is implausible, the report goes out without `mos`.
  const webRTCGetCallQualityReport: CallQualityMeasurement['webRTCGetCallQualityReport'] = ({ idWebRTC }) => {
    const report = measurements.get(idWebRTC)?.latestReport;
    const mos = calculateMosScore(report);
    return report && mos !== undefined ? { ...report, mos } : report;
  };

  return {
    webRTCStartMeasuringCallQuality({ webRTCId, connection, session }) {
      // A second start for the same id keeps the first timers. Replacing the entry would leave
      // them running with nothing to clear them by.
      if (measurements.has(webRTCId)) return;
      const measurement: Measurement = { timers: [] };
      measurements.set(webRTCId, measurement);

      const sample = async () => {
        const report = await generateCallQualityReport(connection);
        // A failed reading keeps the previous report, so one failure does not wipe the figures.
        if (!report) return;
        // Read after the await, so that overlapping samples do not lose each other's networks. A
        // call that moves from wifi to ethernet ends up with both, in that order.
        const earlierTypes = measurement.latestReport?.networkTypes ?? [];
        measurement.latestReport = {
          ...report,
          networkTypes: [...new Set([...earlierTypes, ...report.networkTypes])],
        };
      };
      const send = () => {
        const report = webRTCGetCallQualityReport({ idWebRTC: webRTCId });
        // The timer can fire before the first sample is ready, or after the session has ended but
        // before the measurement is stopped.
        if (!report || session.isEnded()) return;
        try {
          session.sendInfo('application/json', JSON.stringify(report));
        } catch {
          // A report that cannot be sent is dropped. The next one follows soon.
        }
      };
      measurement.timers = [
        setInterval(() => void sample(), CALCULATION_INTERVAL_MILLISECOND),
        setInterval(send, REPORT_SEND_INTERVAL_MILLISECOND),
      ];
      // Takes the first sample at once instead of after a whole interval, so that short calls have
      // figures too.
      void sample();
    },

    webRTCStopAndGetCallQualityResults({ idWebRTC, callStart, callEnd, callAnswered }) {
      const measurement = measurements.get(idWebRTC);
      if (!measurement) return undefined;
      // The local reference keeps the report readable after the entry is gone. A sample still
      // under way can only write to it later, when the result has been built.
      stop(idWebRTC);

      const { latestReport: report } = measurement;
      const score = calculateMosScore(report);
      // Without both times the length counts as 0.
      const callDuration = callStart && callEnd ? millisecondsBetween(callStart, callEnd) : 0;
      const missingMedia = report && getMissingMedia(report);
      if (missingMedia && callAnswered > 0 && callDuration > SHORT_CALL_THRESHOLD_MS) {
        sipSendErrorToSentry({
          scope: SipCallCase.SIP_MOS_REPORT,
          error: new Error(missingMedia),
          extras: { ...report, callEnd, callStart, callAnswered, callDuration, mosCalculationResult: score },
        });
      }
      // A missing score becomes 0, which lies below every band and is therefore described as
      // ERROR. Two distinct networks are enough for a change, even if the call went back to the
      // first.
      return {
        report,
        detectedNetworkChange: (report?.networkTypes.length ?? 0) >= 2,
        MOS: { score: score ?? 0, description: getMosDescription({ MOS: score ?? 0 }).mosDescription },
      };
    },

    webRTCGetCallQualityReport,

    // The keys are copied first, because `stop` deletes from the map during the loop.
    stopAll: () => [...measurements.keys()].forEach(stop),
  };
}
