/*
 * Turns loss, delay and codec into a score, and a score into words. A rating starts at the value
 * of a perfect line, loses points for delay and for codec and loss, and is then mapped to the
 * scale and clamped.
 */
import { SIP_CONSTANTS } from '#core/sip/constants.ts';
import type { CallQualityReport } from './types.ts';

/* How good a call sounds to a person, from 1 to 4.5: a simple form of the E-model of ITU-T G.107. */

const { SCORE_MAX } = SIP_CONSTANTS.CALL_MOS;

/** The rating of a perfect line. */
const BASIC_RATING = 93.2;

/** How much a codec lowers the rating, and how robust it is against packet loss. */
const OTHER_CODEC = { impairment: 10, robustness: 10 };
/**
 * Looked up by the exact MIME type. Others, including an empty codec, use OTHER_CODEC.
 */
const CODECS: Partial<Record<string, typeof OTHER_CODEC>> = {
  'audio/opus': { impairment: 6, robustness: 20 },
  'audio/PCMA': { impairment: 0, robustness: 10 },
};

/**
 * Cuts instead of rounding, so a score never reaches a band it has not earned.
 */
export const truncateToTwoDecimals = (value: number): number =>
  Number.isNaN(value) ? 0 : Math.floor(value * 100) / 100;

const clampMos = (score: number): number => truncateToTwoDecimals(Math.min(Math.max(score, 1), SCORE_MAX));

/**
 * In rating points: 150 ms cost 0.024 * 50 = 1.2, and 250 ms cost 6 + 5.5 = 11.5.
 */
function getDelayImpairment(latency: number): number {
  if (latency <= 100) return 0;
  if (latency <= 200) return 0.024 * (latency - 100);
  return 0.024 * latency + 0.11 * (latency - 200);
}

function getLossImpairment({ packetLoss, codec }: CallQualityReport): number {
  const { impairment, robustness } = CODECS[codec] ?? OTHER_CODEC;
  const loss = Math.min(packetLoss, 100);
  // For opus at 5 percent this is 6 + 89 * 5 / 25 = 23.8. A higher robustness makes the curve rise
  // more slowly.
  return loss < 1 ? impairment : impairment + ((95 - impairment) * loss) / (loss + robustness);
}

/** Returns `undefined` for an implausible sample. */
export function calculateMosScore(report: CallQualityReport | undefined): number | undefined {
  if (!report) return undefined;
  const { packetLoss, latency, rtt, jitter } = report;
  // Written as `>= 0` because this is also false for NaN, which a check for `< 0` would let
  // through.
  if (![packetLoss, latency, rtt, jitter].every((value) => value >= 0)) return undefined;

  const rating = BASIC_RATING - getDelayImpairment(latency) - getLossImpairment(report);
  // Below 0 the cubic term turns positive and grows quickly, so without this case a terrible call
  // could get the top score.
  return clampMos(rating < 0 ? 1 : 1 + 0.035 * rating + rating * (rating - 60) * (100 - rating) * 0.000007);
}

export const MosDescription = {
  AWESOME: 'Awesome! 😎',
  GOOD: 'Good! 😏',
  NORMAL: 'Normal 😌',
  MEH: 'Meh... 😢',
  BAD: 'Bad... 😱',
  ERROR: 'ERROR',
  UNAVAILABLE: 'UNAVAILABLE',
} as const;
export type MosDescription = (typeof MosDescription)[keyof typeof MosDescription];

/**
 * Must run from high to low, because the first band whose limit is reached is taken.
 */
const BANDS: { from: number; mosDescription: MosDescription }[] = [
  { from: 4, mosDescription: MosDescription.AWESOME },
  { from: 3, mosDescription: MosDescription.GOOD },
  { from: 2.5, mosDescription: MosDescription.NORMAL },
  { from: 2, mosDescription: MosDescription.MEH },
  { from: 1, mosDescription: MosDescription.BAD },
];

export function getMosDescription({ MOS }: { MOS: number }): { mosDescription: MosDescription } {
  const score = truncateToTwoDecimals(MOS);
  // Scores above the maximum or below 1 have no band and become ERROR.
  const band = score <= SCORE_MAX ? BANDS.find(({ from }) => score >= from) : undefined;
  return { mosDescription: band?.mosDescription ?? MosDescription.ERROR };
}
