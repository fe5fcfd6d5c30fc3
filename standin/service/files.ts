/*
 * Keeps uploaded files in memory and serves them, along with a video and drawn pictures. A file
 * goes through three steps: `createFile` registers an id without bytes, a PUT to its address fills
 * them in, and a GET then returns them with the type fixed at the start. An upload to an id that
 * was never registered gets 403, and reading before the upload gets 404.
 */
import { randomUUID } from 'node:crypto';
import { readFile } from 'node:fs/promises';
import { drawPicture } from './demo/pictures.ts';
import type { AnonymousRequests } from './requests.ts';
import type { ServiceState } from './state.ts';

/** A file that a client may upload, and which everybody can then read at its address. */
export interface StoredFile {
  id: string;
  address: string;
  contentType: string;
  /** Missing until it is uploaded. */
  bytes?: Uint8Array<ArrayBuffer>;
}

export function createFile({ files, origin }: ServiceState, contentType: string): StoredFile {
  const id = randomUUID();
  const file = { id, address: `${origin}/files/${id}`, contentType };
  // The map holds the same object that is returned, so the caller sees `bytes` once the upload is
  // done.
  files.set(id, file);
  return file;
}

/**
 * Takes the last part of the path: "/files/abc" gives "abc".
 */
const readName = ({ pathname }: URL) => pathname.split('/').at(-1) ?? '';

export const fileRequests: AnonymousRequests = {
  'PUT /files/*': (bytes: Uint8Array<ArrayBuffer>, { service, url }) => {
    const file = service.files.get(readName(url));
    if (!file) return new Response(null, { status: 403 });
    file.bytes = bytes;
  },
  'GET /files/*': (_query, { service, url }) => {
    const file = service.files.get(readName(url));
    if (!file?.bytes) return new Response(null, { status: 404 });
    return new Response(file.bytes, { headers: { 'content-type': file.contentType } });
  },

  'GET /videos/sunrise.webm': async () =>
    new Response(new Uint8Array(await readFile('standin/service/demo/sunrise.webm')), {
      headers: { 'content-type': 'video/webm' },
    }),
  'GET /pictures/*': (_query, { url }) =>
    new Response(drawPicture(readName(url)), { headers: { 'content-type': 'image/svg+xml' } }),
};
