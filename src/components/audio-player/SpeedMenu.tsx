/*
 * Lets the listener choose how fast the recording plays. A choice goes straight to the audio
 * element, which does the work, while the state only repeats it for the trigger's label and the
 * selected item.
 */
import { type RefObject, useState } from 'react';
import { useIntl } from 'react-intl';
import { Menu } from '#ui/menu/Menu.tsx';
import { PlaybackSpeed } from './PlaybackSpeed.ts';
import styles from './SpeedMenu.module.css';

type Props = { audioElementRef: RefObject<HTMLAudioElement | null>; isDisabled: boolean };

export function SpeedMenu({ audioElementRef, isDisabled }: Props) {
  const { formatMessage } = useIntl();
  const [speed, setSpeed] = useState<PlaybackSpeed>(PlaybackSpeed.DEFAULT);

  const changeSpeed = (newSpeed: PlaybackSpeed) => {
    // Without an element the state stays as it is too, or the menu would show a speed that nothing
    // plays at.
    if (!audioElementRef.current) return;
    // React has no prop for the playback rate, so it is set on the element through the ref.
    audioElementRef.current.playbackRate = newSpeed;
    setSpeed(newSpeed);
  };

  return (
    <Menu>
      <Menu.Trigger>
        <button
          type="button"
          className={styles.trigger}
          disabled={isDisabled}
          aria-label={formatMessage({ id: 'Components.AudioPlayer.speed' }, { speed })}
        >
          {speed}
        </button>
      </Menu.Trigger>
      <Menu.Content
        size="small"
        className={styles.speeds}
        aria-label={formatMessage({ id: 'Components.AudioPlayer.speeds' })}
      >
        {Object.values(PlaybackSpeed).map((value) => (
          <Menu.Item
            key={value}
            className={styles.speed}
            isSelected={value === speed}
            onClick={() => changeSpeed(value)}
          >{`${value}x`}</Menu.Item>
        ))}
      </Menu.Content>
    </Menu>
  );
}
