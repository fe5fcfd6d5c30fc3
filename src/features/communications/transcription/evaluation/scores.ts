/*
 * Defines the rating names of an evaluation, turns a numeric score into its colour and turns a
 * received name into a rating.
 */
import { isKeyOf } from '#core/values.ts';

export const MAX_SCORE = 5;

export const QualitativeRating = {
  EXCELLENT: 'excellent',
  GOOD: 'good',
  FAIR: 'fair',
  IMPROVEMENT: 'improvement',
} as const;
export type QualitativeRating = (typeof QualitativeRating)[keyof typeof QualitativeRating];

const SCORE_COLORS: Record<QualitativeRating, string> = {
  excellent: '#935CDE',
  good: '#2DCC70',
  fair: '#4B70F9',
  improvement: '#F39C0F',
};
const EMPTY_COLOR = '#F5F5F5';

/**
 * Each bound belongs to the band above it: 2.49 is improvement, 2.5 fair, 3.5 good and 4.5
 * excellent. A score of 0 still gets the improvement colour, as just undefined counts as empty.
 */
export function getScoreColor(score: number | undefined): string {
  if (score === undefined) return EMPTY_COLOR;
  if (score < 2.5) return SCORE_COLORS.improvement;
  if (score < 3.5) return SCORE_COLORS.fair;
  return score < 4.5 ? SCORE_COLORS.good : SCORE_COLORS.excellent;
}

/** Only the service's four upper-case names are ratings. */
export const readRating = (name: string): QualitativeRating | 'not_applicable' =>
  isKeyOf(QualitativeRating, name) ? QualitativeRating[name] : 'not_applicable';
