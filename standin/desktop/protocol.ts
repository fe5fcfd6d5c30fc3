/*
 * Keeps the host's scheme handlers and translates addresses between the form the host uses and the
 * https form that Chromium sees. The two translations undo each other only for schemes with a
 * handler, so handlers must be registered before their addresses are translated. It also reads
 * files for the host, optionally from another page folder.
 */
import { readFile } from 'node:fs/promises';
import { extname, join, relative, sep } from 'node:path';
import { fileURLToPath } from 'node:url';
import type * as Electron from 'electron';
import { BUILD_FOLDER } from '#host/settings.ts';
import { desk } from './desk.ts';
import { assertNotReady, assertReady } from './ready.ts';

type Handler = Parameters<Electron.Protocol['handle']>[1];

const handlers = new Map<string, Handler>();

export const protocol = {
  registerSchemesAsPrivileged: () => assertNotReady('Privileging a scheme'),
  handle: (scheme: string, handler: Handler) => {
    assertReady('Handling a scheme');
    handlers.set(scheme, handler);
  },
} satisfies Partial<Electron.Protocol>;

export const getHandledSchemes = (): string[] => [...handlers.keys()];

export const getSchemeHandler = (address: string): Handler | undefined =>
  handlers.get(new URL(address).protocol.slice(0, -1));

/**
 * Schemes that start with http are left out even when handled, so addresses of the web stay as
 * they are.
 */
const isOwnScheme = (scheme: string | undefined): boolean =>
  scheme !== undefined && handlers.has(scheme) && !scheme.startsWith('http');

/** Chromium takes a scheme of ours for another program's, so it sees zelvo://app/path as https://app.zelvo.localhost/path. */
export function toChromiumAddress(address: string): string {
  // Without a match all parts are undefined, and the address is returned unchanged.
  const [, scheme, host, rest] = /^([a-z]+):\/\/([^/?#]*)(.*)$/s.exec(address) ?? [];
  return isOwnScheme(scheme) ? `https://${host}.${scheme}.localhost${rest}` : address;
}

export function toHostAddress(address: string): string {
  const [, host, scheme, rest] = /^https:\/\/([^/?#]*)\.([a-z]+)\.localhost(.*)$/s.exec(address) ?? [];
  return isOwnScheme(scheme) ? `${scheme}://${host}${rest}` : address;
}

const CONTENT_TYPES: Record<string, string> = {
  '.css': 'text/css',
  '.html': 'text/html',
  '.ico': 'image/x-icon',
  '.js': 'text/javascript',
  '.json': 'application/json',
  '.mp3': 'audio/mpeg',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.txt': 'text/plain',
  '.wasm': 'application/wasm',
  '.wav': 'audio/wav',
  '.woff2': 'font/woff2',
};

function locate(file: string): string {
  // The separator keeps out a sibling folder whose name merely begins like the build folder's.
  if (!desk.pageFolder || !file.startsWith(BUILD_FOLDER + sep)) return file;
  return join(desk.pageFolder, relative(BUILD_FOLDER, file));
}

export const net = {
  /** Files only; a missing one rejects, as in the real shell. */
  fetch: async (address: string): Promise<Response> => {
    const file = fileURLToPath(address);
    // The type follows the requested name, not the file that locate puts in its place.
    const contentType = CONTENT_TYPES[extname(file)] ?? 'application/octet-stream';
    return new Response(await readFile(locate(file)), { headers: { 'content-type': contentType } });
  },
};
