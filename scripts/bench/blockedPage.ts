import type { Measure } from './measure.ts';
import { startSignedIn } from './window/startProgram.ts';

/** The page is usable when its second list is there. Its own files have not been loaded before the click. */
async function measureOpening(pageFolder: string) {
  const { page, quit } = await startSignedIn(pageFolder, 'busy@zelvo.example');
  await page.getByRole('banner').getByRole('button', { name: 'Camille' }).click();
  await page.getByRole('menu').getByText('Preferences').click();
  await page.getByRole('heading', { name: 'Language' }).waitFor();
  const timeMs = await page.getByRole('link', { name: 'Blocked numbers' }).evaluate(async (link: HTMLElement) => {
    const clickedAt = performance.now();
    link.click();
    while (!document.querySelector('[data-hash-id="#blocked-numbers"] li')) await new Promise(requestAnimationFrame);
    await new Promise(requestAnimationFrame);
    return performance.now() - clickedAt;
  });
  await quit();
  return timeMs;
}

export default [
  {
    name: 'Click to the blocked numbers of a busy account',
    unit: 'ms',
    runs: 3,
    run: ({ pageFolder }) => measureOpening(pageFolder),
  },
] satisfies Measure[];
