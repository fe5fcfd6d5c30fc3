/*
 * Wraps the library's WebSocket and passes calls down and events up, with a timer over each
 * attempt to connect. `connect` starts the timer; a connection, a disconnection or `disconnect`
 * clears it.
 */
import { type Socket, WebSocketInterface } from 'jssip';
import { WebSocketCloseCode } from '#core/sip/connectionTypes.ts';
import { SIP_CONSTANTS } from '#core/sip/constants.ts';

const { WSS_TIMEOUT_MS } = SIP_CONSTANTS.TIMEOUTS;

/** The library's connection to a server, which also fails when the server does not answer in time. */
export class TimedWebSocketInterface implements Socket {
  readonly #socket: WebSocketInterface;
  #deadline: ReturnType<typeof setTimeout> | undefined;

  onconnect: Socket['onconnect'] = () => {};
  ondisconnect: Socket['ondisconnect'] = () => {};
  ondata: Socket['ondata'] = () => {};

  constructor(url: string) {
    this.#socket = new WebSocketInterface(url);
    // The library sets its callbacks on this object after construction, so they are looked up at
    // each event and not copied here.
    this.#socket.onconnect = () => {
      clearTimeout(this.#deadline);
      this.onconnect();
    };
    this.#socket.ondisconnect = (...closing) => {
      clearTimeout(this.#deadline);
      this.ondisconnect(...closing);
    };
    this.#socket.ondata = (data) => this.ondata(data);
  }

  get url() {
    return this.#socket.url;
  }

  get sip_uri() {
    return this.#socket.sip_uri;
  }

  get via_transport() {
    return this.#socket.via_transport;
  }

  connect() {
    // A repeated attempt replaces the old timer, which could otherwise cut off the new connection.
    clearTimeout(this.#deadline);
    this.#deadline = setTimeout(() => {
      this.disconnect();
      // Called by hand, as the library's own `disconnect` silences the socket's events. `true`
      // marks it as an error.
      this.ondisconnect(true, WebSocketCloseCode.ERROR_1006, `WSS connect timeout (${WSS_TIMEOUT_MS} ms)`);
    }, WSS_TIMEOUT_MS);
    this.#socket.connect();
  }

  disconnect() {
    clearTimeout(this.#deadline);
    this.#socket.disconnect();
  }

  send(message: Parameters<Socket['send']>[0]) {
    return this.#socket.send(message);
  }

  isConnected() {
    return this.#socket.isConnected();
  }

  isConnecting() {
    return this.#socket.isConnecting();
  }
}
