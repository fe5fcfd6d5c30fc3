/*
 * Draws a bar and its text from the figures that getProgress has limited and shortened. While
 * loading, loadingText replaces both the figures and the accessible name, and aria-valuenow is
 * left out, which marks the progress as indeterminate.
 */
import type { ReactNode } from 'react';
import { classNames } from '../classNames.ts';
import styles from './ProgressBar.module.css';
import { getProgress } from './progress.ts';

type Props = {
  currentValue?: number;
  maxValue?: number;
  unitLabel?: string;
  descriptionText?: string;
  loadingText?: string;
  state?: 'default' | 'loading';
  /**
   * There is no default: without a size no size class is set.
   */
  size?: 'small' | 'medium';
  colorScheme?: 'green' | 'blue';
  iconLeft?: ReactNode;
  className?: string;
};

export function ProgressBar({
  currentValue = 0,
  maxValue = 100,
  unitLabel = '',
  descriptionText = '',
  loadingText = '',
  state,
  size,
  colorScheme = 'green',
  iconLeft,
  className,
}: Props) {
  // The figures are worked out while loading too. Without values they are 0 of 100, so the fill
  // gets 0% and no completed class.
  const { percent, current, total } = getProgress(currentValue, maxValue);
  const isLoading = state === 'loading';

  // An empty text becomes undefined, so that React omits aria-label instead of giving the bar an
  // empty name.
  return (
    <div className={classNames(styles.root, styles[colorScheme], className)}>
      {iconLeft && <span className={styles.icon}>{iconLeft}</span>}
      <div className={classNames(styles.column, size && styles[size])}>
        <div
          className={styles.track}
          role="progressbar"
          aria-label={(isLoading ? loadingText : descriptionText) || undefined}
          aria-valuenow={isLoading ? undefined : percent}
        >
          <div
            className={classNames(styles.fill, isLoading && styles.loading, percent === 100 && styles.completed)}
            style={{ '--percent': `${percent}%` }}
          />
        </div>
        <div className={styles.text}>
          {isLoading ? (
            loadingText
          ) : (
            <>
              <span>{`${percent}% ${descriptionText}`}</span>
              <span>{`${current}/${total} ${unitLabel}`}</span>
            </>
          )}
        </div>
      </div>
    </div>
  );
}
ProgressBar.displayName = 'ProgressBar';
