import { chromium } from 'playwright-core';
import { openPhone } from '#standin/service/phone/openPhone.ts';
import { findChromium } from '../chromium.mjs';
import type { Measure } from './measure.ts';
import { account, service, startSignedIn } from './window/startProgram.ts';

const MINUTE_MS = 60_000;

/** What the page itself works while a call goes on and its card is shown. The sound has processes and threads of its own. */
async function measureCallScreen(pageFolder: string): Promise<number> {
  const { page, quit } = await startSignedIn(pageFolder);
  const phones = await chromium.launch({
    executablePath: findChromium(),
    args: ['--autoplay-policy=no-user-gesture-required'],
  });
  const phone = await openPhone(phones, service, '+33639980001');
  await phone.call(account?.categories[0]?.virtualPhoneNumber.number ?? '');
  await page.getByRole('button', { name: 'Answer' }).click();
  await page.getByRole('timer').waitFor();

  const devTools = await page.context().newCDPSession(page);
  await devTools.send('Performance.enable', { timeDomain: 'threadTicks' });
  const readWorkingTime = async () => {
    const { metrics } = await devTools.send('Performance.getMetrics');
    return metrics.find(({ name }) => name === 'TaskDuration')?.value ?? Number.NaN;
  };
  const before = await readWorkingTime();
  await page.waitForTimeout(MINUTE_MS);
  const after = await readWorkingTime();

  await phones.close();
  await quit();
  return (after - before) * 1000;
}

export default [
  {
    name: 'Processor time of the page in a minute of a call on screen',
    unit: 'ms',
    runs: 1,
    run: ({ pageFolder }) => measureCallScreen(pageFolder),
  },
] satisfies Measure[];
