import { expect, test } from 'vitest';
import { formatCallDuration } from './callDuration.ts';
import { isMissedCall, isMissedGreetingCall } from './callOutcome.ts';
import { normalizeCallLog } from './normalizeCallLog.ts';

test.each([
  { call: 'nobody answered', incoming: true, duration: 0, status: 'ANSWER', missed: true },
  { call: 'went to voicemail', incoming: true, duration: 12, status: 'VMS', missed: true },
  { call: 'answered', incoming: true, duration: 12, status: 'ANSWER', missed: false },
  { call: 'our own, not answered', incoming: false, duration: 0, status: 'UNKNOWN', missed: false },
])('$call: missed is $missed', ({ missed, ...outcome }) => {
  expect(isMissedCall(outcome)).toBe(missed);
});

test('a missed call to a greeting counts as taken when somebody behind the greeting answered', () => {
  const greeting = { greetingNumber: '33170000000' };
  const missed = normalizeCallLog({ incoming: true, greeting });
  expect(isMissedGreetingCall(missed)).toBe(true);
  expect(isMissedGreetingCall({ ...missed, greeting: { ...greeting, answeredUserName: 'Bob' } })).toBe(false);
});

test.each([
  [0, '0sec'],
  [0.5, ''],
  [59.7, '59sec'],
  [60, '1min'],
  [3600, '1h'],
  [3601, '1h  1sec'],
  [3661, '1h 1min 1sec'],
])('%d seconds read "%s"', (callDuration, text) => {
  expect(formatCallDuration({ callDuration }).callDurationAsFormatted).toBe(text);
});
