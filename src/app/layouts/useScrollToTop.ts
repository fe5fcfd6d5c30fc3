import { useLayoutEffect, useRef } from 'react';
import { useLocation } from 'react-router';

/**
 * Opens each page at its top, although the pages of a layout share the element that scrolls. A link to a section
 * scrolls there afterwards.
 */
export function useScrollToTop() {
  const { pathname } = useLocation();
  const main = useRef<HTMLElement>(null);

  // biome-ignore lint/correctness/useExhaustiveDependencies: the effect must run when the page changes.
  useLayoutEffect(() => {
    main.current?.scrollTo(0, 0);
    // On a phone, the page scrolls together with the menu above it.
    if (main.current && main.current.getBoundingClientRect().top < 0) main.current.scrollIntoView();
  }, [pathname]);

  return main;
}
