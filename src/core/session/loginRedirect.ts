/*
 * Keeps the wanted address in `sessionStorage` while the user signs in, so it outlasts a reload
 * and belongs to this tab.
 */
import { SESSION_STORAGE_KEYS } from '../constants/storageKeys.ts';
import { readStoredJson } from '../storage.ts';
import { isObject } from '../values.ts';

/** The address that the user asked for before being sent to the login. */
export type LoginRedirectNavigation = { pathname?: string; search?: string; hash?: string };

const KEY = SESSION_STORAGE_KEYS.LOGIN_REDIRECT_NAVIGATION;

export const saveLoginRedirectNavigation = (pathname: string, search: string, hash: string): void =>
  sessionStorage.setItem(KEY, JSON.stringify({ pathname, search, hash }));

export function getLoginRedirectNavigation(): LoginRedirectNavigation | undefined {
  const stored = readStoredJson(sessionStorage, KEY);
  // Stored JSON that is not an object counts as no saved address. The fields are optional, so a
  // reader must expect any of them to be missing.
  return isObject(stored) ? stored : undefined;
}

export const clearLoginRedirectNavigation = (): void => sessionStorage.removeItem(KEY);
