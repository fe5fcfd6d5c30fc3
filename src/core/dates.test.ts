import { afterEach, expect, test, vi } from 'vitest';
import { formatAudioDuration, formatShortDate, utcNowText } from './dates.ts';

afterEach(() => vi.useRealTimers());

test('our own time stamps are in UTC, and dates read day first', () => {
  vi.setSystemTime(new Date('2025-02-03T09:30:05Z'));
  expect(utcNowText()).toBe('2025-02-03T09:30:05+0000');
  expect(formatShortDate('2025-02-03T12:00:00')).toBe('03/02/2025');
});

test.each([
  [0, '00:00'],
  [93.9, '01:33'],
  [3693, '1:01:33'],
  [Number.NaN, '00:00'],
])('%d seconds of audio read %s', (seconds, text) => {
  expect(formatAudioDuration(seconds)).toBe(text);
});
