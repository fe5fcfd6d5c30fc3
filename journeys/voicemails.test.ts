import { expect, test } from 'vitest';
import { Refusal } from '#standin/service/requests.ts';
import { openPhones } from './openPhones.ts';
import { signInAs } from './signInAs.ts';
import { startProgram } from './startProgram.ts';
import { requestsTo } from './steps.ts';

const program = await startProgram();
const { page, load, service } = program;
const { ann } = await openPhones(service);
await signInAs(program, 'demo', { path: '/voicemails' });

const MARK = '/mark-voicemails-as-listened';
const rows = page.getByRole('list', { name: 'Voicemails' }).getByRole('button');
const fromAnn = rows.filter({ hasText: '+33 6 39 98 00 01' });
const dot = fromAnn.getByRole('img', { name: 'New' });
const readCount = async () =>
  Number(await page.getByRole('link', { name: 'Voicemails' }).getByText(/^\d+$/).textContent());
const { sent } = requestsTo(service);

test('a voicemail is new until it is played, and stays among the new ones while it is selected', async () => {
  await rows.first().waitFor();
  const countBefore = await readCount();
  await ann.leaveVoicemail('+33757590001');
  await dot.waitFor();
  await page.getByText('New voicemails').click();

  await fromAnn.click();
  const play = page.getByRole('button', { name: 'Play', disabled: false });
  await play.waitFor();
  expect([sent(MARK).length, await readCount()]).toEqual([0, countBefore + 1]);

  await play.click();
  await dot.waitFor({ state: 'detached' });
  await page.getByRole('button', { name: 'Pause' }).click();
  await play.click();
  expect([sent(MARK).length, await readCount(), await fromAnn.count()]).toEqual([1, countBefore, 1]);

  await rows.nth(1).click();
  await fromAnn.waitFor({ state: 'detached' });
});

test('the other filter clears the selection, and a deleted voicemail leaves the list', async () => {
  await page.getByText('All voicemails').click();
  await page.getByText('Check your voicemails here').waitFor();

  await fromAnn.click();
  await page.getByTestId('info-topbar-actions-button-more').click();
  await page.getByText('Delete voicemail').click();
  await page.getByRole('dialog').getByRole('button', { name: 'Delete' }).click();
  await page.getByText('Voicemail has been successfully deleted').waitFor();
  await page.getByText('Check your voicemails here').waitFor();
  expect(await fromAnn.count()).toBe(0);
});

test('a first page that failed is loaded by "Retry", and the search then reads all pages', async () => {
  service.interruptions.failNext('GET /mobile/v2/get-voicemails', new Refusal(500));
  await load();
  await page.getByRole('button', { name: 'Retry' }).click();
  await rows.first().waitFor();

  await page.getByPlaceholder('Search').fill('zzz');
  await page.getByText('No results for “zzz”').waitFor();
});
