import type { Page } from 'playwright-core';
import type { Measure } from '../measure.ts';
import { getBusyAccount, getBusyProgram, getRows, type ListPage, openPage } from './listPage.ts';
import { measureResponse } from './timing.ts';

const CONVERSATION = 'section[aria-label="Conversation"]';
const BUBBLES = `${CONVERSATION} li`;

/** What is measured in the busy user's longest conversation. */
export function measureConversation(messagesPage: ListPage): Measure[] {
  async function open(page: Page) {
    await openPage(page, messagesPage);
    const row = getRows(page, messagesPage).filter({ hasText: findLongest().messages[0]?.body ?? '' });
    return measureResponse(page, { from: 'click', until: { selector: BUBBLES } }, () => row.first().click());
  }

  const measure = (what: string, run: (page: Page) => Promise<number>, options?: Partial<Measure>): Measure => ({
    name: `A conversation of 2,000 messages: ${what}`,
    unit: 'ms',
    ...options,
    run: async ({ pageFolder }) => run((await getBusyProgram(pageFolder)).page),
  });

  return [
    measure(
      'its last older page',
      async (page) => {
        await open(page);
        const { length } = findLongest().messages;
        return timeLastPage(page, length);
      },
      { runs: 1 },
    ),
    measure('a key in the composer, with all messages shown', async (page) => {
      const composer = page.getByRole('main').locator('textarea');
      await composer.fill('');
      const until = { selector: 'main textarea', text: 'a' };
      return measureResponse(page, { from: 'keydown', until }, () => page.keyboard.press('a'));
    }),
    measure('a click on its row to its messages', open),
  ];
}

const findLongest = () =>
  getBusyAccount().conversations.reduce((longest, next) =>
    next.messages.length > longest.messages.length ? next : longest,
  );

/** Scrolls up page by page, and gives the time from the last answer of the service to its messages. */
async function timeLastPage(page: Page, messageCount: number) {
  const scroller = page.locator(CONVERSATION);
  const countBubbles = () => scroller.evaluate((element) => element.querySelectorAll('li').length);
  let time = 0;
  for (let count = await countBubbles(); count < messageCount; count = await countBubbles()) {
    const until = { selector: BUBBLES, count: count + 1 };
    time = await measureResponse(page, { from: 'answer', until }, () =>
      scroller.evaluate((element) => element.scrollTo({ top: -element.scrollHeight })),
    );
  }
  return time;
}
