import { LOCAL_STORAGE_KEYS, SESSION_STORAGE_KEYS } from '../../constants/storageKeys.ts';
import { generateRandomId } from '../../ids.ts';

/** Of several open windows, the one that took the mark last rings and notifies. */
export function markTabActive(): void {
  const mark = generateRandomId();
  localStorage.setItem(LOCAL_STORAGE_KEYS.BROWSER_TABS_ACTIVE_ID, mark);
  sessionStorage.setItem(SESSION_STORAGE_KEYS.BROWSER_TABS_CURRENT_ID, mark);
}

export const getActiveTabId = () => localStorage.getItem(LOCAL_STORAGE_KEYS.BROWSER_TABS_ACTIVE_ID) ?? '';
export const getCurrentTabId = () => sessionStorage.getItem(SESSION_STORAGE_KEYS.BROWSER_TABS_CURRENT_ID) ?? '';

/** Also true while no window has taken the mark. */
export const isCurrentTabActive = () => getActiveTabId() === getCurrentTabId();
