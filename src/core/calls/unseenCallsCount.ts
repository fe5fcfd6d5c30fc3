import { SESSION_STORAGE_KEYS } from '../constants/storageKeys.ts';

/** Kept by the window, so that a page that loads anew still knows it. */
export const saveUnseenCallsCount = (count: number) =>
  sessionStorage.setItem(SESSION_STORAGE_KEYS.UNSEEN_CALLS_COUNT, String(count));

export const readUnseenCallsCount = () => Number(sessionStorage.getItem(SESSION_STORAGE_KEYS.UNSEEN_CALLS_COUNT)) || 0;
