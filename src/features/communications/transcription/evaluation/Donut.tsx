/*
 * Draws a score as a ring with the number in its middle. The score becomes a share of `MAX_SCORE`,
 * which sets how much of the coloured circle is visible over the grey track.
 */
import { FormattedMessage } from 'react-intl';
import { clamp } from '#core/values.ts';
import { classNames } from '#ui/classNames.ts';
import styles from './Donut.module.css';
import { getScoreColor, MAX_SCORE } from './scores.ts';

const STROKE_WIDTH = 8;
/**
 * A stroke is centred on its circle, so half its width lies outside the radius: 46 + 4 = 50 just
 * reaches the edge of the 100 wide view box.
 */
const RADIUS = (100 - STROKE_WIDTH) / 2;
const CIRCUMFERENCE = 2 * Math.PI * RADIUS;

type Props = { score: number | undefined; size?: 'default' | 'small' };

/** The gauge of an evaluation's total score. A score that is absent or 0 reads "N/A". */
export function Donut({ score, size = 'default' }: Props) {
  // Clamped so that a score out of range cannot draw more than a full ring or less than none. The
  // number in the middle is not clamped.
  const share = clamp({ value: (score ?? 0) / MAX_SCORE, min: 0, max: 1 });
  const ring = { cx: 50, cy: 50, r: RADIUS, strokeWidth: STROKE_WIDTH };

  // One dash as long as the circumference, about 289, is pushed back by the missing share: a share
  // of 0.75 gives an offset of about 72. The rotation makes the arc start at the top. The number
  // is cut and not rounded, so 7.89 reads 7.8.
  return (
    <div data-testid="donut" className={classNames(styles.donut, size === 'small' && styles.small)}>
      <svg viewBox="0 0 100 100" fill="none" aria-hidden="true">
        <circle {...ring} className={styles.track} />
        <circle
          {...ring}
          stroke={getScoreColor(score)}
          strokeLinecap="round"
          strokeDasharray={CIRCUMFERENCE}
          strokeDashoffset={CIRCUMFERENCE * (1 - share)}
          transform="rotate(-90 50 50)"
        />
      </svg>
      <span>
        {score ? (
          Math.floor(score * 10) / 10
        ) : (
          <FormattedMessage id="Features.CallTranscription.CallEvaluation.EvaluationItem.not_applicable" />
        )}
      </span>
    </div>
  );
}
