import { useEffect, useState } from 'react';
import { decrementCountdown, secondsUntil } from '#core/session/codeTiming.ts';

const TICK_MS = 1000;

/** Counts down to the moment from which another code can be asked for. */
export function useResendCountdown({ canResendAt }: { canResendAt: number }) {
  const [secondsLeft, setSecondsLeft] = useState(() => secondsUntil(canResendAt));

  useEffect(() => setSecondsLeft(secondsUntil(canResendAt)), [canResendAt]);

  useEffect(() => {
    if (secondsLeft === 0) return;
    const timer = setTimeout(() => setSecondsLeft(decrementCountdown), TICK_MS);
    return () => clearTimeout(timer);
  }, [secondsLeft]);

  return { secondsLeft };
}
