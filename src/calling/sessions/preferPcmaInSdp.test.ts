/*
 * Checks where PCMA ends up in an offer's `m=audio` line. Each case builds a small SDP text, runs
 * it through `preferPcmaInSdp` and looks for the expected payload numbers.
 */
import { expect, test } from 'vitest';
import { preferPcmaInSdp } from './preferPcmaInSdp.ts';

const describeCall = (formats: string, ...codecs: string[]) =>
  [
    'v=0',
    'o=- 1 2 IN IP4 127.0.0.1',
    's=-',
    't=0 0',
    `m=audio 9 UDP/TLS/RTP/SAVPF ${formats}`,
    ...codecs.map((codec) => `a=rtpmap:${codec}`),
    '',
  ].join('\r\n');

test.each([
  {
    call: 'with PCMA among others',
    sdp: describeCall('111 0 8 126', '111 opus/48000/2', '0 PCMU/8000', '8 PCMA/8000', '126 telephone-event/8000'),
    formats: '8 111 0 126',
  },
  { call: 'without PCMA', sdp: describeCall('111 0', '111 opus/48000/2'), formats: '111 0' },
])('an offer $call names the codecs $formats', ({ sdp, formats }) => {
  // The closing `\r\n` makes the match cover the whole list, so an extra number at the end fails.
  expect(preferPcmaInSdp({ sdpCurrent: sdp }).sdpNew).toContain(`m=audio 9 UDP/TLS/RTP/SAVPF ${formats}\r\n`);
});
