import { createHash } from 'node:crypto';
import { once } from 'node:events';
import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { getSchemeHandler } from './protocol.ts';

/** Chromium's cache knows a file by this address, so the port should be the same at each start. */
const USUAL_PORT = 4782;

/**
 * Serves the answers of the host's scheme handlers over HTTP. A DevTools message could carry them too, but takes a
 * quarter of a second for the main script, and Chromium keeps compiled code only for files from its HTTP cache.
 * Gives the function that tells where this server has an address.
 */
export async function startSchemeServer(): Promise<(address: string) => string> {
  const server = createServer((request, response) => {
    answer(request, response).catch(() => response.destroy());
  }).unref();
  const listen = (port: number) => once(server.listen(port, '127.0.0.1'), 'listening');
  await listen(USUAL_PORT).catch(() => listen(0));
  const { port } = server.address() as AddressInfo;
  return (address) => `http://127.0.0.1:${port}/${encodeURIComponent(address)}`;
}

async function answer({ url = '/', headers }: IncomingMessage, response: ServerResponse): Promise<void> {
  const address = decodeURIComponent(url.slice(1));
  const handled = await getSchemeHandler(address)?.(new Request(address));
  if (!handled) throw new Error(`No handler for ${address}`);
  const body = Buffer.from(await handled.arrayBuffer());
  const etag = `"${createHash('sha1').update(body).digest('hex')}"`;
  // Chromium asks each time whether its copy is still right.
  const allHeaders = { ...Object.fromEntries(handled.headers), etag, 'cache-control': 'no-cache' };
  if (headers['if-none-match'] === etag) response.writeHead(304, allHeaders).end();
  else response.writeHead(handled.status, { ...allHeaders, 'content-length': body.length }).end(body);
}
