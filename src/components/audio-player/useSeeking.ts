/*
 * Turns pointer positions on the progress bar into positions in the recording. `startDragging`
 * pauses playback and switches on window listeners, which call `seekToPointer` on each move until
 * the mouse button is released.
 */
import { type RefObject, useEffect, useEffectEvent, useRef, useState } from 'react';
import { clamp } from '#core/values.ts';
import { getDuration } from './getDuration.ts';

type Options = {
  audioElementRef: RefObject<HTMLAudioElement | null>;
  audioBarRef: RefObject<HTMLElement | null>;
  audioLength: number;
  isPlaying: boolean;
  setIsPlaying: (isPlaying: boolean) => void;
  setProgress: (progress: number) => void;
};

/** The bar follows the pointer from a press on it to the release anywhere; meanwhile playback waits. */
export function useSeeking({
  audioElementRef,
  audioBarRef,
  audioLength,
  isPlaying,
  setIsPlaying,
  setProgress,
}: Options) {
  const [isDragging, setIsDragging] = useState(false);
  const resumesAfterDrag = useRef(false);

  const seekToPointer = ({ clientX }: { clientX: number }) => {
    const element = audioElementRef.current;
    const bar = audioBarRef.current?.getBoundingClientRect();
    // A bar without a width, such as a hidden one, would lead to a division by zero.
    if (!element || !bar?.width) return;
    // With the bar at 100 and 400 wide, a pointer at 300 gives 0.5. Beyond the ends it stays at 0
    // or 1.
    const progress = clamp({ value: (clientX - bar.left) / bar.width, min: 0, max: 1 });
    const seconds = getDuration(element, audioLength) * progress;
    // The duration is NaN before the metadata is loaded and may be endless; assigning such a time
    // to the element would throw.
    if (!Number.isFinite(seconds)) return;
    element.currentTime = seconds;
    setProgress(progress);
  };

  const startDragging = () => {
    // Kept for the release, because `isPlaying` is false during the drag.
    resumesAfterDrag.current = isPlaying;
    setIsPlaying(false);
    setIsDragging(true);
  };

  const followPointer = useEffectEvent((event: MouseEvent) => {
    event.preventDefault();
    seekToPointer(event);
  });
  const stopDragging = useEffectEvent(() => {
    setIsDragging(false);
    // Dragged to its end, the recording has been played; it would start again from the beginning.
    if (resumesAfterDrag.current && !audioElementRef.current?.ended) setIsPlaying(true);
  });

  useEffect(() => {
    if (!isDragging) return;
    // A single abort removes both listeners, on release as well as on unmount.
    const drag = new AbortController();
    window.addEventListener('mousemove', followPointer, { signal: drag.signal });
    window.addEventListener('mouseup', stopDragging, { signal: drag.signal });
    return () => drag.abort();
  }, [isDragging]);

  return { seekToPointer, startDragging };
}
