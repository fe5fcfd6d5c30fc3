/*
 * Accepts web sockets on an HTTP server that its caller owns, and wraps each in a SipConnection.
 * Requests pass the queued faults first, then go to the registrar or the switchboard, which share
 * the registrations. Phones can connect only after `start`, which also fills in the config.
 */
import type { Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import { WebSocketServer } from 'ws';
import type { ServiceSipConfig } from '#core/sip/connectionTypes.ts';
import { SIP_DOMAIN } from './Dialog.ts';
import { SipFaults } from './faults.ts';
import { Logins } from './logins.ts';
import { Registrar } from './Registrar.ts';
import { type ReceivedRequest, SipConnection } from './SipConnection.ts';
import { type Subscribers, Switchboard } from './Switchboard.ts';
import { startAddressServer } from './sound.ts';

/** Registers phones, and connects their calls. */
export class SipServer {
  readonly logins = new Logins();
  /**
   * Has to stay below `logins`, since fields are initialised in order.
   */
  readonly registrar = new Registrar(this.logins);
  readonly switchboard: Switchboard;
  readonly faults = new SipFaults();
  /** What the program is told with each call. */
  config: Required<ServiceSipConfig> = { domain: SIP_DOMAIN, techDomain: SIP_DOMAIN, wss: [], iceServers: [] };
  readonly #sockets = new WebSocketServer({ noServer: true, handleProtocols: () => 'sip' });
  #closeAddressServer = () => {};

  constructor(subscribers: Subscribers) {
    this.switchboard = new Switchboard(this.registrar, subscribers);
    this.#sockets.on('connection', (socket) => {
      const connection = new SipConnection(socket, (request) => this.#receive(request));
      socket.on('close', () => {
        // Comes first, so that a call ending in the next step no longer finds this phone
        // registered.
        this.registrar.forget(connection);
        this.switchboard.forget(connection);
      });
    });
  }

  /** Takes the web sockets of this server that speak SIP. */
  async start(server: Server): Promise<void> {
    server.on('upgrade', (request, socket, head) => {
      // The match is exact: a client that offers "sip, other" is dropped too.
      if (request.headers['sec-websocket-protocol'] !== 'sip') return void socket.destroy();
      // With `noServer`, `ws` does not emit "connection" itself.
      this.#sockets.handleUpgrade(request, socket, head, (client) => this.#sockets.emit('connection', client, request));
    });
    const addressServer = await startAddressServer();
    this.#closeAddressServer = addressServer.close;
    // The one server is listed under two names, so that the program has another to fail over to.
    const { port } = server.address() as AddressInfo;
    // The server must be listening by now, as `address()` gives null before.
    this.config.wss = [
      { name: '127.0.0.1', port, priority: 2 },
      { name: 'localhost', port, priority: 1 },
    ];
    this.config.iceServers = [{ urls: [addressServer.url] }];
  }

  stop(): void {
    for (const socket of this.#sockets.clients) socket.terminate();
    this.#closeAddressServer();
  }

  #receive(request: ReceivedRequest): void {
    // With a 503 queued for REGISTER, the next REGISTER gets 503 and leaves the bindings
    // unchanged; the one after reaches the registrar.
    if (this.faults.meet(request)) return;
    if (request.method === 'REGISTER') this.registrar.register(request);
    else this.switchboard.receive(request);
  }
}
