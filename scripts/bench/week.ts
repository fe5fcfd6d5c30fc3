import type { Page } from 'playwright-core';
import type { Measure } from './measure.ts';
import { watchResources } from './week/resources.ts';
import { openRow, playRound, takeCall } from './week/work.ts';
import { readHeap } from './window/readHeap.ts';
import { startPhone } from './window/startPhone.ts';
import { account, startSignedIn } from './window/startProgram.ts';
import { measureMinuteOfWork } from './window/workingTime.ts';

const ROUNDS = 100;
/** Toasts go, and the request cache drops what no screen has used for a minute. */
const SETTLING_MS = 65_000;

const FIGURES = [
  'heap',
  'DOM nodes',
  'listeners',
  'microphones',
  'audio contexts',
  'peer connections',
  'object addresses',
  'timers',
] as const;

/** Always on the same screen, so that two readings can be compared. */
async function readFigures(page: Page): Promise<Record<(typeof FIGURES)[number], number>> {
  await page.locator('nav a[href="/contacts"]').click();
  await openRow(page, 'Voicemails', 0);
  await page.waitForTimeout(SETTLING_MS);
  const resources = await page.evaluate(() => countResources());
  // First, since it collects the garbage, which the counters would count too.
  const heap = await readHeap(page);
  const devTools = await page.context().newCDPSession(page);
  const { nodes, jsEventListeners } = await devTools.send('Memory.getDOMCounters');
  await devTools.detach();
  return { heap, 'DOM nodes': nodes, listeners: jsEventListeners, ...resources };
}

/** 200 calls, 2,000 pushed messages, 500 changes of page and 100 dialogs. It fails if no call rings afterwards. */
async function playWeek(pageFolder: string) {
  if (account) account.announcements = [];
  const { page, quit } = await startSignedIn(pageFolder);
  const phone = await startPhone();
  await page.addInitScript(watchResources);
  await Promise.all([page.waitForEvent('load'), page.evaluate(() => location.reload())]);
  await page.getByRole('button', { name: 'Make a call', disabled: false }).waitFor();

  let round = 0;
  for (; round < ROUNDS / 10; round += 1) await playRound(page, phone, round);
  const afterTenth = await readFigures(page);
  for (; round < ROUNDS; round += 1) await playRound(page, phone, round);
  const afterWeek = await readFigures(page);
  const idleMs = await measureMinuteOfWork(page);
  await takeCall(page, phone);

  await phone.quit();
  await quit();
  return { afterTenth, afterWeek, idleMs };
}

let week: ReturnType<typeof playWeek> | undefined;

const measure = (
  name: string,
  unit: string,
  pick: (results: Awaited<NonNullable<typeof week>>) => number,
): Measure => ({
  name,
  unit,
  runs: 1,
  async run({ pageFolder }) {
    week ??= playWeek(pageFolder);
    return pick(await week);
  },
});

export default [
  ...FIGURES.flatMap((figure) => {
    const unit = figure === 'heap' ? 'MB' : 'left';
    return [
      measure(`A working week, ${figure} after the first tenth`, unit, ({ afterTenth }) => afterTenth[figure]),
      measure(`A working week, ${figure} at the end`, unit, ({ afterWeek }) => afterWeek[figure]),
    ];
  }),
  measure('Processor time of the page in an idle minute after that week', 'ms', ({ idleMs }) => idleMs),
];
