import type { ReceivedRequest } from './SipConnection.ts';

type Fault = (request: ReceivedRequest) => void;

/** What a test has in store for the next requests of phones. Each entry meets one request of its method. */
export class SipFaults {
  readonly #waiting: { method: string; fault: Fault }[] = [];

  refuseNext(method: string, status: number): void {
    this.#waiting.push({ method, fault: (request) => request.reply(status) });
  }

  /** The next such request gets no answer. */
  ignoreNext(method: string): void {
    this.#waiting.push({ method, fault: () => {} });
  }

  /** The next such request breaks the connection. */
  cutNext(method: string): void {
    this.#waiting.push({ method, fault: ({ connection }) => connection.cut() });
  }

  /** Whether the request has met its fault. */
  meet(request: ReceivedRequest): boolean {
    const index = this.#waiting.findIndex(({ method }) => method === request.method);
    const [entry] = index === -1 ? [] : this.#waiting.splice(index, 1);
    entry?.fault(request);
    return entry !== undefined;
  }
}
