import { useEffect, useEffectEvent } from 'react';

/**
 * Runs `callback` when a request has succeeded, if the component is still there. A dialog that closes itself in this way
 * leaves the next one open when its answer comes only after the user has cancelled.
 */
export function useOnSuccess(isSuccess: boolean, callback: () => void): void {
  const runLatest = useEffectEvent(callback);
  useEffect(() => {
    if (isSuccess) runLatest();
  }, [isSuccess]);
}
