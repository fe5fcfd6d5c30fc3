import { useRef, useState } from 'react';
import { useIsOverflowing } from './useIsOverflowing.ts';

/** The state of a text that shows its first lines until the user asks for more. Put `ref` on the element that clips it. */
export function useReadMore<Text extends Element>() {
  const ref = useRef<Text>(null);
  const isOverflowing = useIsOverflowing(ref);
  const [isExpanded, setIsExpanded] = useState<boolean>();

  return {
    ref,
    isOverflowing,
    isExpanded,
    // Once used, the toggle stays mounted and keeps the focus: a collapsed text is measured only after the render.
    hasToggle: isOverflowing || isExpanded !== undefined,
    toggle: () => setIsExpanded(!isExpanded),
  };
}
