import { useEffect, useState } from 'react';

/** Gives each attempt an abort signal. It fires at `end`, at the next `start`, and on unmount. */
export function useAttempt() {
  const [attempt] = useState(() => {
    let current: AbortController | undefined;
    return {
      start(): AbortSignal {
        current?.abort();
        current = new AbortController();
        return current.signal;
      },
      end: () => current?.abort(),
    };
  });
  useEffect(() => attempt.end, [attempt]);
  return attempt;
}
