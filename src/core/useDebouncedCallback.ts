import { useEffect, useMemo } from 'react';
import { useEvent } from './useEvent.ts';

/**
 * Runs `callback` with the arguments of the last call, `delayMs` after that call. The function keeps its identity
 * between renders. `cancel` drops a call that still waits, and so does unmounting.
 */
export function useDebouncedCallback<Args extends unknown[]>(callback: (...args: Args) => void, delayMs: number) {
  const runLatest = useEvent(callback);
  const debounced = useMemo(() => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    const cancel = () => clearTimeout(timer);
    const schedule = (...args: Args) => {
      cancel();
      timer = setTimeout(() => runLatest(...args), delayMs);
    };
    return Object.assign(schedule, { cancel });
  }, [runLatest, delayMs]);

  useEffect(() => debounced.cancel, [debounced]);
  return debounced;
}
