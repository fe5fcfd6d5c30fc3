/*
 * Checks getProgress against a table, with both figures joined into one string as the bar shows
 * them.
 */
import { expect, test } from 'vitest';
import { getProgress } from './progress.ts';

// For example, 2 of 3 is 66.67 and must give 66, while 150 of 100 stops at 100 % but keeps its
// figures.
test.each([
  { value: [0, 0], percent: 0, figures: '0/0' },
  { value: [2, 3], percent: 66, figures: '2/3' },
  { value: [29, 100], percent: 29, figures: '29/100' },
  { value: [999, 1000], percent: 99, figures: '999/1000' },
  { value: [150, 100], percent: 100, figures: '150/100' },
  { value: [-5, -1], percent: 0, figures: '0/0' },
  { value: [3.456, 4.001], percent: 86, figures: '3.46/4' },
  { value: [2.5, 10], percent: 25, figures: '2.5/10' },
])('$value is $percent %', ({ value: [current = 0, max = 0], percent, figures }) => {
  const progress = getProgress(current, max);
  expect(progress.percent).toBe(percent);
  expect(`${progress.current}/${progress.total}`).toBe(figures);
});
