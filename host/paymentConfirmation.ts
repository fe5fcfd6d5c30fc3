import { BrowserWindow, session } from 'electron';
import type { PaymentConfirmationOutcome } from './bridge.ts';
import { loadPage } from './loadPage.ts';
import { isOwnAddress } from './ownAddress.ts';
import { onMessageFromPage, sendToPage } from './pageMessages.ts';
import { PAYMENT_RETURN_ORIGIN, PRODUCT_NAME } from './settings.ts';

/** Without the prefix "persist:", the session lives in memory only. */
const PARTITION = 'payment-confirmation';
const LOOPBACK_HOSTS = ['localhost', '127.0.0.1', '[::1]'];
/** Chromium's code for a load that another navigation has replaced, or that we have stopped. */
const ERR_ABORTED = -3;

const FAILED: PaymentConfirmationOutcome = { outcome: 'failed' };

function isSecureAddress(address: string): boolean {
  if (!URL.canParse(address)) return false;
  const { protocol, hostname } = new URL(address);
  return protocol === 'https:' || (protocol === 'http:' && LOOPBACK_HOSTS.includes(hostname));
}

/** Gives the outcome for which the card provider sends the card holder to this address, if it is a return address. */
function readReturnAddress(address: string): PaymentConfirmationOutcome | undefined {
  if (!URL.canParse(address)) return undefined;
  const { origin, pathname, searchParams } = new URL(address);
  const isReturnOrigin = URL.canParse(PAYMENT_RETURN_ORIGIN) && new URL(PAYMENT_RETURN_ORIGIN).origin === origin;
  if (!isOwnAddress(address) && !isReturnOrigin) return undefined;
  if (pathname === '/checkout/failure') return FAILED;
  if (pathname !== '/checkout/success') return undefined;
  const sessionId = searchParams.get('cko-session-id');
  return sessionId ? { outcome: 'confirmed', sessionId } : FAILED;
}

function lockDownPartition(): void {
  const partition = session.fromPartition(PARTITION);
  partition.setPermissionRequestHandler((_page, _permission, answer) => answer(false));
  partition.setPermissionCheckHandler(() => false);
  partition.on('will-download', (event) => event.preventDefault());
}

/** `onOutcome` may be called several times, as when the window closes after its return. Only the first call counts. */
function openWindow(address: string, onOutcome: (outcome: PaymentConfirmationOutcome) => void): BrowserWindow {
  const window = new BrowserWindow({
    width: 520,
    height: 680,
    title: PRODUCT_NAME,
    webPreferences: { partition: PARTITION, contextIsolation: true, sandbox: true, nodeIntegration: false },
  });
  const page = window.webContents;
  window.setMenuBarVisibility(false);
  page.setWindowOpenHandler(() => ({ action: 'deny' }));

  function checkNavigation(event: { url: string; isMainFrame: boolean; preventDefault: () => void }) {
    const isRefused = event.isMainFrame && !isSecureAddress(event.url);
    const outcome = readReturnAddress(event.url) ?? (isRefused ? FAILED : undefined);
    if (!outcome) return;
    event.preventDefault();
    onOutcome(outcome);
  }
  page.on('will-navigate', checkNavigation);
  page.on('will-redirect', checkNavigation);
  page.on('did-fail-load', (_event, errorCode, _description, _url, isMainFrame) => {
    if (isMainFrame && errorCode !== ERR_ABORTED) onOutcome(FAILED);
  });
  page.on('render-process-gone', () => onOutcome(FAILED));
  window.on('closed', () => onOutcome({ outcome: 'closed' }));
  loadPage(window, address).catch(() => onOutcome(FAILED));
  return window;
}

/**
 * Shows the page on which a card holder confirms a new card. It gets a window of its own, because the main window may
 * hold a call and must never leave its page.
 */
export function installPaymentConfirmation(main: BrowserWindow): void {
  let current: BrowserWindow | undefined;

  function close() {
    const window = current;
    current = undefined;
    if (window && !window.isDestroyed()) window.destroy();
  }

  function open(address: string) {
    const report = (outcome: PaymentConfirmationOutcome) =>
      sendToPage(main, 'payment-confirmation-result', { address, ...outcome });
    if (!isSecureAddress(address)) return report(FAILED);
    const window = openWindow(address, (outcome) => {
      if (current !== window) return;
      close();
      report(outcome);
      if (!main.isDestroyed() && main.isVisible()) main.focus();
    });
    current = window;
  }

  lockDownPartition();
  onMessageFromPage('set-payment-confirmation', (address) => {
    close();
    if (typeof address === 'string') open(address);
  });
  // A page that has loaded anew or crashed waits for no result any more.
  main.webContents.on('did-navigate', close);
  main.webContents.on('render-process-gone', close);
  main.on('closed', close);
}
