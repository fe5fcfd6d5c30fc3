/*
 * Builds request headers, reading local storage anew at each call; without a stored token the
 * result is an empty object, which adds no header.
 */
import { LOCAL_STORAGE_KEYS } from '../constants/storageKeys.ts';
import { packageVersion } from '../constants/version.ts';

export const generateUserAgentHeader = () => ({ 'X-User-Agent': `b2b-web/${packageVersion}` });

export function generateInstanceIdHeader(): { 'X-Instance-Id'?: string } {
  const token = localStorage.getItem(LOCAL_STORAGE_KEYS.MULTI_DEVICE_TOKEN_AKA_MOBILE_TOKEN);
  return token ? { 'X-Instance-Id': token } : {};
}

export function generateAuthHeader(): { Authorization?: string } {
  // A token stored with its JSON quotes is sent without them.
  const token = localStorage.getItem(LOCAL_STORAGE_KEYS.ACCESS_TOKEN)?.replaceAll('"', '');
  return token ? { Authorization: `Basic ${token}` } : {};
}
