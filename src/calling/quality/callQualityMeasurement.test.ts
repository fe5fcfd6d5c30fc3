/*
 * Tests the measurement of a call's quality with a fake connection, whose statistics each test
 * supplies, and with fake timers. `startCall` begins measuring call 'a' and returns what a test
 * needs to change the call, stop it and read what was sent or reported. The tests cover the report
 * sent each minute, a change of network, and the errors for missing sound.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { createCallQualityMeasurement } from './callQualityMeasurement.ts';
import type { StatisticsEntry } from './callQualityReport.ts';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

const sent = { type: 'outbound-rtp', kind: 'audio', bytesSent: 500 };
const received = { type: 'inbound-rtp', kind: 'audio', bytesReceived: 400 };

/**
 * The pair names its candidate by the id '0', which is the key `startCall` gives to the first
 * entry. The candidate must therefore stay first.
 */
const onNetwork = (networkType: string): StatisticsEntry[] => [
  { type: 'local-candidate', networkType },
  { type: 'candidate-pair', nominated: true, localCandidateId: '0' },
];

function startCall(statistics: StatisticsEntry[]) {
  // Both fields are read anew at each query, so a test can change the statistics or end the call
  // while it is being measured.
  const call = { statistics, isEnded: false };
  const connection = {
    getSenders: () => [],
    getStats: async () => new Map(call.statistics.map((entry, index) => [String(index), entry])),
  } as unknown as RTCPeerConnection;
  const sendInfo = vi.fn();
  const sipSendErrorToSentry = vi.fn();
  const measurement = createCallQualityMeasurement({ sipSendErrorToSentry });
  const start = () =>
    measurement.webRTCStartMeasuringCallQuality({
      webRTCId: 'a',
      connection,
      session: { isEnded: () => call.isEnded, sendInfo },
    });
  start();
  // The call starts at 1000 ms, so 3 seconds give an end at 4000 ms. A `callAnswered` of 0 stands
  // for a call that was never answered.
  const stopAfter = (seconds: number, callAnswered = 1000) =>
    measurement.webRTCStopAndGetCallQualityResults({
      idWebRTC: 'a',
      callStart: new Date(1000),
      callEnd: new Date(1000 + seconds * 1000),
      callAnswered,
    });
  return { ...measurement, call, start, stopAfter, sendInfo, sipSendErrorToSentry };
}

test('the other end gets a report each minute while the call lasts', async () => {
  const { call, start, sendInfo } = startCall([{ type: 'codec', mimeType: 'audio/PCMA' }, sent, received]);
  // The measurement was already started in `startCall`. Starting it again for the same id must not
  // lead to a second report each minute.
  start();

  await vi.advanceTimersByTimeAsync(60_000);
  expect(sendInfo).toHaveBeenCalledExactlyOnceWith(
    'application/json',
    '{"packetLoss":0,"jitter":0,"rtt":0,"latency":0,"bytesSent":500,"bytesReceived":400,"networkTypes":[],"codec":"audio/PCMA","mos":4.4}',
  );

  // The session now says that it has ended, so the next full minute must pass without another
  // report.
  call.isEnded = true;
  await vi.advanceTimersByTimeAsync(60_000);
  expect(sendInfo).toHaveBeenCalledOnce();
});

test('a call that moves from one network to another remembers both', async () => {
  const { call, webRTCGetCallQualityReport, stopAfter } = startCall(onNetwork('wifi'));
  // Leaves time for a sample on the first network before the statistics are exchanged.
  await vi.advanceTimersByTimeAsync(1500);
  call.statistics = onNetwork('cellular');
  await vi.advanceTimersByTimeAsync(1500);

  expect(webRTCGetCallQualityReport({ idWebRTC: 'a' })?.networkTypes).toEqual(['wifi', 'cellular']);
  expect(stopAfter(3)).toMatchObject({ detectedNetworkChange: true, MOS: { score: 4.13, description: 'Awesome! 😎' } });
  // Stopping must clear the timers and forget the call, which is why a second stop gives
  // undefined.
  expect(vi.getTimerCount()).toBe(0);
  expect(stopAfter(3)).toBeUndefined();
});

// An error needs an answered call that lasted long enough: the same one-sided statistics are
// reported after 10 seconds, but not after 3 seconds or when the call was never answered.
test.each([
  { call: 'nothing sent', statistics: [received], seconds: 10, error: 'NO_OUTGOING_MEDIA_TRANSFERRED' },
  { call: 'nothing received', statistics: [sent], seconds: 10, error: 'NO_INCOMING_MEDIA_TRANSFERRED' },
  { call: 'no sound at all', statistics: [], seconds: 10, error: 'NO_MEDIA_TRANSFERRED' },
  { call: 'sound both ways', statistics: [sent, received], seconds: 10, error: undefined },
  { call: 'a short call', statistics: [received], seconds: 3, error: undefined },
  { call: 'never answered', statistics: [received], seconds: 10, callAnswered: 0, error: undefined },
])('$call: reported as $error', async ({ statistics, seconds, callAnswered, error }) => {
  const { stopAfter, sipSendErrorToSentry } = startCall(statistics);
  await vi.advanceTimersByTimeAsync(1500);
  stopAfter(seconds, callAnswered);
  // The whole list of messages is compared, so a case without an error also proves that nothing
  // was reported.
  expect(sipSendErrorToSentry.mock.calls.map(([report]) => report.error.message)).toEqual(error ? [error] : []);
});
