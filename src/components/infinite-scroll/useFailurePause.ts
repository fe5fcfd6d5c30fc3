import { useEffect, useRef, useState } from 'react';

const FIRST_PAUSE_MS = 5_000;
const LONGEST_PAUSE_MS = 60_000;

/**
 * Whether to hold back the next load: after a failed one for a while, which doubles with each further failure. The
 * return of the connection ends the pause.
 */
export function useFailurePause({ isLoading, hasFailed }: { isLoading: boolean; hasFailed: boolean }): boolean {
  const pauseMs = useRef(FIRST_PAUSE_MS);
  const [isOver, setIsOver] = useState(false);

  useEffect(() => {
    if (isLoading) return;
    if (!hasFailed) {
      pauseMs.current = FIRST_PAUSE_MS;
      return;
    }
    const endPause = () => setIsOver(true);
    const timer = setTimeout(endPause, pauseMs.current);
    pauseMs.current = Math.min(pauseMs.current * 2, LONGEST_PAUSE_MS);
    window.addEventListener('online', endPause);
    return () => {
      clearTimeout(timer);
      window.removeEventListener('online', endPause);
      setIsOver(false);
    };
  }, [isLoading, hasFailed]);

  return hasFailed && !isOver;
}
