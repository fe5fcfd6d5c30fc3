import { useCallback, useInsertionEffect, useRef } from 'react';

/**
 * Gives a function that keeps its identity and always calls the latest handler, so that a listener is attached only
 * once.
 */
export function useEvent<Arguments extends unknown[], Result>(
  handler: (...args: Arguments) => Result,
): (...args: Arguments) => Result {
  const latest = useRef((..._args: Arguments): Result => {
    throw new Error('Cannot call an event handler while rendering :: useEvent');
  });
  useInsertionEffect(() => {
    latest.current = handler;
  });
  return useCallback((...args: Arguments) => latest.current(...args), []);
}
