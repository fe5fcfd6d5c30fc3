import { EventEmitter } from 'node:events';
import type { DevToolsSession } from '../chromium.ts';
import { applyPermissions, type PermissionHandlers, permissionHandlers } from './permissions.ts';
import { emitPreventable } from './preventable.ts';
import { assertReady } from './ready.ts';

/** The storage and the permissions that windows share. A partition is a browser context of its own, kept in memory. */
export class Session extends EventEmitter {
  private contextId: Promise<string> | undefined;

  constructor(
    private readonly handlers: PermissionHandlers,
    private readonly isPartition: boolean,
  ) {
    super();
  }

  setPermissionRequestHandler(handler: PermissionHandlers['request'] | null): void {
    this.handlers.request = handler ?? undefined;
  }

  setPermissionCheckHandler(handler: PermissionHandlers['check'] | null): void {
    this.handlers.check = handler ?? undefined;
  }

  /** Chromium's default context has no id. */
  async getContextId(browser: DevToolsSession): Promise<string | undefined> {
    if (this.isPartition) this.contextId ??= this.createContext(browser);
    return this.contextId;
  }

  async applyPermissions(browser: DevToolsSession, page: unknown, origin: string): Promise<void> {
    const browserContextId = await this.getContextId(browser);
    await applyPermissions(browser, { request: this.handlers.request, page, origin, browserContextId });
  }

  private async createContext(browser: DevToolsSession): Promise<string> {
    const { browserContextId } = await browser.send('Target.createBrowserContext');
    // Chromium cannot ask us about each download, so the host answers once for all of them.
    if (emitPreventable(this, 'will-download')) {
      await browser.send('Browser.setDownloadBehavior', { behavior: 'deny', browserContextId });
    }
    return browserContextId;
  }
}

const sessions = new Map([['', new Session(permissionHandlers, false)]]);

function fromPartition(name: string): Session {
  assertReady('The session');
  const found = sessions.get(name) ?? new Session({}, true);
  sessions.set(name, found);
  return found;
}

export const session = {
  fromPartition,
  get defaultSession() {
    return fromPartition('');
  },
};
