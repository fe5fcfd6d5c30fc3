import { randomBytes } from 'node:crypto';
import type { SoundPort } from './sound.ts';

/**
 * Rewrites the peer's SDP for a phone: the media goes to our port, and the stream always has the same name. The phone's
 * browser therefore keeps playing when another peer takes over.
 */
export function leadThrough(sdp: string, { name, password, address: { address, port } }: SoundPort): string {
  const lines = sdp
    .replace(/\bmsid:\S+ \S+/g, 'msid:call sound')
    .split('\r\n')
    .filter((line) => line && !/^a=(candidate|end-of-candidates|ice-)/.test(line));
  const way = [
    `a=ice-ufrag:${name}`,
    `a=ice-pwd:${password}`,
    `a=candidate:1 1 udp 2130706431 ${address} ${port} typ host`,
    'a=end-of-candidates',
  ];
  const firstMedia = lines.findIndex((line) => line.startsWith('m='));
  return [...lines.slice(0, firstMedia), 'a=ice-lite', ...lines.slice(firstMedia), ...way, ''].join('\r\n');
}

/** Offers the same session with a key that nobody has. */
export function changeKey(sdp: string): string {
  const key = randomBytes(32).toString('hex').toUpperCase().match(/../g)?.join(':');
  return sdp.replace(/^a=fingerprint:.*/gm, `a=fingerprint:sha-256 ${key}`).replace(/^a=setup:.*/gm, 'a=setup:actpass');
}
