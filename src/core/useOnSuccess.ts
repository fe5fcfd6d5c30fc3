import { useEffect, useEffectEvent } from 'react';

/**
 * Runs `callback` when a request of this component has succeeded. A dialog closes itself so: when the answer comes after
 * the user has cancelled, the next dialog stays open.
 */
export function useOnSuccess(isSuccess: boolean, callback: () => void): void {
  const runLatest = useEffectEvent(callback);
  useEffect(() => {
    if (isSuccess) runLatest();
  }, [isSuccess]);
}
