/*
 * Shows the play or pause button, or a spinner in its place while the source loads. A press
 * reports the opposite of isPlaying to the parent, which does the rest.
 */
import type { RefObject } from 'react';
import { useIntl } from 'react-intl';
import { classNames } from '#ui/classNames.ts';
import { Loading } from '#ui/loading/Loading.tsx';
import { IconName } from '../icon/IconName.ts';
import { IconButton } from '../icon-button/IconButton.tsx';
import styles from './AudioPlayerButton.module.css';

type Props = {
  isPlaying: boolean;
  isSrcLoading: boolean;
  isDisabled: boolean;
  setIsPlaying: (isPlaying: boolean) => void;
  /**
   * Checked for presence only: a press does nothing without an audio element.
   */
  audioElementRef: RefObject<HTMLAudioElement | null>;
};

export function AudioPlayerButton({ isPlaying, isSrcLoading, isDisabled, setIsPlaying, audioElementRef }: Props) {
  const { formatMessage } = useIntl();
  // There is no button to press in this state, and isDisabled changes just the look of the circle.
  if (isSrcLoading) {
    return (
      <span className={classNames(styles.circle, isDisabled && styles.disabled)}>
        <Loading size="small" strokeColor="light" />
      </span>
    );
  }
  return (
    <IconButton
      iconName={isPlaying ? IconName.PAUSE : IconName.PLAY}
      className={styles.circle}
      isDisabled={isDisabled}
      aria-label={formatMessage({ id: isPlaying ? 'Components.AudioPlayer.pause' : 'Components.AudioPlayer.play' })}
      onClick={() => audioElementRef.current && setIsPlaying(!isPlaying)}
    />
  );
}
