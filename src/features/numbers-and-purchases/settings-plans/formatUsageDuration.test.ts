/*
 * Pins the lower limit of one minute and the omission of zero parts.
 */
import { expect, test } from 'vitest';
import { formatUsageDuration } from './formatUsageDuration.ts';

test.each([
  [59, '-'],
  [60, '1min'],
  [3600, '1h'],
  [3661, '1h1min'],
])('%i seconds of usage read %s', (seconds, text) => {
  expect(formatUsageDuration(seconds)).toBe(text);
});
