import type { DevToolsSession, Payload } from '../chromium.ts';
import { getHandledSchemes, getSchemeHandler, toChromiumAddress, toHostAddress } from './protocol.ts';

/** The pages by their main frame. A page says whether it may be left for an address. */
export const pages = new Map<string, { canLeaveFor(address: string): boolean }>();

/** Answers what the host's scheme handlers answer, and asks the pages before they are left. */
export async function answerRequests(browser: DevToolsSession): Promise<void> {
  browser.on('Fetch.requestPaused', (paused) => {
    // Fails only when the page or Chromium is gone meanwhile.
    answer(browser, paused).catch(() => {});
  });
  const handled = getHandledSchemes().map((scheme) => ({ urlPattern: toChromiumAddress(`${scheme}://*/*`) }));
  await browser.send('Fetch.enable', { patterns: [...handled, { urlPattern: '*', resourceType: 'Document' }] });
}

async function answer(browser: DevToolsSession, paused: Payload<'Fetch.requestPaused'>): Promise<void> {
  const { requestId, request, resourceType, frameId } = paused;
  const address = toHostAddress(request.url);
  if (resourceType === 'Document' && pages.get(frameId)?.canLeaveFor(address) === false) {
    await browser.send('Fetch.failRequest', { requestId, errorReason: 'Aborted' });
    return;
  }
  const handler = getSchemeHandler(address);
  if (!handler) {
    await browser.send('Fetch.continueRequest', { requestId });
    return;
  }
  const { method, headers, postData: body } = request;
  try {
    const response = await handler(new Request(address, { method, headers, body }));
    await browser.send('Fetch.fulfillRequest', {
      requestId,
      responseCode: response.status,
      responseHeaders: [...response.headers].map(([name, value]) => ({ name, value })),
      body: Buffer.from(await response.arrayBuffer()).toString('base64'),
    });
  } catch {
    await browser.send('Fetch.failRequest', { requestId, errorReason: 'Failed' });
  }
}
