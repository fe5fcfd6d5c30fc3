import { useLayoutEffect, useSyncExternalStore } from 'react';

let holders = 0;
const observers = new Set<() => void>();

function countHolder(change: 1 | -1): void {
  holders += change;
  if (holders > 0) document.body.dataset.modalOpen = 'true';
  else delete document.body.dataset.modalOpen;
  for (const notify of observers) notify();
}

function subscribe(observer: () => void) {
  observers.add(observer);
  return () => void observers.delete(observer);
}

/** Whether the page is dimmed by another modal already. */
export const isPageDimmed = () => document.body.dataset.modalOpen !== undefined;

/** Whether any `Modal` is open. */
export const useIsModalOpen = () => useSyncExternalStore(subscribe, isPageDimmed);

/** Marks the page as dimmed until the last modal has closed. */
export function useModalMark(isDimming: boolean): void {
  useLayoutEffect(() => {
    if (!isDimming) return;
    countHolder(1);
    return () => countHolder(-1);
  }, [isDimming]);
}
