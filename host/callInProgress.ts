import { powerSaveBlocker, type WebContents } from 'electron';
import { onMessageFromPage } from './pageMessages.ts';

let inProgress = false;
let blocker: number | undefined;
const watchedPages = new WeakSet<WebContents>();

export const isCallInProgress = (): boolean => inProgress;

/** The machine does not fall asleep during a call. */
function setCallInProgress(next: boolean): void {
  inProgress = next;
  if (next) {
    blocker ??= powerSaveBlocker.start('prevent-app-suspension');
  } else if (blocker !== undefined) {
    powerSaveBlocker.stop(blocker);
    blocker = undefined;
  }
}

/** A page that is gone can no longer say that its call has ended. */
function watchPage(page: WebContents): void {
  if (watchedPages.has(page)) return;
  watchedPages.add(page);
  page.on('render-process-gone', () => setCallInProgress(false));
  page.once('destroyed', () => setCallInProgress(false));
}

export function registerCallInProgressIpc(): void {
  onMessageFromPage('set-call-in-progress', (next, page) => {
    watchPage(page);
    setCallInProgress(next === true);
  });
}
