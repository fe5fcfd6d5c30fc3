import { type ComponentProps, useState } from 'react';
import { classNames } from '../classNames.ts';
import { useUiLabels } from '../labels/UiLabels.tsx';
import styles from './Loading.module.css';
import { useSpinnerPhaseSync } from './useSpinnerPhaseSync.ts';

const RADIUS = 35;
const CIRCUMFERENCE = 2 * Math.PI * RADIUS;
/** Three quarters of the ring; the gap is a little longer than the rest, for the round ends. */
const DASHES = `${CIRCUMFERENCE * 0.75} ${CIRCUMFERENCE * 0.25 + 2}`;

type Props = ComponentProps<'div'> & {
  /** "content" fills the parent, "viewport" the window. */
  type?: 'content' | 'viewport';
  strategy?: 'default' | 'absolute' | 'fixed';
  size?: 'default' | 'small' | 'medium' | 'large';
  strokeColor?: 'dark' | 'light' | 'green';
  withOverlay?: boolean;
};

export function Loading({
  type = 'content',
  strategy = 'default',
  size = 'default',
  strokeColor = 'dark',
  withOverlay = false,
  className,
  ...others
}: Props) {
  const labels = useUiLabels();
  const [circleId] = useState(() => Date.now().toString(36) + Math.random().toString(36));
  useSpinnerPhaseSync(circleId);

  return (
    <div
      role="progressbar"
      aria-label={labels.loading}
      {...others}
      className={classNames(
        styles.box,
        styles[type],
        styles[strategy],
        styles[size],
        styles[strokeColor],
        withOverlay && styles.overlay,
        className,
      )}
    >
      <svg className={styles.spinner} viewBox="0 0 100 100" aria-hidden="true">
        <circle id={circleId} className={styles.circle} cx="50" cy="50" r={RADIUS} strokeDasharray={DASHES} />
      </svg>
    </div>
  );
}
Loading.displayName = 'Loading';
