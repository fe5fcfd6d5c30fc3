import type { Measure } from './measure.ts';
import {
  getBusyProgram,
  getScroller,
  type ListPage,
  loadWholeList,
  measureListPage,
  openPage,
} from './window/listPage.ts';
import { readRendererMemory } from './window/startProgram.ts';

const SELECTED_ROWS = 200;

const CALLS: ListPage = {
  name: 'Calls',
  path: '/calls',
  searchText: 'an',
  push({ callLogs, pushes }, secondPartyPhone) {
    pushes.add('CALLLOG', {
      ...callLogs[0],
      id: secondPartyPhone,
      secondPartyPhone,
      startedAt: new Date().toISOString(),
    });
  },
};

const PAGES = [CALLS];

/** Goes down the history by keyboard and selects each call. Every fourth or so has a recording, which is loaded. */
async function measureHeapLeft(pageFolder: string) {
  const { page } = await getBusyProgram(pageFolder);
  const devTools = await page.context().newCDPSession(page);
  const readHeap = async () => {
    await openPage(page, CALLS);
    await devTools.send('HeapProfiler.collectGarbage');
    return (await devTools.send('Runtime.getHeapUsage')).usedSize / 1e6;
  };

  const before = await readHeap();
  await getScroller(page).getByRole('button').first().focus();
  for (let count = 0; count < SELECTED_ROWS; count += 1) {
    await page.keyboard.press('Enter');
    await page.getByRole('main').getByRole('progressbar').first().waitFor({ state: 'detached' });
    await page.keyboard.press('ArrowDown');
  }
  return (await readHeap()) - before;
}

/** It ends the program, and so comes last. */
async function measureMemory(pageFolder: string) {
  const program = await getBusyProgram(pageFolder);
  for (const listPage of PAGES) {
    await openPage(program.page, listPage);
    await loadWholeList(program.page);
  }
  const memory = await readRendererMemory(program);
  await program.quit();
  return memory;
}

export default [
  ...PAGES.flatMap(measureListPage),
  {
    name: `Heap left after selecting ${SELECTED_ROWS} calls`,
    unit: 'MB',
    runs: 1,
    run: ({ pageFolder }) => measureHeapLeft(pageFolder),
  },
  {
    name: 'Memory of the page with all lists loaded',
    unit: 'MB',
    runs: 1,
    run: ({ pageFolder }) => measureMemory(pageFolder),
  },
] satisfies Measure[];
