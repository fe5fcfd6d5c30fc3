import { useLayoutEffect } from 'react';

let holders = 0;
let savedOverflow = '';

/** Keeps the page from scrolling while any holder is active; the last one to let go restores what the first one found. */
export function useBodyScrollLock(active: boolean) {
  useLayoutEffect(() => {
    if (!active) return;
    const { style } = document.body;
    if (holders === 0) {
      savedOverflow = style.overflow;
      style.overflow = 'hidden';
    }
    holders += 1;
    return () => {
      holders -= 1;
      if (holders === 0) style.overflow = savedOverflow;
    };
  }, [active]);
}
