import { afterEach, expect, test, vi } from 'vitest';
import { isCardExpired } from './cardTexts.ts';

afterEach(() => {
  vi.useRealTimers();
});

test.each([
  { now: '2027-03-31T23:59:59', month: '03', year: '2027', expired: false },
  { now: '2027-04-01T00:00:00', month: '03', year: '2027', expired: true },
  { now: '2026-12-31T23:59:59', month: '12', year: '2026', expired: false },
  { now: '2027-01-01T00:00:00', month: '12', year: '2026', expired: true },
  { now: '2027-01-01T00:00:00', month: '', year: '', expired: false },
])('at $now, a card of $month/$year is expired: $expired', ({ now, expired, ...expiry }) => {
  vi.useFakeTimers({ now: new Date(now) });
  expect(isCardExpired(expiry)).toBe(expired);
});
