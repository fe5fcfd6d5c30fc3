/*
 * Checks how a set of browser statistics is folded into one report, without a real connection.
 * Each case gives the entries by id and only the fields that should differ from an empty report.
 */
import { expect, test } from 'vitest';
import { createEmptyCallStatistics, readStatistics, type StatisticsEntry } from './callQualityReport.ts';

const opus = { type: 'codec', mimeType: 'audio/opus' };
const wifi = { type: 'local-candidate', networkType: 'wifi' };
/**
 * 5 lost out of 95 + 5 packets is a loss of 5 percent, and 0.005 seconds of jitter are 5
 * milliseconds.
 */
const incomingAudio = { type: 'inbound-rtp', kind: 'audio', packetsReceived: 95, packetsLost: 5, jitter: 0.005 };
/**
 * Two responses in 0.25 seconds give a mean of 0.125 seconds, or 125 milliseconds. Half of that
 * plus 5 of jitter is the expected latency of 67.5.
 */
const pair = { type: 'candidate-pair', nominated: true, totalRoundTripTime: 0.25, responsesReceived: 2 };

// Order matters in these cases, as entries are read in the order written. In the codec case the
// inbound entry points to opus, but the PCMA entry was read before it and a codec already found is
// kept. Where jitter is given without a round-trip time, the latency is expected to stay 0.
test.each<{ told: string; entries: Record<string, StatisticsEntry>; senderCodec?: string; report: object }>([
  {
    told: 'loss in percent and jitter in milliseconds',
    entries: { a: { ...incomingAudio, bytesReceived: 900 } },
    report: { packetLoss: 5, jitter: 5, bytesReceived: 900 },
  },
  { told: 'no loss before the first packet', entries: { a: { type: 'inbound-rtp', kind: 'audio' } }, report: {} },
  {
    told: 'a loss that the browser has worked out itself',
    entries: { a: { ...incomingAudio, packetLoss: 2, jitter: 0 } },
    report: { packetLoss: 2 },
  },
  {
    told: 'nothing of the video',
    entries: { a: { ...incomingAudio, kind: 'video' }, b: { type: 'outbound-rtp', kind: 'video', bytesSent: 7 } },
    report: {},
  },
  {
    told: 'the mean time there and back, and half of it with the jitter as the delay',
    entries: { a: { type: 'inbound-rtp', kind: 'audio', jitter: 0.005 }, b: pair },
    report: { jitter: 5, rtt: 125, latency: 67.5 },
  },
  {
    told: 'the current time there and back over the mean and over what the other end says',
    entries: { a: { type: 'remote-inbound-rtp', roundTripTime: 0.3 }, b: { ...pair, currentRoundTripTime: 0.08 } },
    report: { rtt: 80, latency: 40 },
  },
  {
    told: 'the network of the connection in use',
    entries: {
      wifi,
      cable: { type: 'local-candidate', networkType: 'ethernet' },
      a: { type: 'candidate-pair', nominated: true, localCandidateId: 'wifi' },
      b: { type: 'candidate-pair', nominated: false, localCandidateId: 'cable', currentRoundTripTime: 1 },
    },
    report: { networkTypes: ['wifi'] },
  },
  {
    told: 'what was sent as we count it, not as the other end does',
    entries: {
      a: { type: 'outbound-rtp', kind: 'audio', bytesSent: 500 },
      b: { type: 'remote-outbound-rtp', kind: 'audio', bytesSent: 400 },
    },
    report: { bytesSent: 500 },
  },
  {
    told: 'the last codec of the list',
    entries: { a: opus, b: { type: 'codec', mimeType: 'audio/PCMA' }, c: { ...incomingAudio, codecId: 'a' } },
    report: { packetLoss: 5, jitter: 5, codec: 'audio/PCMA' },
  },
  {
    told: 'the codec of the sender when the statistics have none',
    entries: {},
    senderCodec: 'audio/opus',
    report: { codec: 'audio/opus' },
  },
])('the report tells $told', ({ entries, senderCodec, report }) => {
  // The keys become the ids that `codecId` and `localCandidateId` refer to. Filling up from the
  // empty report makes the comparison strict: a field that changes unexpectedly fails the case.
  expect(readStatistics(new Map(Object.entries(entries)), senderCodec)).toEqual({
    ...createEmptyCallStatistics(),
    ...report,
  });
});
