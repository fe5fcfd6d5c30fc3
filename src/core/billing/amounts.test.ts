import { expect, test } from 'vitest';
import { truncateDecimals } from './amounts.ts';

test.each([
  { amount: 12.349, decimals: 2, result: 12.34 },
  { amount: 9.999, decimals: 2, result: 9.99 },
  { amount: 19.99, decimals: 2, result: 19.99 },
  { amount: 83.88 / 12, decimals: 2, result: 6.99 },
  { amount: 23.999999999999993, decimals: 2, result: 24 },
  { amount: -4.969, decimals: 2, result: -4.96 },
  { amount: 0.6 / 0.05, decimals: 0, result: 12 },
  { amount: 500 / 12, decimals: 0, result: 41 },
])('$amount cut after $decimals decimals is $result', ({ amount, decimals, result }) => {
  expect(truncateDecimals(amount, decimals)).toBe(result);
});
