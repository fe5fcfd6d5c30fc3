import { shell, type WebContents } from 'electron';

const isWebAddress = (text: string): boolean => text.startsWith('http://') || text.startsWith('https://');

/** Opens an address in the system's browser. */
function openExternalLink(address: string): void {
  shell.openExternal(address).catch(() => {});
}

/** The page never opens a window and never leaves for an address that is not its own: the system's browser shows these. */
export function keepPageInWindow(page: WebContents, isOwnAddress: (address: string) => boolean): void {
  const openOutside = (address: string) => {
    if (isWebAddress(address)) openExternalLink(address);
  };
  page.setWindowOpenHandler(({ url }) => {
    openOutside(url);
    return { action: 'deny' };
  });
  page.on('will-navigate', (event) => {
    if (isOwnAddress(event.url)) return;
    event.preventDefault();
    openOutside(event.url);
  });
}
