import { createReadStream, statSync } from 'node:fs';
import { createServer } from 'node:http';
import { extname, join, resolve, sep } from 'node:path';

/** @type {Record<string, string>} */
const CONTENT_TYPES = {
  '.css': 'text/css',
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript',
  '.json': 'application/json',
  '.mp3': 'audio/mpeg',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.txt': 'text/plain; charset=utf-8',
  '.wasm': 'application/wasm',
  '.woff2': 'font/woff2',
};

/**
 * Serves the built page to the browsers of this machine. Like the desktop host it gives the entry page for every path
 * without a file extension, so a reload keeps its place in the program.
 * @param {string} folder
 * @param {number} port
 * @returns {Promise<import('node:http').Server>}
 */
export function servePage(folder, port) {
  const server = createServer((request, response) => {
    const file = findFile(folder, request.url ?? '/');
    if (!file) return void response.writeHead(404).end();
    response.writeHead(200, { 'content-type': CONTENT_TYPES[extname(file)] ?? 'application/octet-stream' });
    createReadStream(file).pipe(response);
  });
  return new Promise((done, fail) => {
    server.once('error', fail).listen(port, '127.0.0.1', () => done(server));
  });
}

/** @returns {string | undefined} */
function findFile(/** @type {string} */ folder, /** @type {string} */ address) {
  const root = resolve(folder);
  const path = readPath(address);
  const file = join(root, extname(path) ? path : 'index.html');
  const isThere = file.startsWith(root + sep) && statSync(file, { throwIfNoEntry: false })?.isFile();
  return isThere ? file : undefined;
}

function readPath(/** @type {string} */ address) {
  try {
    return decodeURIComponent(address.split('?', 1)[0] ?? '');
  } catch {
    return '/'; // an address that nothing of ours writes
  }
}
