import { useEffect, useRef } from 'react';
import { selectTakenCallCount } from '#core/sip/selectors.ts';
import { useAppSelector } from '#core/store/hooks.ts';

/** Recordings have an address. The sound of a call is a stream, which has none. */
const RECORDINGS = 'audio[src], video[src]';

/** Pauses a voicemail, or whatever else the user listens to, for each call that they place or answer. */
export function usePauseForCalls(): void {
  const callCount = useAppSelector(selectTakenCallCount);
  const lastCallCount = useRef(callCount);
  useEffect(() => {
    if (callCount > lastCallCount.current) {
      for (const recording of document.querySelectorAll<HTMLMediaElement>(RECORDINGS)) recording.pause();
    }
    lastCallCount.current = callCount;
  }, [callCount]);
}
