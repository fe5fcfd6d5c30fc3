/*
 * Sends raw requests to a servePage server on a free port and compares status and body. The served
 * folder is `build`, and secret.txt lies beside it, so a path that climbs out has a real file to
 * reach. The cases share the server and the folder, which are removed at the end.
 */
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { connect } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { text } from 'node:stream/consumers';
import { afterAll, expect, test } from 'vitest';
import { servePage } from './page-server.mjs';

const folder = mkdtempSync(join(tmpdir(), 'page-'));
mkdirSync(join(folder, 'build', 'assets'), { recursive: true });
writeFileSync(join(folder, 'build', 'index.html'), 'entry page');
writeFileSync(join(folder, 'build', 'assets', 'app.js'), 'script');
writeFileSync(join(folder, 'secret.txt'), 'secret');

const server = await servePage(join(folder, 'build'), 0);

afterAll(() => {
  server.close();
  rmSync(folder, { recursive: true });
});

/** Sends the path as it stands; `fetch` would tidy it up first. */
async function get(path: string) {
  const socket = connect((server.address() as { port: number }).port, '127.0.0.1');
  // Under HTTP/1.0 the server closes the connection after its answer, which ends the read below,
  // and the body comes without chunk sizes.
  socket.write(`GET ${path} HTTP/1.0\r\n\r\n`);
  const answer = await text(socket);
  // From `HTTP/1.1 200 OK` this cuts `200`; the last line is the body, empty for a 404.
  return `${answer.slice(9, 12)} ${answer.split('\r\n').at(-1)}`.trim();
}

test.each([
  ['/', '200 entry page'],
  ['/calls/12?file=a.js', '200 entry page'],
  ['/assets/app.js?v=1', '200 script'],
  ['/assets/missing.js', '404'],
  ['/assets', '200 entry page'],
  ['/../secret.txt', '404'],
  ['/%2e%2e/secret.txt', '404'],
  ['/%zz', '200 entry page'],
])('%s gives %s', async (path, answer) => {
  expect(await get(path)).toBe(answer);
});
