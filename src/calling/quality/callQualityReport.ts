/*
 * Turns the browser's WebRTC statistics into one flat report of a call's audio. Each entry goes to
 * the reader for its type, which returns just the fields it wants to overwrite, and these are
 * merged into a report that later readers can see. Values that need several entries, such as the
 * latency, are worked out after the last entry. Seconds become milliseconds on the way.
 */
import { truncateToTwoDecimals } from './mos.ts';
import type { CallQualityReport } from './types.ts';

/** What is read of the browser's statistics, where times are in seconds. An entry has the fields of its type. */
export type StatisticsEntry = { type: string } & Partial<{
  kind: string;
  mimeType: string;
  codecId: string;
  roundTripTime: number;
  /**
   * A ready-made percentage, which takes precedence over the packet counts.
   */
  packetLoss: number;
  packetsLost: number;
  packetsReceived: number;
  jitter: number;
  bytesReceived: number;
  bytesSent: number;
  nominated: boolean;
  currentRoundTripTime: number;
  /**
   * The sum over all responses, so it means something only when divided by `responsesReceived`.
   */
  totalRoundTripTime: number;
  responsesReceived: number;
  localCandidateId: string;
  networkType: string;
}>;

/**
 * The part of a statistics report that is needed here. A plain Map fits it as well, which the
 * tests rely on.
 */
type Statistics = {
  get: (id: string) => StatisticsEntry | undefined;
  forEach: (visit: (entry: StatisticsEntry) => void) => void;
};

/**
 * Gets the report as filled so far, so a reader can keep a value found earlier. Fields left out of
 * the result stay unchanged.
 */
type ReadEntry = (
  entry: StatisticsEntry,
  report: CallQualityReport,
  statistics: Statistics,
) => Partial<CallQualityReport>;

/**
 * Makes a new object each time, because `readStatistics` writes into it.
 */
export const createEmptyCallStatistics = (): CallQualityReport => ({
  packetLoss: 0,
  jitter: 0,
  rtt: 0,
  latency: 0,
  bytesSent: 0,
  bytesReceived: 0,
  networkTypes: [],
  codec: '',
});

/** Estimates the one-way latency, since the statistics have only the round-trip time. */
const estimateLatency = (rtt: number, jitter: number): number => rtt / 2 + jitter;

/**
 * Before any packet has been counted the result is 0, which avoids dividing 0 by 0.
 */
function getPacketLoss({ packetLoss, packetsLost = 0, packetsReceived = 0 }: StatisticsEntry): number {
  if (packetLoss !== undefined) return packetLoss;
  const packets = packetsReceived + packetsLost;
  return packets > 0 ? (packetsLost / packets) * 100 : 0;
}

/**
 * In seconds. The current value wins over the mean, and undefined means not known, as opposed to a
 * measured 0.
 */
function getRoundTripTime({ currentRoundTripTime, totalRoundTripTime, responsesReceived = 0 }: StatisticsEntry) {
  if (currentRoundTripTime !== undefined) return currentRoundTripTime;
  return totalRoundTripTime !== undefined && responsesReceived > 0 ? totalRoundTripTime / responsesReceived : undefined;
}

/**
 * Makes a reader ignore entries of other kinds, so that video does not overwrite the audio
 * figures.
 */
const forAudio =
  (read: ReadEntry): ReadEntry =>
  (entry, report, statistics) =>
    entry.kind === 'audio' ? read(entry, report, statistics) : {};

const READERS: Partial<Record<string, ReadEntry>> = {
  codec: ({ mimeType = '' }) => ({ codec: mimeType }),

  'remote-inbound-rtp': ({ roundTripTime }) => (roundTripTime ? { rtt: roundTripTime * 1000 } : {}),

  'inbound-rtp': forAudio((entry, { codec }, statistics) => ({
    packetLoss: getPacketLoss(entry),
    jitter: (entry.jitter ?? 0) * 1000,
    bytesReceived: entry.bytesReceived ?? 0,
    codec: codec || (entry.codecId && statistics.get(entry.codecId)?.mimeType) || '',
  })),

  'outbound-rtp': forAudio(({ bytesSent = 0 }) => ({ bytesSent })),

  'remote-outbound-rtp': forAudio(({ bytesSent = 0 }, report) => ({ bytesSent: report.bytesSent || bytesSent })),

  'candidate-pair': (entry, report, statistics) => {
    // Pairs that are not nominated are skipped, so their times and networks do not count.
    if (!entry.nominated) return {};
    // If the pair has no time of its own, the value already in the report stays, for example one
    // from a remote-inbound-rtp entry.
    const roundTripTime = getRoundTripTime(entry);
    const networkType = entry.localCandidateId && statistics.get(entry.localCandidateId)?.networkType;
    return {
      rtt: roundTripTime === undefined ? report.rtt : roundTripTime * 1000,
      networkTypes: networkType ? [networkType] : report.networkTypes,
    };
  },
};

/** If several entries give the same figure, the last one counts. */
export function readStatistics(statistics: Statistics, senderCodec = ''): CallQualityReport {
  const report = createEmptyCallStatistics();
  statistics.forEach((entry) => {
    // A type without a reader yields undefined, which Object.assign ignores.
    Object.assign(report, READERS[entry.type]?.(entry, report, statistics));
  });
  // Only now are both figures final, since they come from different entries. With an rtt of 0 the
  // jitter is left out as well, so an unknown round trip gives a latency of 0 rather than the
  // jitter alone.
  const { rtt, jitter, codec } = report;
  return {
    ...report,
    latency: truncateToTwoDecimals(estimateLatency(rtt, rtt && jitter)),
    codec: codec || senderCodec,
  };
}

/**
 * Gives the first audio codec in the sender's parameters, or undefined without an audio sender. It
 * serves only as a fallback for statistics that name no codec.
 */
const getSenderCodec = (connection: RTCPeerConnection) =>
  connection
    .getSenders()
    .find(({ track }) => track?.kind === 'audio')
    ?.getParameters()
    .codecs.find(({ mimeType }) => mimeType.startsWith('audio/'))?.mimeType;

/** Returns `undefined` if the browser has no statistics. */
export async function generateCallQualityReport(connection: RTCPeerConnection): Promise<CallQualityReport | undefined> {
  // Covers both the sender lookup and the statistics, so a failure in either gives undefined
  // instead of a rejected promise. The caller starts samples without handling rejections.
  try {
    const senderCodec = getSenderCodec(connection);
    return readStatistics(await connection.getStats(), senderCodec);
  } catch {
    return undefined;
  }
}
