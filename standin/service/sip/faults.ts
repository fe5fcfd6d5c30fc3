import type { AnonymousRequests } from '../requests.ts';
import type { ReceivedRequest } from './SipConnection.ts';

/** What a request meets: a refusal with this status, no answer at all, or the end of its connection. */
export type Fault = number | 'silence' | 'cut';

interface FaultyRequest {
  method: string;
  fault: Fault;
}

/** The faults queued for the phones' next requests. Each one applies to one request of its method. */
export class SipFaults {
  readonly #waiting: FaultyRequest[] = [];

  /** How many still wait for their request. */
  get count(): number {
    return this.#waiting.length;
  }

  add(request: FaultyRequest): void {
    this.#waiting.push(request);
  }

  /** Whether the request has met a fault. */
  meet(request: ReceivedRequest): boolean {
    const index = this.#waiting.findIndex(({ method }) => method === request.method);
    const [met] = index === -1 ? [] : this.#waiting.splice(index, 1);
    if (typeof met?.fault === 'number') request.reply(met.fault);
    else if (met?.fault === 'cut') request.connection.cut();
    return met !== undefined;
  }
}

/** Lets a person try how the program handles a bad SIP server. */
export const sipFaultRequests: AnonymousRequests = {
  'POST /sip/fault': (request: FaultyRequest, { service }) => service.sip.faults.add(request),
  'GET /sip/fault': (_query, { service }) => ({ count: service.sip.faults.count }),
};
