import type { DevToolsSession, Payload } from '../chromium.ts';
import { getHandledSchemes, getSchemeHandler, toChromiumAddress, toHostAddress } from './protocol.ts';
import { startSchemeServer } from './schemeServer.ts';

/** The pages by their main frame. A page says whether it may be left for an address. */
export const pages = new Map<string, { canLeaveFor(address: string): boolean }>();

/** Sends requests for a scheme of the host to its handler, and asks the pages before they are left. */
export async function answerRequests(browser: DevToolsSession): Promise<void> {
  const toServerAddress = await startSchemeServer();

  function answer({ requestId, request, resourceType, frameId }: Payload<'Fetch.requestPaused'>) {
    const address = toHostAddress(request.url);
    if (resourceType === 'Document' && pages.get(frameId)?.canLeaveFor(address) === false) {
      return browser.send('Fetch.failRequest', { requestId, errorReason: 'Aborted' });
    }
    // The page does not see this change of the address.
    const url = getSchemeHandler(address) && toServerAddress(address);
    return browser.send('Fetch.continueRequest', { requestId, url });
  }

  browser.on('Fetch.requestPaused', (paused) => {
    // Fails only when the page or Chromium is gone meanwhile.
    answer(paused).catch(() => {});
  });
  const handled = getHandledSchemes().map((scheme) => ({ urlPattern: toChromiumAddress(`${scheme}://*/*`) }));
  await browser.send('Fetch.enable', { patterns: [...handled, { urlPattern: '*', resourceType: 'Document' }] });
}
