/*
 * Runs a real HTTP server on the local machine for tests that need particular answers or broken
 * connections. Each request is read to its end and recorded, and then takes the next answer from a
 * queue that the test fills.
 */
import { createServer, type IncomingMessage } from 'node:http';
import type { AddressInfo } from 'node:net';

type Answer = { status?: number; body?: unknown; headers?: Record<string, string> } | 'cut off' | 'never';
type ReceivedRequest = Pick<IncomingMessage, 'method' | 'url' | 'headers'> & { body: string };

/** An HTTP server that gives the answers it is told, in their order, and then 200 with an empty record. */
export async function startAnsweringServer() {
  // Setting new answers replaces whatever is left here, so unused ones do not leak into the next
  // step.
  const answers: Answer[] = [];
  const received: ReceivedRequest[] = [];
  const server = createServer(async (request, response) => {
    const { method, url, headers } = request;
    let body = '';
    for await (const chunk of request) body += chunk;
    // Recorded before the answer goes out, so a test that has its response also finds the request.
    received.push({ method, url, headers, body });

    const answer = answers.shift() ?? {};
    // The client gets a failed connection, not a status. With 'never' the request stays open.
    if (answer === 'cut off') request.socket.destroy();
    else if (answer !== 'never') {
      const { status = 200, body = {}, headers = {} } = answer;
      // A string goes out as it is, which allows a body that is not valid JSON.
      response.writeHead(status, headers).end(typeof body === 'string' ? body : JSON.stringify(body));
    }
  });
  // Port 0 lets the system pick a free one.
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve));
  return {
    origin: `http://127.0.0.1:${(server.address() as AddressInfo).port}`,
    received,
    /** What the next requests get. */
    willAnswer: (...next: Answer[]) => void answers.splice(0, answers.length, ...next),
    stop() {
      // Ends unanswered requests too; close alone would wait for them.
      server.closeAllConnections();
      server.close();
    },
  };
}
