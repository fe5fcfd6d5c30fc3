/*
 * Visits the pages of a running program as several users and fails on a logged error, a raw text
 * or a redirect, then has the service refuse requests and checks that the user can get on from
 * there. The tests share one program, one page and the `errors` list, so they run in order and
 * depend on who signed in last. Old records are cleared before they could mislead: `errors` ahead
 * of the visits, `service.received` between a refusal and the second attempt.
 */
import { beforeAll, describe, expect, test } from 'vitest';
import { Refusal, type RequestName } from '#standin/service/requests.ts';
import { openPage, PAGES, waitForContent } from './pages.ts';
import { payInProgram } from './payInProgram.ts';
import { signInAs } from './signInAs.ts';
import { startProgram } from './startProgram.ts';
import { requestsTo, stepsOn } from './steps.ts';

/** A text id such as "Settings.Blocked.title", or a placeholder that was not filled. */
const RAW_TEXT = /\b[A-Z]\w+(\.\w+)*\.[a-z]+_\w+|\b[A-Z]\w+\.[A-Z]\w+\.\w+|\{\w+\}|\bundefined\b|\bNaN\b/;

const NOT_NOW = new Refusal(209, { code: 'refused', description: 'Not now' });

const program = await startProgram();
const { page, load, service } = program;
const main = page.getByRole('main');
const { button, press, seeToast, seeWords } = stepsOn(page, main);
const { sent } = requestsTo(service);

const errors: string[] = [];
page.on('pageerror', ({ message }) => errors.push(message));
page.on('console', (message) => message.type() === 'error' && errors.push(message.text()));

/**
 * Comparing the path together with the errors makes a failure name the page it came from. A page
 * that redirects elsewhere fails too, since the pathname then differs.
 */
async function expectFlawless(path: string) {
  expect({ path: new URL(page.url()).pathname, errors }).toEqual({ path, errors: [] });
  // The licences are the texts of others.
  if (path !== '/open-source-licenses') expect(await page.locator('body').innerText(), path).not.toMatch(RAW_TEXT);
}

const USERS = ['demo', 'private', 'new'] as const;
const VISITS = USERS.flatMap((user) => (['EN', 'FR'] as const).map((language) => ({ user, language })));

test.each(VISITS)(
  'every page of $user shows in $language without an error or a raw text',
  async ({ user, language }) => {
    await signInAs(program, user, { language });
    await waitForContent(page);
    // Errors logged during the sign-in do not count. The list is not emptied between pages, so an
    // error that comes late is still caught, though under the path of a later page.
    errors.length = 0;
    for (const path of PAGES[user]) {
      await openPage(page, path);
      await expectFlawless(path);
    }
  },
);

/** `text` is what the page then shows to the first of the users who have it. */
type FirstRequest = { path: string; request: RequestName; text: string; count?: number };

const PAGES_WITH_RETRY: FirstRequest[] = [
  { path: '/calls', request: 'GET /mobile/v2/retrieve-all-call-logs', text: 'Élodie Vauquelard' },
  { path: '/messages', request: 'GET /mobile/v4/retrieve-threads', text: 'Élodie Vauquelard' },
  { path: '/voicemails', request: 'GET /mobile/v2/get-voicemails', text: 'Élodie Vauquelard' },
  { path: '/contacts', request: 'GET /mobile/v2/get-simple-contacts', text: 'Anaïs Rocquembert' },
  { path: '/settings/plans', request: 'POST /mobile/plans/v2/statistics', text: 'Permanence' },
  { path: '/settings/billing', request: 'GET /mobile/purchase/authenticated/credit-card/list', text: '4242' },
  { path: '/settings/playbooks', request: 'POST /mobile/playbook/script/list', text: 'First call' },
  { path: '/settings/playbooks/playbook-1', request: 'POST /mobile/playbook/script/list', text: 'First call' },
];
const PAGES_WITH_TOAST: FirstRequest[] = [
  { path: '/tasks', request: 'POST /mobile/task/list', text: 'Marcus Thornebrook' },
  // The navigation asks for the campaigns too.
  { path: '/power-dialer', request: 'POST /mobile/power-dialer/campaign/list', text: 'Spring staircases', count: 2 },
  { path: '/settings/security', request: 'POST /mobile/auth/mfa/method/list', text: 'Set up 2FA' },
];

describe.each(USERS)('when a request of %s is refused', (user) => {
  const isOwn = ({ path }: FirstRequest) => PAGES[user].includes(path);

  beforeAll(async () => {
    await signInAs(program, user);
    await waitForContent(page);
  });

  /** Opens the page with its request refused. After the given step it must have asked again, and show no failure. */
  async function expectRecovery({ path, request, text, count = 1 }: FirstRequest, recover: () => Promise<void>) {
    // With a count of 2, two refusals are queued. A single one could be spent on the request of
    // the navigation, and the page's own would then succeed and show no failure.
    for (let index = 0; index < count; index++) service.interruptions.failNext(request, NOT_NOW);
    await load(path);
    await recover();
    await expect.poll(() => sent(request)).not.toEqual([]);
    await waitForContent(page);
    // The users are tried in the order demo, private, new, and the text is sought just for the
    // first who has the page. For a later user the case checks the second request and the absence
    // of a failure.
    if (user === USERS.find((name) => PAGES[name].includes(path))) await seeWords(text);
    expect(await main.innerText()).not.toContain('Something went wrong');
  }

  test.each(PAGES_WITH_RETRY.filter(isOwn))('$path says so, and gets on with "Retry"', (firstRequest) =>
    expectRecovery(firstRequest, async () => {
      await seeWords('Something went wrong');
      // Emptied once the failure shows and before the retry. Otherwise the refused request would
      // still be in the list and pass for the second one.
      service.received.length = 0;
      await button('Retry').press('Enter');
    }),
  );

  test.each(PAGES_WITH_TOAST.filter(isOwn))('$path shows a toast, and asks again at the next visit', (firstRequest) =>
    expectRecovery(firstRequest, async () => {
      await seeToast('Not now');
      await openPage(page, '/calls');
      // The list is emptied while another page is open, so a request found later stems from the
      // return.
      service.received.length = 0;
      await openPage(page, firstRequest.path);
    }),
  );

  // The other pages ask for nothing: their data comes with the start.
  test('the start says so, and "Refresh page" leads to the page that was asked for', async () => {
    service.interruptions.failNext('GET /mobile/retrieve-blocked-numbers', new Refusal(500));
    await load('/settings/blocked-numbers');
    await seeWords('There seems to be a problem on our side');
    await press('Refresh page');
    await main
      .getByRole('heading', { name: /blocked/i })
      .first()
      .waitFor();
  });
});

describe('a purchase page', () => {
  const { chooseCredits, chooseRenewal, choosePremium } = payInProgram(page);

  async function chooseCreditsAgain() {
    await seeToast('Not now');
    await chooseCredits(10);
  }
  const goBack = () => press('Back to payment information');

  // After refused prices the credits page shows a toast and takes a new choice, while the other
  // two offer a way back to the payment information.
  test.each([
    { path: '/purchase-credits', user: 'private', choose: () => chooseCredits(10), recover: chooseCreditsAgain },
    { path: '/purchase', user: 'private', choose: chooseRenewal, recover: goBack },
    { path: '/premium/upgrade', user: 'starter', choose: choosePremium, recover: goBack },
  ])('$path shows in both languages, and gets on after refused prices', async ({ path, user, choose, recover }) => {
    await signInAs(program, user);
    errors.length = 0;
    await choose();
    await seeWords('Select payment method');
    await expectFlawless(path);

    service.interruptions.failNext('POST /mobile/purchase/authenticated/products/get-prices', NOT_NOW);
    await load();
    await recover();
    await seeWords('Select payment method');

    await page.evaluate(() => localStorage.setItem('locale', 'FR'));
    await load();
    await seeWords('Sélectionnez un mode de paiement');
    // `errors` still holds whatever came since the sign-in, so the refused prices must not have
    // logged an error either.
    await expectFlawless(path);
  });
});
