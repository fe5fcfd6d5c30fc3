import { existsSync, mkdirSync, writeFileSync } from 'node:fs';
import { connect } from 'node:net';
import { join } from 'node:path';
import { Chromium } from '../chromium.ts';
import { desk } from './desk.ts';
import { toHostAddress } from './protocol.ts';
import { answerRequests } from './requests.ts';

const UNTHROTTLED = [
  '--disable-background-timer-throttling',
  '--disable-renderer-backgrounding',
  '--disable-backgrounding-occluded-windows',
];

/** The window is a program's and no browser's: it offers neither to keep what is typed nor to translate. */
const PREFERENCES = {
  credentials_enable_service: false,
  autofill: { profile_enabled: false, credit_card_enabled: false },
  translate: { enabled: false },
};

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
  if (await isProfileInUse()) {
    throw new Error('The program runs already: end it first, or start this one with --user-data-dir=ANOTHER_FOLDER');
  }
  writePreferences();
  const launched = new Chromium(desk.userData, [...flags, ...desk.chromiumArgs]);
  await answerRequests(launched.browser);
  await launched.browser.send('Target.setDiscoverTargets', { discover: true });
  void launched.ended.then(() => {
    // Nothing is left from which the user could open the window again.
    if (!isClosing) desk.exit(0);
  });
  return launched;
}

/** A second Chromium would only open an empty window in the first, and end. */
function isProfileInUse(): Promise<boolean> {
  return new Promise((resolve) => {
    const socket = connect(join(desk.userData, 'SingletonSocket'));
    socket.once('error', () => resolve(false));
    socket.once('connect', () => {
      socket.destroy();
      resolve(true);
    });
  });
}

/** Writes them only into a new profile, since Chromium maintains the file from then on. */
function writePreferences(): void {
  const folder = join(desk.userData, 'Default');
  const file = join(folder, 'Preferences');
  if (existsSync(file)) return;
  mkdirSync(folder, { recursive: true });
  writeFileSync(file, JSON.stringify(PREFERENCES));
}
