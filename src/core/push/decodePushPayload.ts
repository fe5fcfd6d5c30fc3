import { withoutNulls } from '../readers.ts';
import { isObject } from '../values.ts';
import type { PushMessage } from './types.ts';

/** `atob` gives a character for each byte, but accents take more than one. */
const decodeBase64 = (text: string) =>
  new TextDecoder().decode(Uint8Array.from(atob(text), (character) => character.charCodeAt(0)));

function decode(content: string): PushMessage {
  const envelope: unknown = JSON.parse(decodeBase64(content));
  if (!isObject(envelope) || typeof envelope.type !== 'string') {
    throw new Error('Dev Error: PubNub Messages should have a type');
  }
  const { type, payload, uniqueId } = envelope;
  return {
    type,
    payload: withoutNulls(typeof payload === 'string' ? JSON.parse(payload) : payload),
    uniqueId: typeof uniqueId === 'string' ? uniqueId : undefined,
  };
}

/** Unpacks a push as the channel and the history bring it. Returns `undefined` if it cannot be read. */
export function decodePushPayload(content: unknown): PushMessage | undefined {
  if (typeof content !== 'string') return undefined;
  try {
    return decode(content);
  } catch {
    return undefined;
  }
}
