/*
 * Serves the client's HTTP requests on the loopback address from two tables of handlers and a
 * state kept in memory. A request is read into a name and a body, noted in `received`, and passed
 * through the interruptions to its handler, whose result becomes a web Response that is written
 * out. Handlers refuse by throwing a Refusal, which `refuse` turns into a status and a body; a
 * ConnectionCut breaks the connection instead, and other errors are logged and answered as 500.
 * The state is ready only once the server listens, because its links and the demo account need the
 * final origin.
 */
import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { buffer } from 'node:stream/consumers';
import { createDemoAccount } from './accounts.ts';
import { billingRequests } from './billing.ts';
import { callRequests } from './calls.ts';
import { cardProviderRequests } from './card-provider/provider.ts';
import { cardRequests, paymentPages } from './cards.ts';
import { categoryRequests } from './categories.ts';
import { contactRequests } from './contacts.ts';
import { contactsImportRequests } from './contactsImport.ts';
import { deviceRequests } from './devices.ts';
import { fileRequests } from './files.ts';
import { checkClientHeaders, corsHeaders, findSession } from './headers.ts';
import { integrationRequests } from './integrations.ts';
import { ConnectionCut, Interruptions } from './interruptions.ts';
import { messageRequests } from './messages.ts';
import { phoneRequests } from './phone/requests.ts';
import { playbookRequests } from './playbooks.ts';
import { colleagueRequests, powerDialerRequests } from './powerDialer.ts';
import { purchaseRequests } from './purchases.ts';
import { pushChannelRequests } from './pushChannel.ts';
import { pushAnything, pushRequests } from './pushes.ts';
import { recordingRequests } from './recordings.ts';
import { type AnonymousRequests, matchesName, Refusal, type RequestName, type Requests } from './requests.ts';
import { secondFactorRequests } from './secondFactor.ts';
import { loginRequests, sessionRequests } from './session.ts';
import { sipFaultRequests } from './sip/faults.ts';
import { sipRequests } from './sip/requests.ts';
import { createServiceState, type Email } from './state.ts';
import { taskRequests } from './tasks.ts';
import { transcriptRequests } from './transcripts.ts';
import { anonymousUserRequests, userRequests } from './user.ts';
import { voicemailRequests } from './voicemails.ts';

/**
 * These handlers run without a session. The table is searched first, so a match here, even by a
 * folder, keeps a request from ever reaching `requests`. If two spread tables share a key, the
 * later one wins.
 */
const anonymousRequests: AnonymousRequests = {
  ...loginRequests,
  ...anonymousUserRequests,
  ...fileRequests,
  ...recordingRequests,
  ...paymentPages,
  ...cardProviderRequests,
  ...pushAnything,
  ...pushChannelRequests,
  ...phoneRequests,
  ...sipFaultRequests,
  ...colleagueRequests,
};
/**
 * Reached only when no anonymous handler matches; each of these also gets the session, its account
 * and a `push` bound to that account.
 */
const requests: Requests = {
  ...sessionRequests,
  ...secondFactorRequests,
  ...userRequests,
  ...deviceRequests,
  ...categoryRequests,
  ...billingRequests,
  ...cardRequests,
  ...purchaseRequests,
  ...contactRequests,
  ...contactsImportRequests,
  ...integrationRequests,
  ...callRequests,
  ...transcriptRequests,
  ...sipRequests,
  ...messageRequests,
  ...voicemailRequests,
  ...powerDialerRequests,
  ...taskRequests,
  ...playbookRequests,
  ...pushRequests,
};

/**
 * The telephony service on this machine. It forgets all when it stops. Its links begin with `publicOrigin`, for a browser
 * that reaches it under another address than its own.
 */
export async function startService({ port = 4780, publicOrigin = '', onEmail = (_email: Email) => {} } = {}) {
  const state = createServiceState(onEmail);
  const interruptions = new Interruptions();
  const received: { name: string; body: unknown }[] = [];

  async function answer(request: IncomingMessage, signal: AbortSignal) {
    const url = new URL(request.url ?? '/', 'http://service');
    // The query is left out: `GET /a?x=1` is named `GET /a`. The cast checks nothing, so an
    // unknown name gets as far as the 404 below.
    const name = `${request.method} ${url.pathname}` as RequestName;
    // Reading comes before recording, so a request whose JSON cannot be parsed is refused without
    // appearing in `received` or passing through the interruptions.
    const body = (await readBody(request, url)) as never;
    received.push({ name, body });
    const handle = () => {
      const { headers } = request;
      checkClientHeaders(url.pathname, headers);
      const anonymous = { service: state, url, headers, signal };
      const anonymousHandler = findHandler(anonymousRequests, name);
      if (anonymousHandler) return anonymousHandler(body, anonymous);
      const handler = findHandler(requests, name);
      // Thrown before the session is looked up, so an unknown path gives 404 whether or not the
      // client is logged in.
      if (!handler) throw new Refusal(404, `The local service does not know ${name}`);
      const session = findSession(headers, state);
      const { account } = session;
      return handler(body, { ...anonymous, account, session, push: (...push) => account.pushes.add(...push) });
    };
    // The answer is written at once: a late one must not tell what has changed since.
    return interruptions.run(name, async () => toResponse(await handle()));
  }

  const server = createServer(async (request, response) => {
    // Handlers get this signal, so that one that waits can stop when its client leaves. The event
    // "close" also follows a completed answer, when aborting no longer matters to the answer.
    const gone = new AbortController();
    response.on('close', () => gone.abort());
    response.setHeaders(new Map(Object.entries(corsHeaders(request.headers))));
    // Preflights end here: they are neither recorded nor counted in the sequence.
    if (request.method === 'OPTIONS') return void response.writeHead(204).end();
    // Set before the request is handled, so refusals carry it too. With an empty `received` the
    // header is 1.
    response.setHeader('zelvo-sequence', received.length + 1);
    try {
      await send(response, await answer(request, gone.signal));
    } catch (error) {
      // Once the client is gone there is nobody to answer, so the error is dropped, without a log
      // entry.
      if (!gone.signal.aborted) refuse(response, error);
    }
  });

  // A port that is already taken rejects here, and so makes `startService` fail instead of leaving
  // it waiting.
  await new Promise<void>((resolve, reject) => {
    server.once('error', reject).listen(port, '127.0.0.1', resolve);
  });
  // The port is read back from the server, since port 0 lets the system choose a free one.
  const origin = `http://127.0.0.1:${(server.address() as AddressInfo).port}`;
  // Must be set before the demo account is created, which takes the origin as an argument.
  state.origin = publicOrigin || origin;
  state.accounts.push(createDemoAccount(state.origin));
  await state.sip.start(server);

  return {
    origin,
    /** Web socket channels listen to its event "upgrade". */
    server,
    state,
    interruptions,
    /** Every request so far, for tests that ask what was sent. */
    received,
    close: () =>
      new Promise<void>((resolve) => {
        state.sip.stop();
        server.close(() => resolve());
        // Without this, `server.close` would wait for open connections, such as a request still
        // being answered, before it calls back.
        server.closeAllConnections();
      }),
  };
}

export type LocalService = Awaited<ReturnType<typeof startService>>;

/** The handler of this very path, else the one of a folder around it. */
const findHandler = <Handler>(table: Record<string, Handler>, name: string): Handler | undefined =>
  table[name] ?? table[Object.keys(table).find((key) => matchesName(key, name)) ?? ''];

/**
 * A GET gives its query as an object of strings, where the last of a repeated key counts:
 * `?a=1&a=2` gives `{ a: '2' }`. Other methods give parsed JSON, or the raw bytes for any other or
 * missing content type. An empty body declared as JSON does not parse, and is refused with 400.
 */
async function readBody(request: IncomingMessage, url: URL): Promise<unknown> {
  if (request.method === 'GET') return Object.fromEntries(url.searchParams);
  const bytes = await buffer(request);
  if (!request.headers['content-type']?.startsWith('application/json')) return bytes;
  try {
    return JSON.parse(bytes.toString());
  } catch {
    throw new Refusal(400, 'json.invalid');
  }
}

/**
 * A handler may return a Response of its own for full control. Nothing or null becomes `{}`, so
 * the client can always parse the answer.
 */
const toResponse = (result: unknown) => (result instanceof Response ? result : Response.json(result ?? {}));

async function send(response: ServerResponse, answer: Response) {
  response.statusCode = answer.status;
  response.setHeaders(answer.headers);
  // The body is read whole before the first byte goes out, so a failure while reading can still be
  // answered by `refuse`.
  response.end(Buffer.from(await answer.arrayBuffer()));
}

/** A connection that breaks before any byte of the answer makes Chromium send the request again, even a POST. */
function cutAfterFirstByte(response: ServerResponse) {
  // Two bytes are promised and one is sent, so the client sees a started answer break off rather
  // than a complete one.
  response.writeHead(200, { 'content-type': 'application/json', 'content-length': 2 });
  response.write('{', () => response.destroy());
}

function refuse(response: ServerResponse, error: unknown) {
  // Checked first, so that a cut is neither logged as a fault nor answered with a status.
  if (error instanceof ConnectionCut) return cutAfterFirstByte(response);
  if (!(error instanceof Refusal)) console.error(error);
  const { status, body } = error instanceof Refusal ? error : new Refusal(500);
  // For these two statuses the body goes out as it is and so must be a string; for others it is
  // encoded as JSON.
  const isText = status === 423 || status === 404;
  response.writeHead(status, { 'content-type': isText ? 'text/plain' : 'application/json' });
  response.end(isText ? body : JSON.stringify(body));
}
