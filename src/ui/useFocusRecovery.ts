import { type RefObject, useEffect, useRef } from 'react';
import { isFocusLost } from './lostFocus.ts';

/**
 * For a button that opens something in its place or below it, such as an editor. When `isAway` ends and nothing else has
 * taken the focus, the element of the returned ref gets it.
 */
export function useFocusRecovery<Element extends HTMLElement>(isAway: boolean): RefObject<Element | null> {
  const element = useRef<Element>(null);
  const wasAway = useRef(isAway);
  useEffect(() => {
    if (wasAway.current && !isAway && isFocusLost()) element.current?.focus({ preventScroll: true });
    wasAway.current = isAway;
  }, [isAway]);
  return element;
}
