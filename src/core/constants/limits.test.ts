/*
 * Checks that the IPv4 pattern takes exactly four numbers up to 255, leading zeros included, with
 * nothing after them.
 */
import { expect, test } from 'vitest';
import { IP_PATTERNS } from './limits.ts';

test.each([
  ['192.168.1.254', true],
  ['001.02.3.0', true],
  ['256.1.1.1', false],
  ['1.2.3', false],
  ['1.2.3.4.', false],
  ['1.2.3.4.5', false],
  ['1.2.3.4\n', false],
])('%j is an address: %s', (text, isAddress) => {
  expect(IP_PATTERNS.IPV4.test(text)).toBe(isAddress);
});
