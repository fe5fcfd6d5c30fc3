import type * as Electron from 'electron';
import type { DevToolsSession } from '../chromium.ts';
import { toHostAddress } from './protocol.ts';
import { assertReady } from './ready.ts';

type RequestHandler = NonNullable<Parameters<Electron.Session['setPermissionRequestHandler']>[0]>;
type CheckHandler = NonNullable<Parameters<Electron.Session['setPermissionCheckHandler']>[0]>;

export const permissionHandlers: { request?: RequestHandler; check?: CheckHandler } = {};

const defaultSession = {
  setPermissionRequestHandler: (handler: RequestHandler | null) => {
    permissionHandlers.request = handler ?? undefined;
  },
  setPermissionCheckHandler: (handler: CheckHandler | null) => {
    permissionHandlers.check = handler ?? undefined;
  },
} satisfies Partial<Electron.Session>;

export const session = {
  get defaultSession() {
    assertReady('The session');
    return defaultSession;
  },
};

/** Chromium's name for a permission, and the shell's. */
const PERMISSIONS = {
  microphone: 'media',
  notifications: 'notifications',
  'clipboard-read': 'clipboard-read',
  'clipboard-write': 'clipboard-sanitized-write',
  geolocation: 'geolocation',
} as const;

/** Chromium cannot ask us during the page's request, so it gets the host's answers before the page loads. */
export async function applyPermissions(browser: DevToolsSession, page: unknown, origin: string): Promise<void> {
  for (const [name, permission] of Object.entries(PERMISSIONS)) {
    const isGranted = await askHost(page as Electron.WebContents, permission, toHostAddress(`${origin}/`));
    const setting = isGranted ? 'granted' : 'denied';
    await browser.send('Browser.setPermission', { permission: { name }, setting, origin });
  }
}

function askHost(
  page: Electron.WebContents,
  permission: (typeof PERMISSIONS)[keyof typeof PERMISSIONS],
  requestingUrl: string,
) {
  return new Promise<boolean>((resolve) => {
    if (!permissionHandlers.request) return resolve(true);
    const details = {
      isMainFrame: true,
      requestingUrl,
      mediaTypes: ['audio'],
    } as Electron.MediaAccessPermissionRequest;
    permissionHandlers.request(page, permission, resolve, details);
  });
}
