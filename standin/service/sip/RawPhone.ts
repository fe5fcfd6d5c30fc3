/*
 * Speaks SIP with the service over a real web socket, in messages written out as text. What
 * arrives is queued in one inbox, from which `receive` takes messages in order, so two calls of it
 * at once would take messages from each other. `ask` and `reply` fill in the usual headers and
 * leave the sending to `send`. `openRawPhone` gets a login from the service's state and returns
 * the phone only once it is registered.
 */
import { createHash, randomUUID } from 'node:crypto';
import { once } from 'node:events';
import { WebSocket } from 'ws';
import type { LocalService } from '../service.ts';

const md5 = (text: string) => createHash('md5').update(text).digest('hex');
/**
 * Gives the first header of that name, in any case, without the line end, or an empty string if
 * there is none. The name becomes part of a pattern, so it must hold no special characters.
 */
export const readHeader = (message: string, name: string) =>
  new RegExp(`^${name}: (.*)$`, 'im').exec(message)?.[1] ?? '';

/** A phone for tests, which write each of its lines. */
export class RawPhone {
  readonly #socket: WebSocket;
  readonly #inbox: string[] = [];
  readonly #contact: string;

  constructor({ origin }: LocalService, name = 'phone') {
    this.#contact = `<sip:${name}@phone.invalid;transport=ws>`;
    this.#socket = new WebSocket(origin.replace('http', 'ws'), 'sip');
    this.#socket.on('message', (data) => this.#inbox.push(String(data)));
  }

  send(firstLine: string, headers: Record<string, string>, body = '') {
    const lines = Object.entries(headers).map(([name, value]) => `${name}: ${value}`);
    // The length counts characters, which equals the bytes only for ASCII, so bodies should keep
    // to that. The empty entry makes the blank line that ends the headers.
    this.#socket.send([firstLine, ...lines, `Content-Length: ${body.length}`, '', body].join('\r\n'));
  }

  /** The next message that begins so; those before it are dropped. */
  async receive(start: string): Promise<string> {
    for (;;) {
      const message = this.#inbox.shift();
      if (message?.startsWith(start)) return message;
      // Waits only when the inbox is empty, and without a time limit. The constructor's listener
      // was added first, so the message is already queued when this resumes.
      if (!message) await once(this.#socket, 'message');
    }
  }

  /** Answers as the phone that was asked. */
  reply(request: string, status: string, headers: Record<string, string> = {}, body = '') {
    // A tag that is already there must stay, as it names the dialog; a first answer adds one,
    // which the service then learns.
    const to = readHeader(request, 'To');
    this.send(
      `SIP/2.0 ${status}`,
      {
        ...Object.fromEntries(['Via', 'From', 'Call-ID', 'CSeq'].map((name) => [name, readHeader(request, name)])),
        To: to.includes('tag=') ? to : `${to};tag=callee`,
        Contact: this.#contact,
        ...headers,
      },
      body,
    );
  }

  /**
   * Given headers replace the defaults only when spelled alike: `cseq` would be sent next to
   * `CSeq`.
   */
  ask(method: string, uri: string, headers: Record<string, string> = {}, body = '') {
    this.send(
      `${method} ${uri} SIP/2.0`,
      {
        Via: `SIP/2.0/WS phone.invalid;branch=z9hG4bK${randomUUID()}`,
        From: '<sip:33639980001@sip.example>;tag=caller',
        To: `<${uri}>`,
        'Call-ID': 'call-1',
        CSeq: `1 ${method}`,
        Contact: this.#contact,
        ...headers,
      },
      body,
    );
  }

  /** Registers as this user, and gives the final answer. */
  async register(user: string, { username = '', secret = '' }): Promise<string> {
    // The event "open" fires once, so waiting for it on an open socket would never end.
    if (this.#socket.readyState !== WebSocket.OPEN) await once(this.#socket, 'open');
    const address = `sip:${user}@sip.example`;
    const names = { From: `<${address}>;tag=a`, To: `<${address}>`, 'Call-ID': `register-${user}` };
    // Sent without credentials, to be refused with the realm and nonce that the proof needs.
    this.ask('REGISTER', 'sip:sip.example', names);
    const challenge = await this.receive('SIP/2.0 401');
    const nonce = /nonce="([^"]*)"/.exec(challenge)?.[1];
    const key = md5(`${username}:${/realm="([^"]*)"/.exec(challenge)?.[1]}:${secret}`);
    // The count, `c`, `auth` and the address hashed here must equal those in the Authorization
    // header, or the service computes another digest.
    const response = md5(`${key}:${nonce}:00000001:c:auth:${md5('REGISTER:sip:sip.example')}`);
    const proof = `Digest username="${username}", nonce="${nonce}", uri="sip:sip.example", response="${response}"`;
    this.ask('REGISTER', 'sip:sip.example', {
      ...names,
      CSeq: '2 REGISTER',
      Authorization: `${proof}, qop=auth, nc=00000001, cnonce="c"`,
    });
    return this.receive('SIP/2.0');
  }

  /** Accepts every call, and every change of a call. */
  async acceptAll() {
    // Never returns by itself, so it should not be awaited before other steps. It also drops what
    // is not an INVITE, such as an ACK or a BYE.
    for (;;) this.reply(await this.receive('INVITE'), '200 OK');
  }

  close() {
    // Cuts the socket without a closing handshake or a BYE, like a phone that loses its network.
    this.#socket.terminate();
  }
}

/** Opens a phone that is registered as this user. */
export async function openRawPhone(service: LocalService, user: string, name?: string): Promise<RawPhone> {
  const { sipUsername: username, sipSecret: secret } = service.state.sip.logins.create(user);
  const phone = new RawPhone(service, name);
  const answer = await phone.register(user, { username, secret });
  if (!answer.startsWith('SIP/2.0 200')) throw new Error(`The phone cannot register: ${answer}`);
  return phone;
}
