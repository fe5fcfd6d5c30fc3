import { expect, test } from 'vitest';
import { SECRET_EXAMPLES } from '#testing/secretExamples.ts';
import { withoutSecrets } from './secrets.ts';

test.each(SECRET_EXAMPLES)('of $sent the host reports $kept', ({ sent, kept }) => {
  expect(withoutSecrets(sent)).toEqual(kept);
});
