import { expect, test } from 'vitest';
import { getClientConfiguration } from './clientConfiguration.ts';

test.each([
  ['production', 'PROD'],
  ['staging', 'STAGE'],
  ['anything else', 'DEV'],
  ['', 'DEV'],
])('the build environment "%s" takes the settings of %s', (name, env) => {
  expect(getClientConfiguration(name).env).toBe(env);
});
