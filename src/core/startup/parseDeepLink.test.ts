/*
 * Runs a table of links through the parser and compares the whole result, `undefined` included.
 */
import { expect, test } from 'vitest';
import { parseDeepLink } from './parseDeepLink.ts';

// `recall=1` gives nothing because the name must directly follow `?` or `&`. The last link ends in
// a cut-off escape, `%A`, on which `decodeURIComponent` throws.
test.each([
  ['tel:+3361;phone-context=x', { phoneNumber: '+3361', action: 'call' }],
  ['tel://0612', { phoneNumber: '0612', action: 'call' }],
  ['zelvo://open?dial=%2B3361', { phoneNumber: '+3361', action: 'dial' }],
  ['zelvo://open?dial=1&call=2', { phoneNumber: '2', action: 'call' }],
  ['zelvo://open?recall=1', undefined],
  ['zelvo://open?call=', undefined],
  ['tel:', undefined],
  ['tel:%E0%A4%A', undefined],
])('the link %s asks for %j', (link, request) => {
  expect(parseDeepLink(link)).toEqual(request);
});
