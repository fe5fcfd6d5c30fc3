import type { ErrorEvent } from '@sentry/react';
import { expect, test } from 'vitest';
import { addResponseTags } from './addResponseTags.ts';
import { redactSecrets } from './redactSecrets.ts';

const failedRequest = (mechanism: string, headers?: Record<string, string>): ErrorEvent => ({
  type: undefined,
  tags: { app: 'desktop' },
  exception: { values: [{ mechanism: { type: mechanism } }] },
  contexts: { response: { status_code: 502, headers } },
});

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

test.each([
  { sent: { url: '/login?ca-token=abc&a=1' }, kept: { url: '/login?ca-token=removed&a=1' } },
  { sent: { query_string: 'token=abc' }, kept: { query_string: 'token=removed' } },
  {
    sent: { url: '/v2/subscribe/key/channel/0?tt=1&auth=abc' },
    kept: { url: '/v2/subscribe/key/channel/0?tt=1&auth=removed' },
  },
  { sent: ['see /checkout/success?cko-session-id=sid_1#x'], kept: ['see /checkout/success?cko-session-id=removed#x'] },
  { sent: { headers: { AUTHORIZATION: 'Basic abc', Accept: '*/*' } }, kept: { headers: { Accept: '*/*' } } },
  { sent: { cookies: { a: 'b' }, message: 'token expired' }, kept: { message: 'token expired' } },
])('of $sent is sent $kept', ({ sent, kept }) => {
  expect(redactSecrets(sent)).toEqual(kept);
});
