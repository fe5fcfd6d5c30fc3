import { expect, test } from 'vitest';
import { Refusal } from '#standin/service/requests.ts';
import { signInAs } from './signInAs.ts';
import { startCalls } from './startCalls.ts';
import { stepsOn } from './steps.ts';

const LIST = 'POST /mobile/playbook/script/list';

const program = await startCalls();
const { page, load, service, desk, account, ann, ben, user } = program;

const calls = page.getByRole('region', { name: 'Calls' });
const panel = page.getByRole('dialog', { name: 'Playbooks' });
const playbooksButton = calls.getByRole('button', { name: 'Playbooks', exact: true });
const { press, see, skipTags } = stepsOn(page);
const countRequests = (part: string) => service.received.filter(({ name }) => name.includes(part)).length;

async function takeCall({ categories } = account) {
  await ann.call(categories[0]?.virtualPhoneNumber.number ?? '');
  await press('Answer');
  await calls.getByRole('button', { name: 'Put call on hold', disabled: false }).waitFor();
}

async function endCall() {
  await ann.hangUp();
  await skipTags();
}

test('a playbook is read in a call, also on its own page, and the next call starts at the list', async () => {
  await takeCall();
  await playbooksButton.click();
  await press('First call');
  await panel.getByRole('link', { name: 'price list' }).click();
  await expect.poll(() => desk.opened).toEqual(['https://quatrevent.example/prices']);

  await panel.getByRole('link', { name: 'Open full page' }).click();
  await page.getByRole('main').getByRole('heading', { name: 'Objections' }).waitFor();
  await user.hears(ann.tone);
  await press('More actions');
  await page.getByText('Notes & Tags').click();
  await panel.waitFor({ state: 'detached' });
  await endCall();

  await takeCall();
  await playbooksButton.click();
  await panel.getByRole('button', { name: 'Relance des devis' }).press('Escape');
  await panel.waitFor({ state: 'detached' });
  await playbooksButton.click();
  expect(countRequests(LIST)).toBe(1);
});

test('hostile content shows its text, and nothing that could run, cover the window or dial', async () => {
  await press('Hostile content');
  await panel.getByText('Only this text may show.').click();
  await panel.getByText('A script link and a relative link.').waitFor();
  const content = panel.getByText('Only this text may show.').locator('..');
  const forbidden = 'script, style, iframe, form, input, a, [id], [class], [style], [onclick], [onerror]';
  expect(await content.locator(forbidden).count()).toBe(0);
  await panel.getByRole('button', { name: 'Close' }).click();
});

test('during a transfer the playbooks are in the menu', async () => {
  await press('More actions');
  await page.getByRole('menu').getByText('Transfer').click();
  await page.getByRole('button', { name: 'Chat & Transfer' }).click();
  await page.getByRole('dialog').getByRole('searchbox').fill('+33639980002');
  await page.getByText('+33 6 39 98 00 02').click();
  await press('Start transferring');
  await ben.answer();
  await playbooksButton.waitFor({ state: 'detached' });
  await calls.getByRole('button', { name: 'More actions', disabled: false }).click();
  await page.getByRole('menu').getByText('Playbooks').click();
  await panel.waitFor();
  await ben.hangUp();
  await playbooksButton.waitFor();
  await endCall();
});

test('a list that could not be loaded is asked for again', async () => {
  service.interruptions.failNext(LIST, new Refusal(500));
  await load('/settings/playbooks');
  await press('Retry');
  await page.getByRole('link', { name: 'First call' }).waitFor();
});

test('a new user has no tasks, campaigns or playbooks', async () => {
  const newAccount = await signInAs(program, 'new', { path: '/tasks' });
  await see('No tasks created');
  expect(await page.getByRole('link', { name: 'Power dialer' }).count()).toBe(0);
  await load('/settings/playbooks');
  await see('No playbooks assigned to you');
  await takeCall(newAccount);
  expect(await playbooksButton.count()).toBe(0);
  await endCall();
});

test.each([
  { name: 'connect', path: '/settings/playbooks', request: 'playbook' },
  { name: 'private', path: '/tasks', request: 'power-dialer' },
])('$name@ has no page at $path, and sends no $request request', async ({ name, path, request }) => {
  service.received.length = 0;
  await signInAs(program, name);
  await load(path);
  await see('Page not found');
  expect(countRequests(request)).toBe(0);
});
