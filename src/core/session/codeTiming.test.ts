/*
 * Checks the countdowns of a sent code against a clock that moves only when a test moves it, and
 * the check of the service's answer.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { formatCountdown, isMfaSendCodeReply, secondsUntil, withMfaCodeTiming } from './codeTiming.ts';

beforeEach(() => void vi.useFakeTimers({ now: 1_000_000 }));
afterEach(() => void vi.useRealTimers());

test('a code that was sent runs for ten minutes, and can be sent again after the pause', () => {
  const { canResendAt, expiresAt } = withMfaCodeTiming({ resendInSeconds: 30 });
  expect(formatCountdown(secondsUntil(canResendAt))).toBe('00:30');
  expect(formatCountdown(secondsUntil(expiresAt))).toBe('10:00');

  // Of the 30 seconds 1.5 are left, which rounds up to 2; a minute later the difference is
  // negative and stays at 0.
  vi.advanceTimersByTime(28_500);
  expect(secondsUntil(canResendAt)).toBe(2);
  vi.advanceTimersByTime(60_000);
  expect(secondsUntil(canResendAt)).toBe(0);
});

test.each([
  [{}, true],
  [{ destination: '', resendInSeconds: 30 }, true],
  [{ resendInSeconds: '30' }, false],
  ['sent', false],
])('the answer %j to a request for a code is understood: %s', (reply, isUnderstood) => {
  expect(isMfaSendCodeReply(reply)).toBe(isUnderstood);
});
