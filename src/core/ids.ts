import { LOCAL_STORAGE_KEYS } from './constants/storageKeys.ts';

/** 32 random hexadecimal digits in the groups of a UUID. */
export function generateRandomId(): string {
  const digits = Array.from(crypto.getRandomValues(new Uint8Array(16)), (byte) => byte.toString(16).padStart(2, '0'));
  return digits.join('').replace(/^(.{8})(.{4})(.{4})(.{4})/, '$1-$2-$3-$4-');
}

/** The id by which the service knows this installation; made at the first call, and kept through every log-out. */
export function getMobileToken(): string {
  const key = LOCAL_STORAGE_KEYS.MULTI_DEVICE_TOKEN_AKA_MOBILE_TOKEN;
  const stored = localStorage.getItem(key);
  if (stored) return stored;
  const token = generateRandomId();
  localStorage.setItem(key, token);
  return token;
}
