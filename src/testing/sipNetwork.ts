import { onTestFinished, vi } from 'vitest';

type Closing = { wasClean: boolean; code: number };
type Behaviour = 'connects' | 'refuses' | 'stays silent' | 'closes at once';

const getHeader = (message: string, name: string) =>
  new RegExp(`^${name}: *(.*)$`, 'im').exec(message)?.[1]?.trim() ?? '';

/**
 * The SIP servers of one test, at which the program can register. They take the place of the page's web sockets, and so
 * follow the clock of the test.
 */
export function createSipNetwork() {
  const sockets = new Set<ProgramSocket>();
  const network = {
    /** What the servers of these hosts do; the others connect. */
    behaviours: new Map<string, Behaviour>(),
    registrationStatus: '200 OK',
    registrationExpires: 600,
    connections: [] as string[],
    /** All that the program has sent, in order. */
    messages: [] as string[],
    /** The lines to a host go dead, without a goodbye. */
    cut: (host: string) => endConnections(host, { wasClean: false, code: 1006 }),
    /** A host hangs up, as before a restart. */
    hangUp: (host: string) => endConnections(host, { wasClean: true, code: 1001 }),
    /** The INVITE of a call reaches the program, over each of its connections. */
    invite(transactionId: string) {
      const id = `${transactionId}-${network.messages.length}`;
      const data = [
        'INVITE sip:me@sip.example SIP/2.0',
        `Via: SIP/2.0/WSS sip.example;branch=z9hG4bK-${id}`,
        `From: <sip:33612345678@sip.example>;tag=${id}`,
        'To: <sip:me@sip.example>',
        `Call-ID: ${id}`,
        'CSeq: 1 INVITE',
        'Contact: <sip:33612345678@sip.example;transport=ws>',
        ...(transactionId ? [`X-zelvo-uuid: ${transactionId}`] : []),
        'Content-Length: 0',
        '',
        '',
      ].join('\r\n');
      for (const socket of sockets) socket.onmessage({ data });
    },
  };

  function endConnections(host: string, closing: Closing) {
    for (const socket of sockets) if (socket.host === host) socket.lose(closing);
  }

  class ProgramSocket {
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
      sockets.add(this);
      this.onopen();
    }

    lose(closing: Closing) {
      this.close();
      this.onclose({ ...closing, reason: '' });
    }

    close() {
      this.readyState = 3;
      sockets.delete(this);
    }

    send(message: string) {
      if (message.trim() === '') return;
      network.messages.push(message);
      if (message.startsWith('REGISTER')) queueMicrotask(() => this.register(message));
    }

    register(request: string) {
      if (this.readyState !== this.OPEN) return;
      const copied = ['Via', 'From', 'Call-ID', 'CSeq'].map((name) => `${name}: ${getHeader(request, name)}`);
      const contact = getHeader(request, 'Contact').replace(
        /expires=[1-9]\d*/,
        `expires=${network.registrationExpires}`,
      );
      const data = [
        `SIP/2.0 ${network.registrationStatus}`,
        ...copied,
        `To: ${getHeader(request, 'To')};tag=server`,
        `Contact: ${contact}`,
        'Content-Length: 0',
        '',
        '',
      ].join('\r\n');
      this.onmessage({ data });
    }
  }

  vi.stubGlobal('WebSocket', ProgramSocket);
  onTestFinished(() => void vi.unstubAllGlobals());
  return network;
}
