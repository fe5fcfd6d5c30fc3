import { type RefObject, useEffect } from 'react';

type Options = {
  callbackOnIntersect: () => void;
  ref: RefObject<Element | null>;
  options?: IntersectionObserverInit;
};

/**
 * Calls back when the element comes into view. A new callback or new options start the watch anew, and each start
 * reports an element that is in view already.
 */
export function useIntersectionObserver({ callbackOnIntersect, ref, options }: Options): void {
  useEffect(() => {
    if (!ref.current) return;
    const observer = new IntersectionObserver(([entry]) => {
      if (entry?.isIntersecting) callbackOnIntersect();
    }, options);
    observer.observe(ref.current);
    return () => observer.disconnect();
  }, [callbackOnIntersect, ref, options]);
}
