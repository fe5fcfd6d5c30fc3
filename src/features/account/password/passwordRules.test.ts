/*
 * Checks the strength rule at its edges. Each refused password breaks exactly one rule, so a
 * failing row points to the rule that changed; keep this when adding rows.
 */
import { expect, test } from 'vitest';
import { isStrongPassword } from './passwordRules.ts';

// The long rows start with four characters that cover the four kinds: 4 + 60 = 64 just fits, 4 +
// 61 = 65 does not.
test.each([
  { password: 'Abcdef1!', isStrong: true, because: 'it has all in eight characters' },
  { password: 'Abcdef1é', isStrong: true, because: 'an accented letter is special' },
  { password: 'Abcde1!', isStrong: false, because: 'it is too short' },
  { password: 'abcdef1!', isStrong: false, because: 'it has no capital' },
  { password: 'ABCDEF1!', isStrong: false, because: 'it has only capitals' },
  { password: 'Abcdefg!', isStrong: false, because: 'it has no digit' },
  { password: 'Abcdef 1', isStrong: false, because: 'a space is not special' },
  { password: `Aa1!${'x'.repeat(60)}`, isStrong: true, because: '64 characters are allowed' },
  { password: `Aa1!${'x'.repeat(61)}`, isStrong: false, because: 'it is too long' },
  { password: 'Abcdef1!\n', isStrong: false, because: 'it has a line break' },
])('$password is strong: $isStrong, as $because', ({ password, isStrong }) => {
  expect(isStrongPassword(password)).toBe(isStrong);
});
