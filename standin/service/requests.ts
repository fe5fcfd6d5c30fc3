import type { IncomingHttpHeaders } from 'node:http';
import type { Account } from './accounts.ts';
import type { ServiceState, Session } from './state.ts';

export type RequestName = `${'GET' | 'POST' | 'PUT' | 'DELETE'} /${string}`;

/** Whether a request is the named one. `GET /files/*` names all below that path. */
export const matchesName = (name: string, request: string) =>
  name.endsWith('/*') ? request.startsWith(name.slice(0, -1)) : request === name;

/** What every handler finds around its request. */
interface AnonymousContext {
  service: ServiceState;
  url: URL;
  headers: IncomingHttpHeaders;
  /** Fires when the client has gone away. */
  signal: AbortSignal;
}

/** What the handler of a signed-in user's request finds around it. */
export interface Context extends AnonymousContext {
  account: Account;
  session: Session;
  /** Tells all devices of the account. */
  push: (type: string, payload: unknown) => void;
}

/**
 * The requests that the service answers. A handler's first argument is the query of a GET, the parsed JSON body, or the
 * bytes of any other body. What it gives back becomes the JSON answer; a `Response` goes out as it is.
 */
export type Requests = Record<RequestName, (body: never, context: Context) => unknown>;

/** Requests that need no token. */
export type AnonymousRequests = Record<RequestName, (body: never, context: AnonymousContext) => unknown>;

interface RefusalDetails {
  code: string;
  description?: string;
  additionalInfo?: Record<string, unknown>;
}

/**
 * A handler throws it to refuse: 209 and 400 with a code, its details, or a list of codes; 423 with a code; 401, 403
 * and 500 with nothing.
 */
export class Refusal extends Error {
  constructor(
    readonly status: 209 | 400 | 401 | 403 | 404 | 423 | 500,
    readonly body?: string | string[] | RefusalDetails,
  ) {
    super(`Refused with ${status}`);
  }
}
