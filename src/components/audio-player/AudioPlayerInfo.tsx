import { formatAudioDuration } from '#core/dates.ts';
import { useAudioDateLabel } from '../time-labels/useAudioDateLabel.ts';
import styles from './AudioPlayerInfo.module.css';

type Props = { audioDate?: string; isPlaying: boolean; currentTime: number; audioLength: number };

/** Where playback stands, or before it how long the recording is; and when it was made. */
export function AudioPlayerInfo({ audioDate, isPlaying, currentTime, audioLength }: Props) {
  const dateLabel = useAudioDateLabel(audioDate);
  return (
    <div className={styles.info}>
      <span>{formatAudioDuration(isPlaying || currentTime ? currentTime : audioLength)}</span>
      <span>{dateLabel}</span>
    </div>
  );
}
