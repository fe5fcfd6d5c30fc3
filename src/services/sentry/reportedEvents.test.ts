/*
 * Checks two steps that an error event goes through before it is sent: tagging from the failed
 * response and removal of secrets. Both functions are called directly on tables of cases, without
 * a running Sentry client.
 */
import type { ErrorEvent } from '@sentry/react';
import { expect, test } from 'vitest';
import { SECRET_EXAMPLES } from '#testing/secretExamples.ts';
import { addResponseTags } from './addResponseTags.ts';
import { redactSecrets } from './redactSecrets.ts';

const failedRequest = (mechanism: string, headers?: Record<string, string>): ErrorEvent => ({
  type: undefined,
  tags: { app: 'desktop' },
  exception: { values: [{ mechanism: { type: mechanism } }] },
  contexts: { response: { status_code: 502, headers } },
});

// The upper-case header proves that its name is matched in any case, and the generic mechanism
// that a response alone earns no tags.
test.each([
  {
    event: failedRequest('auto.http.client.xhr', { 'ZELVO-SEQUENCE': '42' }),
    tags: { app: 'desktop', responseStatus: 502, sequenceNumber: '42' },
  },
  { event: failedRequest('auto.http.client.fetch'), tags: { app: 'desktop', responseStatus: 502 } },
  { event: failedRequest('generic', { 'zelvo-sequence': '42' }), tags: { app: 'desktop' } },
])('the report of a failed request is tagged with $tags', ({ event, tags }) => {
  expect(addResponseTags(event).tags).toEqual(tags);
});

test.each(SECRET_EXAMPLES)('of $sent is sent $kept', ({ sent, kept }) => {
  expect(redactSecrets(sent)).toEqual(kept);
});
