import type { BrowserWindow } from 'electron';

/** Completes when the page has loaded, or when another load has replaced it, as when the user reloads the page. */
export async function loadPage(window: BrowserWindow, address: string): Promise<void> {
  try {
    await window.loadURL(address);
  } catch (error) {
    if (!String(error).includes('ERR_ABORTED')) throw error;
  }
}
