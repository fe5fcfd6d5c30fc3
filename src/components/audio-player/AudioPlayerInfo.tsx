import { formatAudioDuration } from '#core/dates.ts';
import { useAudioDateLabel } from '../time-labels/useAudioDateLabel.ts';
import styles from './AudioPlayerInfo.module.css';

type Props = { audioDate?: string; isPlaying: boolean; currentTime: number; audioLength: number };

/** Shows the playback position, or the length before playback starts, and the date of the recording. */
export function AudioPlayerInfo({ audioDate, isPlaying, currentTime, audioLength }: Props) {
  const dateLabel = useAudioDateLabel(audioDate);
  return (
    <div className={styles.info}>
      <span>{formatAudioDuration(isPlaying || currentTime ? currentTime : audioLength)}</span>
      <span>{dateLabel}</span>
    </div>
  );
}
