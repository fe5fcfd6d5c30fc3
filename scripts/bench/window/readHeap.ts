import type { Page } from 'playwright-core';

/** Gives the size in MB of what the page still holds after garbage collection. */
export async function readHeap(page: Page): Promise<number> {
  const devTools = await page.context().newCDPSession(page);
  for (let count = 0; count < 3; count += 1) await devTools.send('HeapProfiler.collectGarbage');
  const { usedSize } = await devTools.send('Runtime.getHeapUsage');
  await devTools.detach();
  return usedSize / 1_000_000;
}
