import { createHash, randomUUID } from 'node:crypto';
import type { SipCredentials } from '#core/sip/connectionTypes.ts';
import { getHeader, type SipHeader, type SipRequest } from './message.ts';

const REALM = 'zelvo';

const md5 = (text: string) => createHash('md5').update(text).digest('hex');

/** Who may register. A phone proves that it knows its secret without sending it. */
export class Logins {
  readonly #logins = new Map<string, { user: string; secret: string }>();
  readonly #nonce = randomUUID();

  /** Credentials with which to register as this user. Earlier ones stay good. */
  create(user: string): SipCredentials {
    const credentials = { sipUsername: randomUUID(), sipSecret: randomUUID(), instanceId: randomUUID() };
    this.#logins.set(credentials.sipUsername, { user, secret: credentials.sipSecret });
    return credentials;
  }

  get challenge(): SipHeader {
    return ['WWW-Authenticate', `Digest realm="${REALM}", nonce="${this.#nonce}", algorithm=MD5, qop="auth"`];
  }

  /** Returns the SIP user that the sender may register as, or `undefined` if the proof is missing or wrong. */
  findUser(request: SipRequest): string | undefined {
    const proof = readProof(getHeader(request, 'Authorization'));
    const login = this.#logins.get(proof.username ?? '');
    if (!login || proof.nonce !== this.#nonce) return undefined;

    const owner = md5(`${proof.username}:${REALM}:${login.secret}`);
    const subject = md5(`${request.method}:${proof.uri}`);
    const once = proof.qop ? [this.#nonce, proof.nc, proof.cnonce, proof.qop] : [this.#nonce];
    return proof.response === md5([owner, ...once, subject].join(':')) ? login.user : undefined;
  }
}

const readProof = (header: string): Partial<Record<string, string>> =>
  Object.fromEntries(
    [...header.matchAll(/(\w+)\s*=\s*(?:"([^"]*)"|([^\s,"]+))/g)].map(([, name, quoted, plain]) => [
      name,
      quoted ?? plain,
    ]),
  );
