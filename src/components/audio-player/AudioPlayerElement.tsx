import { type RefObject, type SyntheticEvent, useEffect, useEffectEvent, useRef } from 'react';
import { useIntl } from 'react-intl';
import { showErrorToast } from '#ui/toast/toastNotifications.ts';
import { getDuration } from './getDuration.ts';

type Props = {
  audioElementRef: RefObject<HTMLAudioElement | null>;
  audioUrl?: string;
  audioLength: number;
  isPlaying: boolean;
  setIsPlaying: (isPlaying: boolean) => void;
  /** Playback has started for the first time. */
  onPlayStarted?: () => void;
  setCurrentTime: (seconds: number) => void;
  /** From 0 to 1. */
  setProgress: (progress: number) => void;
  onLoadedMetadata: () => void;
};

/** Keeps the audio element and the player's state in step. */
export function AudioPlayerElement({
  audioElementRef,
  audioUrl,
  audioLength,
  isPlaying,
  setIsPlaying,
  onPlayStarted,
  setCurrentTime,
  setProgress,
  onLoadedMetadata,
}: Props) {
  const { formatMessage } = useIntl();
  const hasStarted = useRef(false);

  const startAnew = useEffectEvent(() => {
    hasStarted.current = false;
    setIsPlaying(false);
    setCurrentTime(0);
    setProgress(0);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new address resets the player.
  useEffect(() => startAnew(), [audioUrl]);

  const reportStart = useEffectEvent(() => {
    if (hasStarted.current) return;
    hasStarted.current = true;
    onPlayStarted?.();
  });
  useEffect(() => {
    const element = audioElementRef.current;
    // A refused playback shows no error: the next press of the button tries again.
    if (isPlaying) element?.play().then(reportStart, () => {});
    else element?.pause();
  }, [isPlaying, audioElementRef]);

  // The media keys of a keyboard or headset play and pause the element without our button.
  const followElement = ({ currentTarget }: SyntheticEvent<HTMLAudioElement>) => setIsPlaying(!currentTarget.paused);

  return (
    // biome-ignore lint/a11y/useMediaCaption: a recording has no captions.
    <audio
      ref={audioElementRef}
      src={audioUrl}
      onLoadedMetadata={onLoadedMetadata}
      onPlay={followElement}
      onPause={followElement}
      onTimeUpdate={({ currentTarget }) => {
        const { currentTime } = currentTarget;
        setProgress(Math.min(currentTime / getDuration(currentTarget, audioLength), 1));
        setCurrentTime(Math.trunc(currentTime));
      }}
      onEnded={({ currentTarget: { duration } }) => {
        setIsPlaying(false);
        setProgress(1);
        setCurrentTime(audioLength || duration);
      }}
      onError={() => {
        setIsPlaying(false);
        showErrorToast({ message: formatMessage({ id: 'Errors.oops' }) });
      }}
    />
  );
}
