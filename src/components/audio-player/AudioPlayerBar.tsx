/*
 * Draws the position of a recording as a slider that can be moved by pointer and keyboard. It
 * keeps no state: presses and keys go to the handlers from the parent, and the new position comes
 * back through the props.
 */
import type { KeyboardEvent, MouseEvent, RefObject } from 'react';
import { useIntl } from 'react-intl';
import { formatAudioDuration } from '#core/dates.ts';
import styles from './AudioPlayerBar.module.css';

type Props = {
  /** From 0 to 1. */
  progress: number;
  currentTime: number;
  audioBarRef: RefObject<HTMLDivElement | null>;
  startDraggingHandler: () => void;
  audioLineClickHandler: (event: MouseEvent) => void;
  skip: (seconds: number) => void;
};

/**
 * Seconds to skip for each key. The infinities rely on skip to hold the target within the
 * recording.
 */
const KEYS: Partial<Record<string, number>> = {
  ArrowLeft: -5,
  ArrowDown: -5,
  ArrowRight: 5,
  ArrowUp: 5,
  Home: Number.NEGATIVE_INFINITY,
  End: Number.POSITIVE_INFINITY,
};

export function AudioPlayerBar({
  progress,
  currentTime,
  audioBarRef,
  startDraggingHandler,
  audioLineClickHandler,
  skip,
}: Props) {
  const { formatMessage } = useIntl();

  const onKeyDown = (event: KeyboardEvent) => {
    const seconds = KEYS[event.key];
    // Other keys keep their default action, such as Tab moving the focus.
    if (!seconds) return;
    // Otherwise these keys would scroll the page as well.
    event.preventDefault();
    skip(seconds);
  };

  return (
    <div
      ref={audioBarRef}
      role="slider"
      tabIndex={0}
      aria-label={formatMessage({ id: 'Components.AudioPlayer.position' })}
      aria-valuenow={Math.round(progress * 100)}
      aria-valuetext={formatAudioDuration(currentTime)}
      className={styles.bar}
      onMouseDown={(event) => {
        // The press itself seeks, so a click without any movement works too.
        audioLineClickHandler(event);
        startDraggingHandler();
      }}
      onKeyDown={onKeyDown}
    >
      <div className={styles.line} style={{ width: `${progress * 100}%` }}>
        <span className={styles.knob} />
      </div>
    </div>
  );
}
