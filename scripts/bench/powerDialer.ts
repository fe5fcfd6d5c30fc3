import type { Page } from 'playwright-core';
import { createPowerDialer } from '#standin/service/demo/powerDialer.ts';
import type { Measure } from './measure.ts';
import { startPhone } from './window/startPhone.ts';
import { account, startSignedIn } from './window/startProgram.ts';
import { measureResponse } from './window/timing.ts';
import { measureMinuteOfWork } from './window/workingTime.ts';

/** Starts the first campaign anew, and takes the measure once its first prospect has answered. */
async function inCampaignCall(pageFolder: string, measure: (page: Page) => Promise<number>): Promise<number> {
  if (account) Object.assign(account, { announcements: [], powerDialer: createPowerDialer([]) });
  const { page, quit } = await startSignedIn(pageFolder);
  const phone = await startPhone();
  await page.getByRole('link', { name: 'Power dialer' }).click();
  await page.getByTestId('power-dialer-card-start-campaign-1').click();
  await page.getByRole('button', { name: 'Start calling' }).click();
  await phone.answer();
  await page.getByRole('button', { name: 'Put call on hold', disabled: false }).waitFor();
  const result = await measure(page);
  await phone.quit();
  await quit();
  return result;
}

async function measureSaving(page: Page): Promise<number> {
  await page.getByRole('button', { name: 'End call' }).click();
  await page.getByTestId('power-dialer-wrap-up-tags').getByRole('button').first().click();
  await page.getByTestId('power-dialer-wrap-up-pitch-stage').click();
  await page.getByRole('option', { name: 'Fully argued' }).click();
  await page.getByTestId('power-dialer-wrap-up-outcome').click();
  await page.getByRole('option', { name: 'Lost' }).click();
  const until = { selector: '[data-testid="power-dialer-pre-call"]', text: 'Barnaby Quillstone' };
  return measureResponse(page, { from: 'click', until }, () => page.getByTestId('power-dialer-wrap-up-save').click());
}

export default [
  {
    name: '"Save & Continue" to the next prospect on screen',
    unit: 'ms',
    runs: 3,
    run: ({ pageFolder }) => inCampaignCall(pageFolder, measureSaving),
  },
  {
    name: 'Processor time of the page in a minute of a campaign call',
    unit: 'ms',
    runs: 1,
    run: ({ pageFolder }) => inCampaignCall(pageFolder, measureMinuteOfWork),
  },
] satisfies Measure[];
