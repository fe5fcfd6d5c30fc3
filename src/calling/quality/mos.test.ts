/*
 * Pins the scores for chosen codecs, losses and delays, and the description of each band,
 * including the values right at the limits.
 */
import { expect, test } from 'vitest';
import { createEmptyCallStatistics } from './callQualityReport.ts';
import { calculateMosScore, getMosDescription } from './mos.ts';

// For opus on a perfect line the rating is 93.2 - 6 = 87.2, which gives 4.264 and is cut to 4.26.
// PCMU has no entry of its own and gets the default codec values. Loss below 1 percent changes
// nothing.
test.each([
  { codec: 'audio/opus', packetLoss: 0, latency: 0, score: 4.26 },
  { codec: 'audio/PCMA', packetLoss: 0, latency: 0, score: 4.4 },
  { codec: 'audio/PCMU', packetLoss: 0, latency: 250, score: 3.67 },
  { codec: 'audio/opus', packetLoss: 5, latency: 300, score: 2.63 },
  { codec: 'audio/opus', packetLoss: 0, latency: 200, score: 4.19 },
  { codec: 'audio/opus', packetLoss: 0, latency: 201, score: 4.1 },
  { codec: 'audio/opus', packetLoss: 0.5, latency: 0, score: 4.26 },
  { codec: '', packetLoss: 100, latency: 2000, score: 1 },
  { codec: 'audio/opus', packetLoss: -1, latency: 0, score: undefined },
  { codec: 'audio/opus', packetLoss: 0, latency: Number.NaN, score: undefined },
])('$codec with $packetLoss % lost and $latency ms late sounds like $score', ({ score, ...sample }) => {
  // The latency is set directly, while rtt and jitter stay 0.
  expect(calculateMosScore({ ...createEmptyCallStatistics(), ...sample })).toBe(score);
});

// 3.999 is cut to 3.99 and not rounded up to 4, so it stays in the lower band.
test.each([
  { MOS: 4.5, mosDescription: 'Awesome! 😎' },
  { MOS: 3.999, mosDescription: 'Good! 😏' },
  { MOS: 2.5, mosDescription: 'Normal 😌' },
  { MOS: 2.49, mosDescription: 'Meh... 😢' },
  { MOS: 1, mosDescription: 'Bad... 😱' },
  { MOS: 0, mosDescription: 'ERROR' },
])('a score of $MOS is called $mosDescription', ({ MOS, mosDescription }) => {
  expect(getMosDescription({ MOS })).toEqual({ mosDescription });
});
