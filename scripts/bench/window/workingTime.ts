import type { Page } from 'playwright-core';

const MINUTE_MS = 60_000;

/** The processor time in ms that the page's own thread uses in the next minute. */
export async function measureMinuteOfWork(page: Page): Promise<number> {
  const devTools = await page.context().newCDPSession(page);
  await devTools.send('Performance.enable', { timeDomain: 'threadTicks' });
  const readWorkingTime = async () => {
    const { metrics } = await devTools.send('Performance.getMetrics');
    return metrics.find(({ name }) => name === 'TaskDuration')?.value ?? Number.NaN;
  };
  const before = await readWorkingTime();
  await page.waitForTimeout(MINUTE_MS);
  return ((await readWorkingTime()) - before) * 1000;
}
