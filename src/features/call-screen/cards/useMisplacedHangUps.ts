import { type MouseEvent, useLayoutEffect, useRef } from 'react';

/** How long a click can still be meant for the call that was there before. */
const REACTION_MS = 600;

const isRecent = (time: number) => performance.now() - time < REACTION_MS;

/**
 * When the lowest call leaves, the one above slides into its place, where the user may be about to hang up. Returns the
 * listener that keeps such a click from ending the wrong call.
 */
export function useMisplacedHangUps(lowestCallId: string | undefined): (event: MouseEvent) => void {
  const slidAt = useRef(Number.NEGATIVE_INFINITY);
  /** Who has just hung up expects the other call there. */
  const hungUpAt = useRef(Number.NEGATIVE_INFINITY);
  const isMisplaced = useRef(false);
  useLayoutEffect(
    () => () => {
      if (lowestCallId && !isRecent(hungUpAt.current)) slidAt.current = performance.now();
    },
    [lowestCallId],
  );

  return (event) => {
    if (!(event.target as Element).closest('[data-ends-call]')) return;
    // A double click is meant for one call. A press by key counts no clicks.
    if (event.detail < 2) isMisplaced.current = event.detail === 1 && isRecent(slidAt.current);
    if (isMisplaced.current) event.stopPropagation();
    else hungUpAt.current = performance.now();
  };
}
