import type { Page } from 'playwright-core';
import type { Account } from '#standin/service/accounts.ts';
import { findAccount } from '#standin/service/session.ts';
import type { Measure } from '../measure.ts';
import { service, startSignedIn } from './startProgram.ts';
import { countDroppedFrames, FRAMES, measureResponse } from './timing.ts';

const BUSY_USER = 'busy@zelvo.example';
const SEARCH_DELAY_MS = 500;

/** One of the pages with a list on the left and details on the right. */
export type ListPage = {
  /** The name of its tab and of its list. */
  name: string;
  path: string;
  /** A text that some of its rows show. */
  searchText: string;
  /** Pushes a new record of this number, which appears among the first rows and shows the number. */
  push: (account: Account, phoneNumber: string, shownNumber: string) => void;
};

let program: ReturnType<typeof startSignedIn> | undefined;

/** All measures share one window, so that the last one finds every list loaded. */
export function getBusyProgram(pageFolder: string) {
  getBusyAccount().announcements = [];
  program ??= startSignedIn(pageFolder, BUSY_USER);
  return program;
}

export function getBusyAccount(): Account {
  const account = findAccount(service.state, BUSY_USER);
  if (!account) throw new Error(`The service has no user ${BUSY_USER}`);
  return account;
}

const getRowsSelector = ({ name }: ListPage) => `[role="list"][aria-label="${name}"] button`;
export const getRows = (page: Page, listPage: ListPage) => page.locator(getRowsSelector(listPage));
export const getScroller = (page: Page) => page.getByRole('main').getByTestId('virtuoso-scroller').first();

const clickTab = (page: Page, path: string) => page.locator(`nav a[href="${path}"]`).click();

/** Shows the page at its top, with nothing searched or selected. Gives the time from the click on its tab to its rows. */
export async function openPage(page: Page, listPage: ListPage) {
  await clickTab(page, getOtherPath(listPage));
  await getRows(page, listPage).first().waitFor({ state: 'detached' });
  const until = { selector: getRowsSelector(listPage) };
  return measureResponse(page, { from: 'click', until }, () => clickTab(page, listPage.path));
}

/** Scrolls to the end of the open list until it has no more pages. */
export const loadWholeList = (page: Page) =>
  getScroller(page).evaluate(async (scroller) => {
    // After the rows comes the loader, for as long as there are more, and then always some room.
    const hasLoader = () => scroller.querySelectorAll('[role="list"] + div > *').length > 1;
    do {
      scroller.scrollTop = scroller.scrollHeight;
      await new Promise(requestAnimationFrame);
    } while (hasLoader());
  });

const getOtherPath = ({ path }: ListPage) => (path === '/calls' ? '/voicemails' : '/calls');

/** What is measured on each of these pages. */
export function measureListPage(listPage: ListPage): Measure[] {
  const { name, searchText } = listPage;
  const rows = getRowsSelector(listPage);
  const open = (page: Page) => openPage(page, listPage);
  const getSearchBox = (page: Page) => page.getByRole('search').getByRole('textbox');
  let count = 0;

  const measure = (what: string, run: (page: Page) => Promise<number>, options?: Partial<Measure>): Measure => ({
    name: `${name}: ${what}`,
    unit: 'ms',
    ...options,
    run: async ({ pageFolder }) => run((await getBusyProgram(pageFolder)).page),
  });

  return [
    measure(
      'a click on the tab to the first rows, on the first visit',
      async (page) => {
        const loaded = page.waitForEvent('load');
        await page.evaluate((path) => location.assign(path), getOtherPath(listPage));
        await loaded;
        await page.getByRole('heading', { level: 1 }).waitFor();
        await page.getByRole('main').getByRole('progressbar').waitFor({ state: 'detached' });
        // A user takes a moment, in which the program prepares its searches.
        await page.waitForTimeout(2000);
        return open(page);
      },
      { runs: 3 },
    ),
    measure('a click on the tab to the first rows', open),
    measure('frames dropped while the list scrolls and loads', (page) => countDroppedFrames(getScroller(page)), {
      unit: `of ${FRAMES}`,
      runs: 1,
    }),
    measure('a key in the search box', async (page) => {
      await open(page);
      await getSearchBox(page).focus();
      return measureResponse(page, { from: 'keydown', until: { selector: 'search button' } }, () =>
        page.keyboard.press('a'),
      );
    }),
    measure('the stored search text to its rows, with all pages loaded', async (page) => {
      await open(page);
      await loadWholeList(page);
      await open(page);
      const until = { selector: `${rows} mark`, text: searchText };
      return measureResponse(page, { from: SEARCH_DELAY_MS, until }, () => getSearchBox(page).fill(searchText));
    }),
    measure('a push to its row', async (page) => {
      await open(page);
      count += 1;
      const text = `+33 3 53 01 77 ${10 + count}`;
      const push = () => listPage.push(getBusyAccount(), text.replace(/\D/g, ''), text);
      return measureResponse(page, { from: 'answer', until: { selector: rows, text } }, push);
    }),
    measure('a click on a row to its details', async (page) => {
      await open(page);
      count += 1;
      const row = getRows(page, listPage).nth(count % 5);
      const until = { selector: '[data-testid="info-topbar-actions-root"]' };
      return measureResponse(page, { from: 'click', until }, () => row.click());
    }),
  ];
}
