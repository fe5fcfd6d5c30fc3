import { LOCAL_STORAGE_KEYS, SESSION_STORAGE_KEYS } from '../../constants/storageKeys.ts';
import { generateRandomId } from '../../ids.ts';

/** Marks this window as the one that rings and notifies. The last window to do so wins. */
export function markTabActive(): void {
  const mark = generateRandomId();
  localStorage.setItem(LOCAL_STORAGE_KEYS.BROWSER_TABS_ACTIVE_ID, mark);
  sessionStorage.setItem(SESSION_STORAGE_KEYS.BROWSER_TABS_CURRENT_ID, mark);
}

const getActiveTabId = () => localStorage.getItem(LOCAL_STORAGE_KEYS.BROWSER_TABS_ACTIVE_ID) ?? '';
const getCurrentTabId = () => sessionStorage.getItem(SESSION_STORAGE_KEYS.BROWSER_TABS_CURRENT_ID) ?? '';

/** Also true while no window has taken the mark. */
export const isCurrentTabActive = () => getActiveTabId() === getCurrentTabId();
