import type { Measure } from './measure.ts';
import { startPhone } from './window/startPhone.ts';
import { account, startSignedIn } from './window/startProgram.ts';
import { measureMinuteOfWork } from './window/workingTime.ts';

/** The page's own processor time during a call whose card is shown. Audio runs in other processes and threads. */
async function measureCallScreen(pageFolder: string): Promise<number> {
  const { page, quit } = await startSignedIn(pageFolder);
  const phone = await startPhone();
  await phone.call(account?.categories[0]?.virtualPhoneNumber.number ?? '');
  await page.getByRole('button', { name: 'Answer' }).click();
  await page.getByRole('timer').waitFor();

  const timeMs = await measureMinuteOfWork(page);

  await phone.quit();
  await quit();
  return timeMs;
}

export default [
  {
    name: 'Processor time of the page in a minute of a call on screen',
    unit: 'ms',
    runs: 1,
    run: ({ pageFolder }) => measureCallScreen(pageFolder),
  },
] satisfies Measure[];
