import type { Measure } from './measure.ts';
import { measureConversation } from './window/conversation.ts';
import {
  getBusyProgram,
  getScroller,
  type ListPage,
  loadWholeList,
  measureListPage,
  openPage,
} from './window/listPage.ts';
import { readHeap } from './window/readHeap.ts';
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

const MESSAGES: ListPage = {
  name: 'Messages',
  path: '/messages',
  searchText: 'an',
  push({ conversations, pushes }, sourcePhoneNumber) {
    pushes.add('MESSAGE', {
      ...conversations[0]?.messages.find(({ incoming }) => incoming),
      id: sourcePhoneNumber,
      threadId: sourcePhoneNumber,
      sourcePhoneNumber,
      createdAt: new Date().toISOString(),
    });
  },
};

const VOICEMAILS: ListPage = {
  name: 'Voicemails',
  path: '/voicemails',
  searchText: 'an',
  push({ voicemails, pushes }, callingPartyPhone) {
    pushes.add('VOICEMAIL', {
      ...voicemails[0],
      id: callingPartyPhone,
      callingPartyPhone,
      created: new Date().toISOString(),
    });
  },
};

const CONTACTS: ListPage = {
  name: 'Contacts',
  path: '/contacts',
  searchText: 'An',
  push({ pushes }, id, shownNumber) {
    // This name sorts before the contacts without one, who stand at the top under their mobile numbers.
    pushes.add('SIMPLE_CONTACT', { id, firstName: shownNumber, phones: [] });
  },
};

const PAGES = [CALLS, MESSAGES, VOICEMAILS, CONTACTS];

/** Goes down the history by keyboard and selects each call. Every fourth or so has a recording, which is loaded. */
async function measureHeapLeft(pageFolder: string) {
  const { page } = await getBusyProgram(pageFolder);
  const readHeapAtTop = async () => {
    await openPage(page, CALLS);
    return readHeap(page);
  };

  const before = await readHeapAtTop();
  await getScroller(page).getByRole('button').first().focus();
  for (let count = 0; count < SELECTED_ROWS; count += 1) {
    await page.keyboard.press('Enter');
    await page.getByRole('main').getByRole('progressbar').first().waitFor({ state: 'detached' });
    await page.keyboard.press('ArrowDown');
  }
  return (await readHeapAtTop()) - before;
}

async function measureMemory(pageFolder: string) {
  const program = await getBusyProgram(pageFolder);
  for (const listPage of PAGES) {
    await openPage(program.page, listPage);
    await loadWholeList(program.page);
  }
  return readRendererMemory(program);
}

/** Scrolling leaves much garbage, which the browser collects when the page rests. This ends the program, so it is last. */
async function measureMemoryAtRest(pageFolder: string) {
  const program = await getBusyProgram(pageFolder);
  await program.page.waitForTimeout(60_000);
  const memory = await readRendererMemory(program);
  await program.quit();
  return memory;
}

export default [
  ...PAGES.flatMap(measureListPage),
  ...measureConversation(MESSAGES),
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
  {
    name: 'The same memory after a minute of rest',
    unit: 'MB',
    runs: 1,
    run: ({ pageFolder }) => measureMemoryAtRest(pageFolder),
  },
] satisfies Measure[];
