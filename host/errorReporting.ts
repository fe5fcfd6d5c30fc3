import { captureException, flush, IPCMode, init } from '@sentry/electron/main';
import { app } from 'electron';
import { withoutSecrets } from './secrets.ts';
import { EDITION, ERROR_REPORTER_ENDPOINT } from './settings.ts';

const DELIVERY_LIMIT_MS = 2000;

/** The page has a reporter of its own, so the host's one puts no script into pages and opens no scheme for them. */
export function initErrorReporting(): void {
  init({
    dsn: ERROR_REPORTER_ENDPOINT,
    environment: 'production',
    release: `desktop-${EDITION}@${app.getVersion()}`,
    initialScope: { tags: { app: 'desktop' } },
    integrations: (defaults) => defaults.filter(({ name }) => name !== 'PreloadInjection'),
    ipcMode: IPCMode.Classic,
    // Only measures how long requests take, and needs files of its own beside the built host.
    enableRuntimeChannelInjection: false,
    beforeBreadcrumb: (breadcrumb) => withoutSecrets(breadcrumb),
    beforeSend: (event) => withoutSecrets(event),
  });
}

export function reportError(error: unknown): void {
  captureException(error);
}

/** Waits until the reports have left. The reporter itself would take its limit twice: for its work, then for the network. */
export async function deliverReports(): Promise<void> {
  const limit = new Promise((resolve) => setTimeout(resolve, DELIVERY_LIMIT_MS));
  await Promise.race([flush(DELIVERY_LIMIT_MS).catch(() => {}), limit]);
}
