import { randomUUID } from 'node:crypto';
import type { WebSocket } from 'ws';
import {
  formatMessage,
  getHeader,
  getHeaders,
  parseMessage,
  readParameter,
  type SipHeader,
  type SipRequest,
  type SipResponse,
} from './message.ts';

/** How long a phone may leave a request without any answer. */
const PATIENCE_MS = 32_000;

const REASONS: Partial<Record<number, string>> = {
  100: 'Trying',
  180: 'Ringing',
  200: 'OK',
  401: 'Unauthorized',
  403: 'Forbidden',
  404: 'Not Found',
  408: 'Request Timeout',
  480: 'Temporarily Unavailable',
  481: 'Call Does Not Exist',
  486: 'Busy Here',
  487: 'Request Terminated',
  491: 'Request Pending',
  503: 'Service Unavailable',
  603: 'Decline',
};

interface Answer {
  reason?: string;
  headers?: readonly SipHeader[];
  body?: string;
}

export interface ReceivedRequest extends SipRequest {
  connection: SipConnection;
  /** Names our end of the dialog that begins with this request. */
  localTag: string;
  reply: (status: number, answer?: Answer) => void;
}

interface OpenRequest {
  request: SipRequest;
  onResponse: (response: SipResponse) => void;
  patience: NodeJS.Timeout;
}

/** The web socket of one phone: pairs requests with their answers, in both directions. */
export class SipConnection {
  readonly #socket: WebSocket;
  readonly #open = new Map<string, OpenRequest>();

  constructor(socket: WebSocket, onRequest: (request: ReceivedRequest) => void) {
    this.#socket = socket;
    socket.on('message', (data) => {
      const message = parseMessage(String(data));
      if (!message) return;
      if ('method' in message) onRequest(this.#receive(message));
      else this.#settle(message);
    });
    socket.on('close', () => {
      for (const key of this.#open.keys()) this.#end(key, 480);
    });
  }

  /** Sends a request to the phone. `onResponse` always gets a final response. */
  send(request: SipRequest, onResponse: OpenRequest['onResponse'] = () => {}): void {
    const key = getKey(request);
    const patience = setTimeout(() => this.#end(key, 408), PATIENCE_MS);
    this.#open.set(key, { request, onResponse, patience });
    this.#write(request);
    if (this.#socket.readyState !== this.#socket.OPEN) this.#end(key, 480);
  }

  /** Sends an ACK, the one request that gets no response. */
  acknowledge(request: SipRequest): void {
    this.#write(request);
  }

  /** Breaks the connection without a close frame. */
  cut(): void {
    this.#socket.terminate();
  }

  #receive(request: SipRequest): ReceivedRequest {
    const localTag = randomUUID();
    const to = getHeader(request, 'To');
    const isWithinDialog = readParameter(to, 'tag') !== '';
    return {
      ...request,
      connection: this,
      localTag,
      reply: (status, { reason = REASONS[status] ?? '', headers = [], body = '' } = {}) =>
        this.#write({
          status,
          reason,
          headers: [
            ...getHeaders(request, 'Via').map((via) => ['Via', via] as const),
            ['From', getHeader(request, 'From')],
            ['To', isWithinDialog || status === 100 ? to : `${to};tag=${localTag}`],
            ['Call-ID', getHeader(request, 'Call-ID')],
            ['CSeq', getHeader(request, 'CSeq')],
            ...headers,
          ],
          body,
        }),
    };
  }

  #settle(response: SipResponse): void {
    const key = getKey(response);
    const open = this.#open.get(key);
    // An answer may come again until it is acknowledged.
    if (!open) return;
    clearTimeout(open.patience);
    if (response.status >= 200) {
      this.#open.delete(key);
      if (open.request.method === 'INVITE' && response.status >= 300)
        this.#write(createRefusalAck(open.request, response));
    }
    open.onResponse(response);
  }

  #end(key: string, status: number): void {
    const open = this.#open.get(key);
    if (!open) return;
    clearTimeout(open.patience);
    this.#open.delete(key);
    open.onResponse({ status, reason: REASONS[status] ?? '', headers: [], body: '' });
  }

  #write(message: SipRequest | SipResponse): void {
    if (this.#socket.readyState === this.#socket.OPEN) this.#socket.send(formatMessage(message));
  }
}

const getKey = (message: SipRequest | SipResponse) =>
  `${readParameter(getHeader(message, 'Via'), 'branch')} ${getHeader(message, 'CSeq')}`;

/** The ACK of a refused call is sent hop by hop, with the ids of its INVITE. */
const createRefusalAck = ({ uri, headers }: SipRequest, response: SipResponse): SipRequest => ({
  method: 'ACK',
  uri,
  headers: [
    ...headers.filter(([name]) => ['Via', 'Max-Forwards', 'From', 'Call-ID'].includes(name)),
    ['To', getHeader(response, 'To')],
    ['CSeq', getHeader(response, 'CSeq').replace('INVITE', 'ACK')],
  ],
  body: '',
});
