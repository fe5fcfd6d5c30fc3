import { CONTACT, Dialog } from './Dialog.ts';
import { getHeader, type SipHeader, type SipResponse } from './message.ts';
import type { Binding } from './Registrar.ts';
import type { ReceivedRequest, SipConnection } from './SipConnection.ts';
import { changeKey, leadThrough } from './sdp.ts';
import type { SoundPort } from './sound.ts';

interface Content {
  headers: readonly SipHeader[];
  body: string;
}

/** Gives the headers and the body to forward to the other phone. Of a repeated header, the first one counts. */
function passOn({ headers, body }: Content): Content {
  const passed = new Map<string, SipHeader>();
  for (const header of headers) {
    const name = header[0].toLowerCase();
    if (/^(x-.*|content-type|reason)$/.test(name) && !passed.has(name)) passed.set(name, header);
  }
  return { headers: [...passed.values()], body };
}

const describe = (sdp: string): Content => ({ headers: sdp ? [['Content-Type', 'application/sdp']] : [], body: sdp });

/** One phone in a call. It speaks with its peer, and a transfer gives it another one. */
export class Leg {
  peer?: Leg;
  answeredAt?: Date;
  onAnswered?: () => void;
  readonly #dialog: Dialog;
  readonly #sound: SoundPort;
  readonly #end = new AbortController();
  /** The INVITE with which the phone began the call, until it is answered. */
  #invite?: ReceivedRequest;
  /** The last session description that the phone was sent. */
  #session = '';

  private constructor(dialog: Dialog, sound: SoundPort) {
    this.#dialog = dialog;
    this.#sound = sound;
    this.ended.addEventListener('abort', () => sound.close());
  }

  /** The phone that calls. */
  static accept(invite: ReceivedRequest, sound: SoundPort): Leg {
    const leg = new Leg(Dialog.accept(invite), sound);
    leg.#invite = invite;
    invite.reply(100);
    return leg;
  }

  /** The phone that is called. */
  static ring(phone: Binding, callerNumber: string, sound: SoundPort): Leg {
    return new Leg(Dialog.open(phone, callerNumber), sound);
  }

  get callId(): string {
    return this.#dialog.callId;
  }

  get connection(): SipConnection {
    return this.#dialog.connection;
  }

  /** Fires when the phone has left the call. */
  get ended(): AbortSignal {
    return this.#end.signal;
  }

  /** Makes the two phones peers, and connects their sound. */
  meet(peer: Leg): void {
    this.peer = peer;
    peer.peer = this;
    this.#sound.partner = peer.#sound;
    peer.#sound.partner = this.#sound;
  }

  /** The phone hears nobody any more, and nobody hears it. */
  silence(): void {
    if (this.#sound.partner) this.#sound.partner.partner = undefined;
    this.#sound.partner = undefined;
  }

  /** Calls the phone, or changes its session. Without an offer the phone makes one. */
  invite(content: Content, onResponse: (response: SipResponse) => void): void {
    this.#dialog.send('INVITE', this.#tell(content), (response) => {
      if (!this.answeredAt && response.status >= 200) {
        if (response.status >= 300) this.#end.abort();
        else if (this.ended.aborted) return this.#sayGoodbye();
        else {
          this.answeredAt = new Date();
          this.onAnswered?.();
        }
      }
      onResponse(response);
    });
  }

  /** The phone's description in answer to ours, or an offer of its own. Fails when the phone refuses. */
  describe(offer = ''): Promise<string> {
    return new Promise((resolve, reject) => {
      this.invite(describe(offer), ({ status, body }) => {
        if (status >= 300) reject(new Error(`The phone refuses a session with ${status}`));
        else if (status >= 200) resolve(body);
      });
    });
  }

  acknowledge(sdp = ''): void {
    this.#dialog.acknowledge(this.#tell(describe(sdp)));
  }

  /** Hands the call of this phone on to the one that it is for. Our headers count before those of the phone. */
  call(called: Leg, headers: readonly SipHeader[]): void {
    const invite = this.#invite;
    if (!invite) return;
    this.meet(called);
    called.invite(passOn({ headers: [...headers, ...invite.headers], body: invite.body }), (response) => {
      if (response.status > 100) this.#answer(response);
    });
  }

  /** Tells the phone that calls that it rings at the other end. */
  reportRinging(): void {
    this.#answer({ status: 180, reason: '', headers: [], body: '' });
  }

  refuse(status: number): void {
    this.#answer({ status, reason: '', headers: [], body: '' });
  }

  /** Makes the phone drop the encryption key of its last peer, which it would otherwise go on using. */
  async dropKey(): Promise<void> {
    await this.describe(changeKey(this.#session));
    this.acknowledge();
  }

  receive(request: ReceivedRequest): void {
    switch (request.method) {
      case 'ACK':
        this.peer?.acknowledge(request.body);
        break;
      case 'CANCEL':
        request.reply(200);
        if (!this.#invite) break;
        this.refuse(487);
        this.#leavePeer(request.headers);
        break;
      case 'BYE':
        request.reply(200);
        this.#end.abort();
        this.#leavePeer(request.headers);
        break;
      default:
        this.#pass(request);
    }
  }

  /** Ends the call for this phone. */
  hangUp(reason: readonly SipHeader[] = []): void {
    if (this.ended.aborted) return;
    this.#end.abort();
    if (this.answeredAt) this.#dialog.send('BYE', { headers: reason });
    else if (this.#invite) this.#invite.reply(480);
    else this.#dialog.cancel(reason);
  }

  /** Handles a phone that is gone without a BYE. */
  lose(): void {
    if (this.ended.aborted) return;
    this.#end.abort();
    this.#leavePeer([]);
  }

  /** Tells the phone that called how its call goes. */
  #answer(response: SipResponse): void {
    const invite = this.#invite;
    if (!invite) return;
    if (response.status >= 200) this.#invite = undefined;
    if (response.status >= 300) this.#end.abort();
    else if (response.status >= 200) this.answeredAt = new Date();
    this.#reply(invite, response);
  }

  #leavePeer(headers: readonly SipHeader[]): void {
    this.peer?.hangUp(headers.filter(([name]) => name.toLowerCase() === 'reason'));
  }

  /** The phone has answered just when the call was given up. */
  #sayGoodbye(): void {
    this.#dialog.acknowledge(describe(''));
    this.#dialog.send('BYE', {});
  }

  #pass(request: ReceivedRequest): void {
    const onResponse = (response: SipResponse) => this.#reply(request, response);
    if (request.method !== 'INVITE') {
      if (this.peer) this.peer.#dialog.send(request.method, passOn(request), onResponse);
      else request.reply(200);
    } else if (this.peer) this.peer.invite(passOn(request), onResponse);
    else request.reply(491);
  }

  #reply(request: ReceivedRequest, response: SipResponse): void {
    const { headers, body } = this.#tell(passOn(response));
    request.reply(response.status, { reason: response.reason || undefined, headers: [CONTACT, ...headers], body });
  }

  #tell(content: Content): Content {
    if (!isSession(content)) return content;
    this.#session = leadThrough(content.body, this.#sound);
    return { ...content, body: this.#session };
  }
}

const isSession = (content: Content) =>
  content.body !== '' && getHeader(content, 'Content-Type').startsWith('application/sdp');
