/*
 * Turns the service's answer about a sent code into absolute moments, and those back into seconds
 * and text for a countdown. Since the moments are fixed, the time left can be worked out from the
 * clock again at any point.
 */
import { padTwoDigits } from '../text.ts';
import { isObject } from '../values.ts';
import { MfaMethodType } from './types.ts';

export const OTP_CONSTANTS = { OTP_CODE_LENGTH: 6, OTP_CODE_LIFETIME_SECONDS: 600 } as const;

/** What the service answers when it has sent a code. */
export type MfaSendCodeReply = { destination?: string; resendInSeconds?: number };

export const timestampAfterSeconds = (seconds = 0): number => Date.now() + seconds * 1000;
/**
 * Rounds up, so that 1.5 seconds left show as 2 and 0 appears only once the moment has come.
 */
export const secondsUntil = (timestamp: number): number => Math.max(0, Math.ceil((timestamp - Date.now()) / 1000));
export const decrementCountdown = (seconds: number): number => Math.max(0, seconds - 1);

/** `mm:ss`, also for an hour and more. */
export function formatCountdown(seconds: number): string {
  return `${padTwoDigits(Math.floor(seconds / 60) % 60)}:${padTwoDigits(seconds % 60)}`;
}

export const isMfaMethodType = (value: unknown): value is MfaMethodType =>
  Object.values<unknown>(MfaMethodType).includes(value);

/**
 * A missing field passes, but `null` does not, because its `typeof` is `'object'`.
 */
export const isMfaSendCodeReply = (value: unknown): value is MfaSendCodeReply =>
  isObject(value) &&
  ['string', 'undefined'].includes(typeof value.destination) &&
  ['number', 'undefined'].includes(typeof value.resendInSeconds);

/** Adds the moments that a screen counts down to. */
export const withMfaCodeTiming = (reply: MfaSendCodeReply) => ({
  ...reply,
  canResendAt: timestampAfterSeconds(reply.resendInSeconds),
  expiresAt: timestampAfterSeconds(OTP_CONSTANTS.OTP_CODE_LIFETIME_SECONDS),
});
export type MfaSentCode = ReturnType<typeof withMfaCodeTiming>;
