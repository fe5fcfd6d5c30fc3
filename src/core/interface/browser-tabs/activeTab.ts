import { LOCAL_STORAGE_KEYS, SESSION_STORAGE_KEYS } from '../../constants/storageKeys.ts';
import { generateRandomId } from '../../ids.ts';

/** The mark of this window, for as long as its page lives. */
const TAB_ID = generateRandomId();

/** Marks this window as the one that rings and notifies. The last window to do so wins. */
export function markTabActive(): void {
  localStorage.setItem(LOCAL_STORAGE_KEYS.BROWSER_TABS_ACTIVE_ID, TAB_ID);
  sessionStorage.setItem(SESSION_STORAGE_KEYS.BROWSER_TABS_CURRENT_ID, TAB_ID);
}

const getActiveTabId = () => localStorage.getItem(LOCAL_STORAGE_KEYS.BROWSER_TABS_ACTIVE_ID) ?? '';
const getCurrentTabId = () => sessionStorage.getItem(SESSION_STORAGE_KEYS.BROWSER_TABS_CURRENT_ID) ?? '';

/** Also true while no window has taken the mark. */
export const isCurrentTabActive = () => getActiveTabId() === getCurrentTabId();

let tabLock: Promise<void> | undefined;

/**
 * Takes a lock in the name of this window, and completes when it has it. The browser frees the lock when the window is
 * closed or has crashed, which tells the others.
 */
export function holdTabLock(): Promise<void> {
  tabLock ??= new Promise((resolve) => {
    void navigator.locks.request(TAB_ID, () => {
      resolve();
      return new Promise(() => {});
    });
  });
  return tabLock;
}

/** Tells whether another window has the mark, and has not been closed since. */
export async function isOtherTabActive(): Promise<boolean> {
  const { held = [] } = await navigator.locks.query();
  const activeId = getActiveTabId();
  return activeId !== TAB_ID && held.some(({ name }) => name === activeId);
}

/**
 * Calls back when the active window is gone, unless another one has taken its place by then. The others wait until the
 * callback has completed.
 */
export async function awaitEndOfActiveTab(onEnd: () => Promise<void>, signal: AbortSignal): Promise<void> {
  const activeId = getActiveTabId();
  await navigator.locks.request(activeId, { signal }, async () => {
    if (getActiveTabId() === activeId) await onEnd();
  });
  if (getActiveTabId() !== activeId && !isCurrentTabActive()) await awaitEndOfActiveTab(onEnd, signal);
}
