/*
 * Keeps a login that waits for its second factor in sessionStorage, so that it survives a reload
 * but stays within its tab. The session and the time for the next code are saved by separate
 * calls, and reading the login back needs both to have been made.
 */
import { SESSION_STORAGE_KEYS } from '../constants/storageKeys.ts';
import { readStoredJson } from '../storage.ts';
import { isArray, isObject } from '../values.ts';
import { timestampAfterSeconds } from './codeTiming.ts';
import type { LoginDeviceInfo, MfaMethod } from './types.ts';

const { MFA_SESSION_TOKEN, MFA_AVAILABLE_METHODS, MFA_DEVICE_INFO, MFA_RESEND_CODE_TIMESTAMP } = SESSION_STORAGE_KEYS;

/** A login that waits for its second factor. It outlives a reload of the page. */
export type MfaLoginSession = {
  sessionToken: string;
  availableMethods: MfaMethod[];
  deviceInfo: LoginDeviceInfo;
  /** From when on another code can be asked for, in milliseconds since the epoch. */
  resendCodeTimestamp: string;
};

/**
 * The wait in seconds is turned into a point in time before it is stored, so a reload does not
 * start the wait again.
 */
export const saveMfaResendCodeTimestamp = (seconds?: number): void =>
  sessionStorage.setItem(MFA_RESEND_CODE_TIMESTAMP, String(timestampAfterSeconds(seconds)));

export function saveMfaLoginSession({
  sessionToken,
  availableMethods,
  deviceInfo,
}: Omit<MfaLoginSession, 'resendCodeTimestamp'>): void {
  // The token is stored as plain text, the other two as JSON, and each must be read back in the
  // same way.
  sessionStorage.setItem(MFA_SESSION_TOKEN, sessionToken);
  sessionStorage.setItem(MFA_AVAILABLE_METHODS, JSON.stringify(availableMethods));
  sessionStorage.setItem(MFA_DEVICE_INFO, JSON.stringify(deviceInfo));
}

/**
 * An empty text counts as no token, just like a missing entry.
 */
export const getMfaSessionToken = () => sessionStorage.getItem(MFA_SESSION_TOKEN) || undefined;

export function getMfaLoginSession(): MfaLoginSession | undefined {
  const sessionToken = getMfaSessionToken();
  const availableMethods = readStoredJson(sessionStorage, MFA_AVAILABLE_METHODS);
  const deviceInfo = readStoredJson(sessionStorage, MFA_DEVICE_INFO);
  const resendCodeTimestamp = sessionStorage.getItem(MFA_RESEND_CODE_TIMESTAMP);
  // All or nothing: if one part is missing or has the wrong basic shape, there is no login to
  // resume. The entries inside the list and the object are not checked.
  if (!sessionToken || !isArray(availableMethods) || !isObject(deviceInfo) || !resendCodeTimestamp) return undefined;
  return {
    sessionToken,
    availableMethods: availableMethods as MfaMethod[],
    deviceInfo: deviceInfo as LoginDeviceInfo,
    resendCodeTimestamp,
  };
}

/**
 * The time for the next code stays in storage. Alone it does not make a login, since
 * getMfaLoginSession also needs the token.
 */
export function clearMfaLoginSession(): void {
  for (const key of [MFA_SESSION_TOKEN, MFA_AVAILABLE_METHODS, MFA_DEVICE_INFO]) sessionStorage.removeItem(key);
}
