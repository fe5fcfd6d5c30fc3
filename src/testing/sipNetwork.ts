import { onTestFinished, vi } from 'vitest';

type Closing = { wasClean: boolean; code: number };
type Behaviour = 'connects' | 'refuses' | 'stays silent' | 'closes at once';

const getHeader = (message: string, name: string) =>
  new RegExp(`^${name}: *(.*)$`, 'im').exec(message)?.[1]?.trim() ?? '';
const getUser = (address: string) => /sips?:([^@;>]+)@/.exec(address)?.[1] ?? '';

/**
 * The SIP servers of one test: the phones that register with them can call each other. It takes the place of the
 * page's web sockets, so the program speaks with it as with real servers.
 */
export function createSipNetwork() {
  const { WebSocket: RealWebSocket } = globalThis;
  const phones = new Map<string, PhoneSocket>();
  const parties = new Map<string, PhoneSocket[]>();
  const network = {
    /** What the servers of these hosts do; the others connect. */
    behaviours: new Map<string, Behaviour>(),
    registrationStatus: '200 OK',
    registrationExpires: 600,
    /** Such as a wish to put a call on hold. */
    refusesChanges: false,
    connections: [] as string[],
    /** All that the phones have sent, in order. */
    messages: [] as string[],
    /** The lines to a host go dead, without a goodbye. */
    cut: (host: string) => endConnections(host, { wasClean: false, code: 1006 }),
    /** A host hangs up, as before a restart. */
    hangUp: (host: string) => endConnections(host, { wasClean: true, code: 1001 }),
  };

  function endConnections(host: string, closing: Closing) {
    for (const socket of new Set(phones.values())) if (socket.host === host) socket.lose(closing);
  }

  class PhoneSocket {
    readonly OPEN = 1;
    readonly CONNECTING = 0;
    readonly host: string;
    readyState = 0;
    onopen = () => {};
    onclose = (_event: { wasClean: boolean; code: number; reason: string }) => {};
    onmessage = (_event: { data: string }) => {};

    constructor(url: string) {
      this.host = new URL(url).hostname;
      network.connections.push(this.host);
      const behaviour = network.behaviours.get(this.host) ?? 'connects';
      if (behaviour === 'stays silent') return;
      queueMicrotask(() => {
        if (behaviour === 'refuses') this.lose({ wasClean: false, code: 1006 });
        else this.open();
        if (behaviour === 'closes at once') this.lose({ wasClean: true, code: 1013 });
      });
    }

    open() {
      this.readyState = this.OPEN;
      this.onopen();
    }

    lose(closing: Closing) {
      this.close();
      this.onclose({ ...closing, reason: '' });
    }

    close() {
      this.readyState = 3;
      for (const [user, socket] of phones) if (socket === this) phones.delete(user);
    }

    send(message: string) {
      if (message.trim() === '') return;
      network.messages.push(message);
      if (message.startsWith('REGISTER')) this.register(message);
      else this.forward(message);
    }

    receive(data: string) {
      queueMicrotask(() => {
        if (this.readyState === this.OPEN) this.onmessage({ data });
      });
    }

    reply(request: string, status: string, ...headers: string[]) {
      const copied = ['Via', 'From', 'Call-ID', 'CSeq'].map((name) => `${name}: ${getHeader(request, name)}`);
      const to = getHeader(request, 'To');
      const answeredTo = `To: ${to.includes(';tag=') ? to : `${to};tag=server`}`;
      this.receive([`SIP/2.0 ${status}`, ...copied, answeredTo, ...headers, 'Content-Length: 0', '', ''].join('\r\n'));
    }

    register(message: string) {
      const contact = getHeader(message, 'Contact');
      phones.set(getUser(getHeader(message, 'From')), this);
      phones.set(getUser(contact), this);
      const expires = `expires=${network.registrationExpires}`;
      this.reply(message, network.registrationStatus, `Contact: ${contact.replace(/expires=[1-9]\d*/, expires)}`);
    }

    /** A call runs between the phone that started it and the one it was addressed to. */
    forward(message: string) {
      const isChange = message.startsWith('INVITE') && getHeader(message, 'To').includes(';tag=');
      if (isChange && network.refusesChanges) {
        this.reply(message, '488 Not Acceptable Here');
        return;
      }
      const callId = getHeader(message, 'Call-ID');
      const callee = phones.get(getUser(message.split('\r\n', 1)[0] ?? ''));
      if (!parties.has(callId) && callee) parties.set(callId, [this, callee]);
      parties
        .get(callId)
        ?.find((socket) => socket !== this)
        ?.receive(message);
    }
  }

  vi.stubGlobal(
    'WebSocket',
    new Proxy(PhoneSocket, {
      // The test runner speaks with its page through sockets of its own.
      construct: (_target, [url, protocol]) =>
        protocol === 'sip' ? new PhoneSocket(url) : new RealWebSocket(url, protocol),
    }),
  );
  onTestFinished(() => void vi.unstubAllGlobals());
  return network;
}
