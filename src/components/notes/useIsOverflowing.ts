/*
 * Measures an element each time its box changes size and reports whether its content is cut off.
 */
import { type RefObject, useEffect, useState } from 'react';

/** Whether the element's content is taller than the element shows. */
export function useIsOverflowing(ref: RefObject<Element | null>): boolean {
  const [isOverflowing, setIsOverflowing] = useState(false);

  useEffect(() => {
    const element = ref.current;
    if (!element) return;
    // The observer also calls back once after `observe`, which gives the first measurement. It
    // watches the box, not the content: text that grows inside a box of fixed height does not
    // trigger it.
    const observer = new ResizeObserver(() => setIsOverflowing(element.scrollHeight > element.clientHeight));
    observer.observe(element);
    return () => observer.disconnect();
  }, [ref]);

  return isOverflowing;
}
