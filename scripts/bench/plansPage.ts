import type { Measure } from './measure.ts';
import { account, startSignedIn } from './window/startProgram.ts';

/** The page is usable when the card of each number shows its usage. */
async function measureOpening(pageFolder: string) {
  if (account) account.announcements = [];
  const { page, quit } = await startSignedIn(pageFolder);
  await page.getByRole('button', { name: account?.user.firstName }).first().click();
  const timeMs = await page
    .getByRole('menu')
    .getByText('My numbers')
    .evaluate(async (menuItem: HTMLElement) => {
      const clickedAt = performance.now();
      menuItem.click();
      const isUsable = () => document.querySelector('main article') && !document.querySelector('main [aria-busy=true]');
      while (!isUsable()) await new Promise(requestAnimationFrame);
      return performance.now() - clickedAt;
    });
  await quit();
  return timeMs;
}

export default [
  { name: 'Click to a usable plans page', unit: 'ms', runs: 5, run: ({ pageFolder }) => measureOpening(pageFolder) },
] satisfies Measure[];
