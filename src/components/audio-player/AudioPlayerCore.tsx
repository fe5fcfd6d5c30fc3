/*
 * Puts the player together from its parts and holds the state they share. The parts reach the
 * audio element through one ref, and the element leads on the position: a skip writes to its
 * currentTime, and its events bring the new time back into the state. Until the metadata has
 * loaded, the buttons are disabled and the bar is inert.
 */
import { useRef, useState } from 'react';
import { useIntl } from 'react-intl';
import { clamp } from '#core/values.ts';
import { IconButton } from '#ui/button/IconButton.tsx';
import { classNames } from '#ui/classNames.ts';
import { createGlyph } from '#ui/glyphs/createGlyph.tsx';
import { AudioPlayerBar } from './AudioPlayerBar.tsx';
import { AudioPlayerButton } from './AudioPlayerButton.tsx';
import styles from './AudioPlayerCore.module.css';
import { AudioPlayerElement } from './AudioPlayerElement.tsx';
import { AudioPlayerInfo } from './AudioPlayerInfo.tsx';
import { DownloadButton } from './DownloadButton.tsx';
import { getDuration } from './getDuration.ts';
import { SpeedMenu } from './SpeedMenu.tsx';
import skipBack from './skip-back.svg?raw';
import skipForward from './skip-forward.svg?raw';
import { useAudioSource } from './useAudioSource.ts';
import { useDownmixToMono } from './useDownmixToMono.ts';
import { useSeeking } from './useSeeking.ts';

/**
 * Made once for the module: a component created during render would be a new type each time, and
 * React would mount it anew.
 */
const SkipBackGlyph = createGlyph(skipBack);
const SkipForwardGlyph = createGlyph(skipForward);
const SKIPPED_SECONDS = 15;

type Props = {
  audioUrl: string;
  /** The user may not listen to it: nothing is loaded, and nothing can be pressed. */
  isBlocked?: boolean;
  /** In seconds. */
  audioLength?: number;
  /**
   * Used for the displayed date, and handed to the download button.
   */
  audioDate?: string;
  /** Called when playback starts for the first time. */
  onPlayStarted?: () => void;
  /** Only a request with the access token gets the recording. */
  srcRequiresToBeFetched?: boolean;
  className?: string;
  canDownload?: boolean;
  /** For a recording with one party on each channel. */
  downmixToMono?: boolean;
};

/** Plays one recording. For another one, give it a new key. */
export function AudioPlayerCore({
  audioUrl,
  isBlocked = false,
  audioLength = 0,
  audioDate,
  onPlayStarted,
  srcRequiresToBeFetched = false,
  className,
  canDownload = false,
  downmixToMono = false,
}: Props) {
  const { formatMessage } = useIntl();
  const audioElementRef = useRef<HTMLAudioElement>(null);
  const audioBarRef = useRef<HTMLDivElement>(null);
  // What is wanted of the element: AudioPlayerElement plays or pauses it accordingly, and corrects
  // this value when the element is paused, ends or fails.
  const [isPlaying, setIsPlaying] = useState(false);
  // Whole seconds while it plays, as AudioPlayerElement cuts off the fraction.
  const [currentTime, setCurrentTime] = useState(0);
  // Kept apart from currentTime because it is worked out from the exact time: 1.9 seconds into a
  // recording of 4 gives 0.475 here, but 1 there.
  const [progress, setProgress] = useState(0);
  // Set when the metadata arrives and never set back, which is one reason why another recording
  // needs a new key.
  const [isLoaded, setIsLoaded] = useState(false);

  // A blocked recording loads nothing, so isLoaded stays false and the controls stay disabled
  // without a check of their own.
  const { source, isSrcLoading } = useAudioSource({ audioUrl, isBlocked, srcRequiresToBeFetched });
  const switchOnDownmix = useDownmixToMono(audioElementRef, downmixToMono);
  const { seekToPointer, startDragging } = useSeeking({
    audioElementRef,
    audioBarRef,
    audioLength,
    isPlaying,
    setIsPlaying,
    setProgress,
  });

  // Moves the position by some seconds, held between 0 and the length: at second 10, a skip of -15
  // ends at 0. Home and End of the bar pass an infinity to reach either end. No state is set here,
  // as the time updates of the element do that.
  const skip = (seconds: number) => {
    const element = audioElementRef.current;
    if (!element || !isLoaded) return;
    const max = getDuration(element, audioLength);
    const target = clamp({ value: element.currentTime + seconds, min: 0, max });
    // If the length is not finite either, End leaves an infinite target, and assigning that to
    // currentTime would throw.
    if (Number.isFinite(target)) element.currentTime = target;
  };

  return (
    <div className={classNames(styles.player, className)}>
      <AudioPlayerElement
        audioElementRef={audioElementRef}
        audioUrl={source}
        audioLength={audioLength}
        isPlaying={isPlaying}
        setIsPlaying={setIsPlaying}
        onPlayStarted={onPlayStarted}
        setCurrentTime={setCurrentTime}
        setProgress={setProgress}
        onLoadedMetadata={() => setIsLoaded(true)}
      />
      <div className={styles.transport}>
        <IconButton
          colorScheme="black"
          disabled={!isLoaded}
          aria-label={formatMessage({ id: 'Components.AudioPlayer.skip_back' })}
          onClick={() => skip(-SKIPPED_SECONDS)}
        >
          <SkipBackGlyph size="medium" />
        </IconButton>
        <AudioPlayerButton
          isPlaying={isPlaying}
          isSrcLoading={isSrcLoading}
          isDisabled={!isLoaded}
          setIsPlaying={(isWanted) => {
            // Done within the press, before playback starts, because browsers may keep an audio
            // context suspended when it starts without a user gesture.
            if (isWanted) switchOnDownmix();
            setIsPlaying(isWanted);
          }}
          audioElementRef={audioElementRef}
        />
        <IconButton
          colorScheme="black"
          disabled={!isLoaded}
          aria-label={formatMessage({ id: 'Components.AudioPlayer.skip_forward' })}
          onClick={() => skip(SKIPPED_SECONDS)}
        >
          <SkipForwardGlyph size="medium" />
        </IconButton>
      </div>
      <div className={styles.position} inert={!isLoaded}>
        <AudioPlayerBar
          progress={progress}
          currentTime={currentTime}
          audioBarRef={audioBarRef}
          startDraggingHandler={startDragging}
          audioLineClickHandler={seekToPointer}
          skip={skip}
        />
        <AudioPlayerInfo
          audioDate={audioDate}
          isPlaying={isPlaying}
          currentTime={currentTime}
          audioLength={audioLength}
        />
      </div>
      <div className={styles.buttons}>
        <SpeedMenu audioElementRef={audioElementRef} isDisabled={!isLoaded} />
        {canDownload && (
          <DownloadButton source={source} audioDate={audioDate} audioLength={audioLength} isDisabled={!isLoaded} />
        )}
      </div>
    </div>
  );
}
