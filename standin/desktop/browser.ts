import { mkdirSync } from 'node:fs';
import { Chromium } from '../chromium.ts';
import { desk } from './desk.ts';
import { answerRequests } from './requests.ts';

const UNTHROTTLED = [
  '--disable-background-timer-throttling',
  '--disable-renderer-backgrounding',
  '--disable-backgrounding-occluded-windows',
];

let chromium: Promise<Chromium> | undefined;

/** Chromium starts with the first window, which also decides whether hidden pages run at full speed. */
export function openChromium({ isThrottled }: { isThrottled: boolean }): Promise<Chromium> {
  chromium ??= launch(isThrottled ? [] : UNTHROTTLED);
  return chromium;
}

export async function closeChromium(): Promise<void> {
  const running = await chromium?.catch(() => undefined);
  await running?.close();
}

async function launch(flags: string[]): Promise<Chromium> {
  mkdirSync(desk.userData, { recursive: true });
  const launched = new Chromium(desk.userData, [...flags, ...desk.chromiumArgs]);
  await answerRequests(launched.browser);
  await launched.browser.send('Target.setDiscoverTargets', { discover: true });
  return launched;
}
