/*
 * Turns the host's permission handler, which answers one request at a time, into settings that
 * Chromium holds for an origin. For each permission the handler is asked in advance, and its
 * answer is stored in the browser context of the page's session.
 */
import type * as Electron from 'electron';
import type { DevToolsSession } from '../chromium.ts';
import { toHostAddress } from './protocol.ts';

type RequestHandler = NonNullable<Parameters<Electron.Session['setPermissionRequestHandler']>[0]>;
type CheckHandler = NonNullable<Parameters<Electron.Session['setPermissionCheckHandler']>[0]>;

export type PermissionHandlers = { request?: RequestHandler; check?: CheckHandler };

/** Those of the default session. */
export const permissionHandlers: PermissionHandlers = {};

/** Chromium's name for a permission, and the shell's. */
const PERMISSIONS = {
  microphone: 'media',
  notifications: 'notifications',
  'clipboard-read': 'clipboard-read',
  'clipboard-write': 'clipboard-sanitized-write',
  geolocation: 'geolocation',
} as const;

/** Chromium cannot ask us during the page's request, so it gets the host's answers before the page loads. */
export async function applyPermissions(
  browser: DevToolsSession,
  {
    request,
    page,
    origin,
    browserContextId,
  }: { request?: RequestHandler; page: unknown; origin: string; browserContextId?: string },
): Promise<void> {
  for (const [name, permission] of Object.entries(PERMISSIONS)) {
    const isGranted =
      !request || (await askHost(request, page as Electron.WebContents, permission, toHostAddress(`${origin}/`)));
    const setting = isGranted ? 'granted' : 'denied';
    await browser.send('Browser.setPermission', { permission: { name }, setting, origin, browserContextId });
  }
}

function askHost(
  request: RequestHandler,
  page: Electron.WebContents,
  permission: (typeof PERMISSIONS)[keyof typeof PERMISSIONS],
  requestingUrl: string,
) {
  // The handler answers through a callback, at once or later. Until it does, the loop stands
  // still, and so does the loadURL that waits for it.
  return new Promise<boolean>((resolve) => {
    const details = {
      isMainFrame: true,
      requestingUrl,
      mediaTypes: ['audio'],
    } as Electron.MediaAccessPermissionRequest;
    request(page, permission, resolve, details);
  });
}
