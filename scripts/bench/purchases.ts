import type { Page } from 'playwright-core';
import { findAccount } from '#standin/service/session.ts';
import type { Measure } from './measure.ts';
import { readHeap } from './window/readHeap.ts';
import { service, startSignedIn } from './window/startProgram.ts';
import { measureResponse } from './window/timing.ts';

const EMAIL = 'private@zelvo.example';
const ADDITIONS = 20;

const account = findAccount(service.state, EMAIL);
if (account) account.announcements = [];

const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click();

/** The page is usable when its button can pay: prices, cards and the provider's key have come. */
async function openRenewal(pageFolder: string) {
  const program = await startSignedIn(pageFolder, EMAIL);
  const until = { selector: 'fieldset button:enabled:not([aria-busy=true])', text: 'Renew subscription' };
  const timeMs = await measureResponse(program.page, { from: 'click', until }, () =>
    press(program.page, 'Re-subscribe'),
  );
  return { ...program, timeMs };
}

async function measureOpening(pageFolder: string) {
  const { timeMs, quit } = await openRenewal(pageFolder);
  await quit();
  return timeMs;
}

async function abandonCardAddition(page: Page) {
  await press(page, 'Add new card');
  await page.frameLocator('iframe[title="Card details"]').getByLabel('Card number').fill('4999 0000');
  await press(page, 'Cancel');
  await page.getByRole('dialog').waitFor({ state: 'detached' });
}

async function measureHeapLeft(pageFolder: string) {
  const { page, quit } = await openRenewal(pageFolder);
  // The first addition loads the scripts, which stay.
  await abandonCardAddition(page);
  const before = await readHeap(page);
  for (let count = 0; count < ADDITIONS; count += 1) await abandonCardAddition(page);
  const left = (await readHeap(page)) - before;
  await quit();
  return left;
}

export default [
  { name: 'Click to a usable purchase page', unit: 'ms', runs: 5, run: ({ pageFolder }) => measureOpening(pageFolder) },
  {
    name: `Memory left after ${ADDITIONS} abandoned card additions`,
    unit: 'MB',
    runs: 1,
    run: ({ pageFolder }) => measureHeapLeft(pageFolder),
  },
] satisfies Measure[];
