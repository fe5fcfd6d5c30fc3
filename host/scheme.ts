import { join, resolve, sep } from 'node:path';
import { pathToFileURL } from 'node:url';
import { net, protocol } from 'electron';
import { BUILD_FOLDER, SCHEME } from './settings.ts';

const ENTRY_PAGE = join(BUILD_FOLDER, 'index.html');

/** Makes pages of the scheme equal to those of a secure web site. Only possible before the shell is ready. */
export function registerScheme(): void {
  protocol.registerSchemesAsPrivileged([
    {
      scheme: SCHEME,
      privileges: {
        standard: true,
        secure: true,
        supportFetchAPI: true,
        stream: true,
        corsEnabled: true,
        codeCache: true,
      },
    },
  ]);
}

export function registerSchemeHandler(): void {
  // Async, so that an unreadable address is a failed request and not an exception.
  protocol.handle(SCHEME, async (request) => net.fetch(resolveSchemeFile(request.url)));
}

/** The file that answers an address: a route of the page has no file extension and gets the entry page. */
export function resolveSchemeFile(address: string): string {
  const path = decodeURIComponent(readPath(address)).replace(/^\/+/, '');
  const file = hasExtension(path) ? resolve(BUILD_FOLDER, path) : ENTRY_PAGE;
  return pathToFileURL(file.startsWith(BUILD_FOLDER + sep) ? file : ENTRY_PAGE).href;
}

/** Read from the text: a parsed address has lost its ".." segments, and with them the sign that it leaves the folder. */
function readPath(address: string): string {
  return address.replace(/^[^:]+:\/\/[^/?#]*/, '').replace(/[?#].*$/s, '');
}

const hasExtension = (path: string): boolean => path.slice(path.lastIndexOf('/') + 1).lastIndexOf('.') > 0;
