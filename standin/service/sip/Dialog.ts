import { randomUUID } from 'node:crypto';
import { getHeader, readAddress, readParameter, type SipHeader, type SipRequest, type SipResponse } from './message.ts';
import type { Binding } from './Registrar.ts';
import type { ReceivedRequest, SipConnection } from './SipConnection.ts';

export const SIP_DOMAIN = 'sip.zelvo.example';

/** The address to which phones send their requests within a call. */
export const CONTACT: SipHeader = ['Contact', `<sip:service@${SIP_DOMAIN};transport=ws>`];

interface Content {
  headers?: readonly SipHeader[];
  body?: string;
}
interface Names {
  callId: string;
  /** Our end and the phone's, each with its tag. */
  local: string;
  remote: string;
  /** Where the phone wants its requests. */
  target: string;
}

/** One SIP dialog between the service and a phone: the ids of its requests, and their sequence number. */
export class Dialog {
  readonly connection: SipConnection;
  readonly #names: Names;
  #count = 0;
  /** Our last INVITE, until it is acknowledged. */
  #invite?: SipRequest;

  private constructor(connection: SipConnection, names: Names) {
    this.connection = connection;
    this.#names = names;
  }

  /** Makes the dialog of a call from a phone. */
  static accept(invite: ReceivedRequest): Dialog {
    return new Dialog(invite.connection, {
      callId: getHeader(invite, 'Call-ID'),
      local: `${getHeader(invite, 'To')};tag=${invite.localTag}`,
      remote: getHeader(invite, 'From'),
      target: readAddress(getHeader(invite, 'Contact')),
    });
  }

  /** Makes the dialog of a call to a phone. */
  static open({ connection, contact }: Binding, callerNumber: string): Dialog {
    const target = readAddress(contact);
    return new Dialog(connection, {
      callId: randomUUID(),
      local: `<sip:${callerNumber}@${SIP_DOMAIN}>;tag=${randomUUID()}`,
      remote: `<${target}>`,
      target,
    });
  }

  get callId(): string {
    return this.#names.callId;
  }

  send(method: string, content: Content, onResponse?: (response: SipResponse) => void): void {
    this.#count += 1;
    const request = this.#create(method, this.#count, content);
    if (method === 'INVITE') this.#invite = request;
    this.connection.send(request, (response) => {
      if (method === 'INVITE') this.#learn(response);
      onResponse?.(response);
    });
  }

  /** Ends an INVITE that the phone has accepted. */
  acknowledge(content: Content = {}): void {
    if (!this.#invite) return;
    const [sequence] = getHeader(this.#invite, 'CSeq').split(' ');
    this.#invite = undefined;
    this.connection.acknowledge(this.#create('ACK', Number(sequence), content));
  }

  /** Takes back an INVITE that the phone has not yet answered. */
  cancel(headers: readonly SipHeader[] = []): void {
    if (!this.#invite) return;
    const kept = this.#invite.headers.filter(([name]) =>
      ['Via', 'Max-Forwards', 'From', 'To', 'Call-ID'].includes(name),
    );
    const sequence: SipHeader = ['CSeq', getHeader(this.#invite, 'CSeq').replace('INVITE', 'CANCEL')];
    this.connection.send({ ...this.#invite, method: 'CANCEL', headers: [...kept, sequence, ...headers], body: '' });
  }

  #create(method: string, sequence: number, { headers = [], body = '' }: Content): SipRequest {
    const { callId, local, remote, target } = this.#names;
    return {
      method,
      uri: target,
      headers: [
        ['Via', `SIP/2.0/WS ${SIP_DOMAIN};branch=z9hG4bK${randomUUID()}`],
        ['Max-Forwards', '70'],
        ['From', local],
        ['To', remote],
        ['Call-ID', callId],
        ['CSeq', `${sequence} ${method}`],
        CONTACT,
        ...headers,
      ],
      body,
    };
  }

  #learn(response: SipResponse): void {
    if (response.status >= 300) this.#invite = undefined;
    const to = getHeader(response, 'To');
    if (readParameter(to, 'tag')) this.#names.remote = to;
    this.#names.target = readAddress(getHeader(response, 'Contact')) || this.#names.target;
  }
}
