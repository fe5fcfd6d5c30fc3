/*
 * Checks that getMobileToken stores its first id and returns it again, while generateRandomId
 * differs each time.
 */
import { expect, test } from 'vitest';
import { generateRandomId, getMobileToken } from './ids.ts';

test('an installation keeps the id that it gave itself', () => {
  const token = getMobileToken();
  expect(token).toMatch(/^[0-9a-f]{8}(-[0-9a-f]{4}){3}-[0-9a-f]{12}$/);
  expect(getMobileToken()).toBe(token);
  expect(generateRandomId()).not.toBe(token);
});
