import { useLayoutEffect } from 'react';

let holders = 0;

/** Whether the page is dimmed by another modal already. */
export const isPageDimmed = () => document.body.dataset.modalOpen !== undefined;

/** Marks the page as dimmed until the last modal has closed. */
export function useModalMark(isDimming: boolean): void {
  useLayoutEffect(() => {
    if (!isDimming) return;
    holders += 1;
    document.body.dataset.modalOpen = 'true';
    return () => {
      holders -= 1;
      if (holders === 0) delete document.body.dataset.modalOpen;
    };
  }, [isDimming]);
}
