import { mkdirSync } from 'node:fs';
import { Chromium } from '../chromium.ts';
import { desk } from './desk.ts';
import { toHostAddress } from './protocol.ts';
import { answerRequests } from './requests.ts';

const UNTHROTTLED = [
  '--disable-background-timer-throttling',
  '--disable-renderer-backgrounding',
  '--disable-backgrounding-occluded-windows',
];

let chromium: Promise<Chromium> | undefined;
let isClosing = false;

/** Chromium starts with the first window, which also decides whether hidden pages run at full speed. */
export function openChromium({ isThrottled }: { isThrottled: boolean }): Promise<Chromium> {
  chromium ??= launch(isThrottled ? [] : UNTHROTTLED);
  return chromium;
}

/** The addresses of all pages that the user can see. */
export async function getOpenPages(): Promise<string[]> {
  const { browser } = await openChromium({ isThrottled: false });
  const { targetInfos } = await browser.send('Target.getTargets');
  return targetInfos.filter(({ type }) => type === 'page').map(({ url }) => toHostAddress(url));
}

export async function closeChromium(): Promise<void> {
  isClosing = true;
  const running = await chromium?.catch(() => undefined);
  await running?.close();
}

async function launch(flags: string[]): Promise<Chromium> {
  mkdirSync(desk.userData, { recursive: true });
  const launched = new Chromium(desk.userData, [...flags, ...desk.chromiumArgs]);
  await answerRequests(launched.browser);
  await launched.browser.send('Target.setDiscoverTargets', { discover: true });
  void launched.ended.then(() => {
    // Nothing is left from which the user could open the window again.
    if (!isClosing) desk.exit(0);
  });
  return launched;
}
