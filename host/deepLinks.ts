import type { BrowserWindow } from 'electron';
import { sendToPage } from './pageMessages.ts';
import { SCHEME } from './settings.ts';

let target: BrowserWindow | undefined;
const waiting: string[] = [];

const isDeepLink = (text: string): boolean => text.startsWith(`${SCHEME}://`) || text.startsWith('tel:');

export const findDeepLink = (commandLine: string[]): string | undefined => commandLine.find(isDeepLink);

function logDeepLink(link: string): void {
  try {
    const { host, pathname, search, searchParams } = new URL(link);
    const parameters = Object.fromEntries(searchParams);
    console.log('[deep-link]', { link, host, path: pathname, query: search, parameters });
  } catch (error) {
    console.log('[deep-link] invalid URL', link, error);
  }
}

function deliverWaitingLinks(): void {
  if (!target) return;
  for (const link of waiting.splice(0)) sendToPage(target, 'deep-link', link);
}

/** Hands a link to the page, now or as soon as the page has loaded. Other texts are ignored. */
export function forwardDeepLink(link = ''): void {
  if (!isDeepLink(link)) return;
  logDeepLink(link);
  waiting.push(link);
  if (target && !target.webContents.isLoadingMainFrame()) deliverWaitingLinks();
}

export function setDeepLinkTarget(window: BrowserWindow): void {
  target = window;
  if (!window.webContents.isLoadingMainFrame()) deliverWaitingLinks();
  window.webContents.on('did-finish-load', deliverWaitingLinks);
  // The page still counts as loading for a moment after that, so a link that arrives then waits for this event.
  window.webContents.on('did-stop-loading', deliverWaitingLinks);
  window.once('closed', () => {
    target = undefined;
  });
}
