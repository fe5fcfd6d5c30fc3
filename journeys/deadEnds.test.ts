import { expect, test } from 'vitest';
import { Refusal } from '#standin/service/requests.ts';
import { openPage, PAGES, waitForContent } from './pages.ts';
import { signInAs } from './signInAs.ts';
import { startProgram } from './startProgram.ts';

/** A text id such as "Settings.Blocked.title", or a placeholder that was not filled. */
const RAW_TEXT = /\b[A-Z]\w+(\.\w+)*\.[a-z]+_\w+|\b[A-Z]\w+\.[A-Z]\w+\.\w+|\{\w+\}|\bundefined\b|\bNaN\b/;

const program = await startProgram();
const { page, load, service } = program;
const main = page.getByRole('main');

const errors: string[] = [];
page.on('pageerror', ({ message }) => errors.push(message));
page.on('console', (message) => message.type() === 'error' && errors.push(message.text()));

const VISITS = (['demo', 'private', 'new'] as const).flatMap((user) =>
  (['EN', 'FR'] as const).map((language) => ({ user, language })),
);

test.each(VISITS)(
  'every page of $user shows in $language without an error or a raw text',
  async ({ user, language }) => {
    await signInAs(program, user, { language });
    await waitForContent(page);
    errors.length = 0;
    for (const path of PAGES[user]) {
      await openPage(page, path);
      expect({ path: new URL(page.url()).pathname, errors }).toEqual({ path, errors: [] });
      // The licences are the texts of others.
      if (path !== '/open-source-licenses') expect(await page.locator('body').innerText(), path).not.toMatch(RAW_TEXT);
    }
  },
);

test.each([
  { path: '/messages', request: 'GET /mobile/v4/retrieve-threads', text: 'Élodie Vauquelard' },
  { path: '/voicemails', request: 'GET /mobile/v2/get-voicemails', text: 'Élodie Vauquelard' },
  { path: '/contacts', request: 'GET /mobile/v2/get-simple-contacts', text: 'Anaïs Rocquembert' },
] as const)('$path says that its request was refused, and gets on at the next try', async ({ path, request, text }) => {
  await signInAs(program, 'demo', { path: '/settings/account' });
  await waitForContent(page);
  service.interruptions.failNext(request, new Refusal(500));
  await load(path);
  await main.getByRole('button', { name: 'Retry' }).press('Enter');
  await main.getByText(text).first().waitFor();
});

test.each([
  { path: '/tasks', request: 'POST /mobile/task/list', text: 'Marcus Thornebrook' },
  { path: '/power-dialer', request: 'POST /mobile/power-dialer/campaign/list', text: 'Spring staircases' },
] as const)(
  '$path tells of a refusal in a toast, and asks again at the next visit',
  async ({ path, request, text }) => {
    await signInAs(program);
    await page.getByRole('link', { name: 'Power dialer' }).waitFor();
    service.interruptions.failNext(request, new Refusal(209, { code: 'refused', description: 'Not now' }));
    await load(path);
    await page.getByText('Not now').waitFor();
    await openPage(page, '/calls');
    await openPage(page, path);
    await main.getByText(text).first().waitFor();
  },
);
