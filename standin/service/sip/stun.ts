import { createHmac } from 'node:crypto';
import { crc32 } from 'node:zlib';

const HEADER_LENGTH = 20;
const BINDING_REQUEST = 0x0001;
const BINDING_RESPONSE = 0x0101;
const MAGIC_COOKIE = 0x2112a442;

const USERNAME = 0x0006;
const MESSAGE_INTEGRITY = 0x0008;
const XOR_MAPPED_ADDRESS = 0x0020;
const FINGERPRINT = 0x8028;

export interface BindingRequest {
  message: Buffer;
  /** Our and the browser's ICE user names, in a connectivity check. */
  username?: string;
}

/** Reads a STUN binding request. Anything else, such as sound, gives `undefined`. */
export function readBindingRequest(message: Buffer): BindingRequest | undefined {
  const isRequest =
    message.length >= HEADER_LENGTH &&
    message.readUInt16BE(0) === BINDING_REQUEST &&
    message.readUInt32BE(4) === MAGIC_COOKIE;
  if (!isRequest) return undefined;

  let offset = HEADER_LENGTH;
  while (offset + 4 <= message.length) {
    const start = offset + 4;
    const length = message.readUInt16BE(offset + 2);
    if (message.readUInt16BE(offset) === USERNAME) {
      return { message, username: message.toString('utf8', start, start + length) };
    }
    offset = start + Math.ceil(length / 4) * 4;
  }
  return { message };
}

/** Tells a browser from where its request came. With a password, the answer is signed. */
export function answerBinding(
  { message }: BindingRequest,
  { address, port }: { address: string; port: number },
  password?: string,
): Buffer {
  const header = Buffer.from(message.subarray(0, HEADER_LENGTH));
  header.writeUInt16BE(BINDING_RESPONSE, 0);

  const mapped = Buffer.alloc(8);
  mapped.writeUInt16BE(1, 0); // IPv4
  mapped.writeUInt16BE(port ^ (MAGIC_COOKIE >>> 16), 2);
  mapped.writeUInt32BE((Buffer.from(address.split('.').map(Number)).readUInt32BE() ^ MAGIC_COOKIE) >>> 0, 4);
  const answer = addAttribute(header, XOR_MAPPED_ADDRESS, 8, () => mapped);
  if (!password) return answer;

  const signed = addAttribute(answer, MESSAGE_INTEGRITY, 20, (covered) =>
    createHmac('sha1', password).update(covered).digest(),
  );
  return addAttribute(signed, FINGERPRINT, 4, (covered) => {
    const fingerprint = Buffer.alloc(4);
    fingerprint.writeUInt32BE((crc32(covered) ^ 0x5354554e) >>> 0);
    return fingerprint;
  });
}

/** Signatures cover the message so far, with a length that already counts them. */
function addAttribute(message: Buffer, type: number, length: number, createValue: (covered: Buffer) => Buffer) {
  const covered = Buffer.from(message);
  covered.writeUInt16BE(message.length - HEADER_LENGTH + 4 + length, 2);
  const head = Buffer.alloc(4);
  head.writeUInt16BE(type, 0);
  head.writeUInt16BE(length, 2);
  return Buffer.concat([covered, head, createValue(covered)]);
}
