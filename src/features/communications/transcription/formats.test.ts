/*
 * Pins down the small pure functions that turn seconds, scores, rating names and times into what
 * the user sees, mostly through tables of inputs that sit on the boundaries.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { formatBalanceDuration, getAllowanceState } from './block/allowance.ts';
import { getScoreColor, readRating } from './evaluation/scores.ts';
import { formatEditedDate, formatStartTime } from './panel/times.ts';

// The date test sets the system time, so the real clock has to return before another test runs.
afterEach(() => void vi.useRealTimers());

test.each([
  [0, '0'],
  [45, '45sec'],
  [60, '1min'],
  [90, '1m30s'],
  [3600, '1hr'],
  [3661, '1h1m'],
  [7200, '2hrs'],
])('an allowance of %i seconds reads %s', (seconds, text) => {
  expect(formatBalanceDuration(seconds)).toBe(text);
});

// The limits are inclusive: 800 of 1000 already counts as running out, and an allowance of zero
// counts as used up although nothing was spent.
test.each([
  [799, 1000, 'ample'],
  [800, 1000, 'running-out'],
  [1000, 1000, 'ran-out'],
  [0, 0, 'ran-out'],
])('%i of %i seconds count as %s', (spent, full, state) => {
  expect(getAllowanceState(spent, full)).toBe(state);
});

test.each([
  [2.49, '#F39C0F'],
  [2.5, '#4B70F9'],
  [3.5, '#2DCC70'],
  [4.5, '#935CDE'],
  [undefined, '#F5F5F5'],
])('the score %s has the colour %s', (score, color) => {
  expect(getScoreColor(score)).toBe(color);
});

// The name constructor is inherited by ordinary objects, so this case fails if the lookup accepts
// inherited keys.
test('a rating counts only under its upper-case name', () => {
  expect(['GOOD', 'good', 'constructor'].map(readRating)).toEqual(['good', 'not_applicable', 'not_applicable']);
});

test.each([
  ['2025-03-07T00:05', 'Today at 00:05'],
  ['2025-03-06T23:59', 'Yesterday at 23:59'],
  ['2025-03-02T14:07', 'Mar 2nd at 14:07'],
  ['2024-12-31T09:00', 'Dec 31st, 2024 at 09:00'],
  ['soon', ''],
])('an edit of %s reads "%s"', (edited, text) => {
  // The fixed day keeps "Today", "Yesterday" and the omitted current year true whenever the tests
  // run.
  vi.setSystemTime('2025-03-07T10:00');
  expect(formatEditedDate(edited)).toBe(text);
});

test('a start time loses only an hour of zero', () => {
  expect(['00:01:05', '01:02:03', '00:07'].map(formatStartTime)).toEqual(['01:05', '01:02:03', '00:07']);
});
