import { expect, test } from 'vitest';
import type { Account } from '#standin/service/accounts.ts';
import { Refusal } from '#standin/service/requests.ts';
import { findAccount } from '#standin/service/session.ts';
import { takeHeapSnapshot } from './heapSnapshot.ts';
import { openPhones } from './openPhones.ts';
import { openPage, PAGES } from './pages.ts';
import { payInProgram } from './payInProgram.ts';
import { startProgram } from './startProgram.ts';
import { stepsOn } from './steps.ts';

const { page, load, service } = await startProgram();
const { ann } = await openPhones(service);
const { button, press, seeTitle, skipTags, submitLogin, logOut } = stepsOn(page);
const { chooseCredits } = payInProgram(page);
const main = page.getByRole('main');

const DRAFT = 'A draft for nobody else';
const NOTE = 'A note for nobody else';
const SEARCH = 'mirepoulx';

function getAccount(name: keyof typeof PAGES) {
  const account = findAccount(service.state, `${name}@zelvo.example`);
  if (!account) throw new Error(`The service has no user "${name}"`);
  account.announcements = [];
  return account;
}

const next = getAccount('new');
Object.assign(next.user, { firstName: 'Noor', lastName: 'Haddad' });

/** Uses the form as it stands: loading the program anew would itself clear its memory. */
async function signIn({ user, password }: Account) {
  await submitLogin(user.email, password);
  await button(user.firstName).waitFor();
}

/** Collects all that the window shows and keeps, by its place. The request cache is a part of the store. */
const readWindow = () =>
  page.evaluate(() => {
    type Fiber = { child?: Fiber; memoizedProps?: { store?: { getState: () => unknown } } };
    const [, root] = Object.entries(document.getElementById('app') ?? {}).find(([key]) => /Container/.test(key)) ?? [];
    let fiber: Fiber | undefined = root.stateNode.current;
    while (fiber && !fiber.memoizedProps?.store) fiber = fiber.child;
    const store = fiber?.memoizedProps?.store;
    if (!store) throw new Error('The page has no store');

    const fields = [...document.querySelectorAll<HTMLInputElement>('input, textarea')].map(({ value }) => value);
    return {
      screen: [document.title, document.body.innerHTML, ...fields].join('\n'),
      store: JSON.stringify(store.getState()),
      storage: JSON.stringify([{ ...localStorage }, { ...sessionStorage }, history.state, location.href]),
    };
  });

async function findTraces(traces: string[]) {
  return Object.entries(await readWindow()).flatMap(([place, text]) =>
    traces.filter((trace) => text.includes(trace)).map((trace) => `${place}: ${trace}`),
  );
}

async function takeCall(ownNumber: string) {
  await ann.call(ownNumber);
  await press('Answer');
  await talkAndHangUp();
  await skipTags();
}

async function talkAndHangUp() {
  await page.getByRole('button', { name: 'Put call on hold', disabled: false }).waitFor();
  await ann.hangUp();
}

/** Opens every page, and leaves work unfinished. Gives the texts by which the user can be told. */
async function workAs(name: 'demo' | 'private'): Promise<string[]> {
  const account = getAccount(name);
  await signIn(account);
  for (const path of PAGES[name]) await openPage(page, path);
  const ownNumber = account.categories[0]?.virtualPhoneNumber.number ?? '';
  if (name === 'demo') await takeCall(ownNumber);

  await openPage(page, '/messages');
  await main.getByRole('list', { name: 'Messages' }).getByRole('button').first().click();
  await page.getByRole('textbox', { name: 'Write a message...' }).fill(DRAFT);

  await openPage(page, '/calls');
  await main.getByPlaceholder('Search').fill(SEARCH);
  await main.locator('mark').first().click();
  if (name === 'demo') {
    await press('+ Add call notes');
    await main.locator('textarea:focus').fill(NOTE);
    await openPage(page, '/power-dialer');
    await page.getByRole('button', { name: 'Start dialing' }).first().click();
    await press('Start calling');
    await ann.answer();
    await talkAndHangUp();
    await page.getByTestId('power-dialer-wrap-up').getByRole('textbox', { name: /notes/i }).fill(NOTE);
  } else {
    await chooseCredits(25);
  }

  const traces = [account.user.email, account.user.lastName, ownNumber.replace('+', ''), 'Vauquelard'];
  traces.push(...(name === 'demo' ? ['First call', 'Spring staircases', 'Valcroze', '33639980001'] : ['credits-25']));
  // The search itself works: while the user is signed in, it finds each of these.
  const found = (await findTraces(traces)).join();
  expect(traces.filter((trace) => !found.includes(trace))).toEqual([]);
  return [...traces, DRAFT, NOTE, SEARCH];
}

const findSessions = (account: Account) =>
  [...service.state.sessions].filter(([, session]) => session.account === account);

type Ending = {
  way: string;
  user: 'demo' | 'private';
  /** The page is not loaded anew, so its variables live on. */
  keepsMemory?: boolean;
  end: (account: Account) => unknown;
};

const ENDINGS: Ending[] = [
  { way: 'a log-out from the menu', user: 'private', keepsMemory: true, end: ({ user }) => logOut(user) },
  { way: 'a forced log-out', user: 'demo', keepsMemory: true, end: ({ pushes }) => pushes.add('FORCE_LOG_OUT', {}) },
  { way: 'the reset page', user: 'private', end: () => load('/reset') },
  {
    way: 'a log-out in another tab',
    user: 'private',
    async end({ user }) {
      const tab = await page.context().newPage();
      await tab.goto(new URL('/calls', page.url()).href);
      await stepsOn(tab).logOut(user);
      await tab.close();
    },
  },
  {
    way: 'a session that the service has forgotten',
    user: 'private',
    end(account) {
      for (const [token] of findSessions(account)) service.state.sessions.delete(token);
      account.pushes.add('CREDITS_APPLIED', {});
    },
  },
  {
    way: 'a refused key to the pushes',
    user: 'private',
    end(account) {
      service.interruptions.failNext('POST /mobile/renew-auth-key', new Refusal(400));
      for (const [, session] of findSessions(account)) session.authKey = 'another';
      account.pushes.add('CREDITS_APPLIED', { totalCredits: '25.00' });
    },
  },
  {
    way: 'the deletion of the account',
    user: 'private',
    keepsMemory: true,
    async end({ password }) {
      await openPage(page, '/settings/account');
      await press('Select a reason');
      await page.getByRole('option', { name: 'Too expensive' }).click();
      await press('Delete account');
      await page.getByRole('checkbox').first().waitFor();
      for (const box of await page.getByRole('checkbox').all()) await box.check();
      await press('Continue');
      await page.getByRole('dialog').locator('input[type=password]').fill(password);
      await press('Delete my account');
    },
  },
];

async function expectNoTracesOnPages(traces: string[]) {
  for (const path of PAGES.new) {
    await openPage(page, path);
    expect(await findTraces(traces), path).toEqual([]);
  }
}

/** Covers the variables of all modules, with their caches and closures. */
async function expectNoTracesInMemory(traces: string[]) {
  const search = await takeHeapSnapshot(page);
  expect(search([next.user.lastName])).not.toEqual([]);
  expect(search(traces)).toEqual([]);
}

test.each(ENDINGS)(
  'after $way the next user finds nothing of the last',
  async ({ user, end, keepsMemory }) => {
    const traces = await workAs(user);
    await end(getAccount(user));
    await seeTitle('Log in to Zelvo Zivoduzu');
    await expect.poll(() => findTraces(traces)).toEqual([]);

    await signIn(next);
    if (keepsMemory) await expectNoTracesInMemory(traces);
    await expectNoTracesOnPages(traces);
    await logOut(next.user);
  },
  120_000,
);

test('a user who logs in by a link, over an open session, finds nothing of the last', async () => {
  const traces = await workAs('private');
  service.state.exchangeCodes.set('invitation', next);

  await load('/calls?ca-token=invitation');

  await button(next.user.firstName).waitFor();
  await expectNoTracesOnPages(traces);
  await logOut(next.user);
});

test('a toast that names a number of the user leaves with the session', async () => {
  const account = next;
  await signIn(account);
  await openPage(page, '/calls');
  const description = 'Accueil cannot be switched off';
  service.interruptions.failNext('POST /mobile/switch-category-status', new Refusal(400, { code: 'no', description }));
  await page.getByRole('switch', { name: 'Number Accueil' }).press('Space');
  // A toast under the mouse stays for as long as the mouse does.
  await page.getByText(description).hover();

  account.pushes.add('FORCE_LOG_OUT', {});
  await seeTitle('Log in to Zelvo Zivoduzu');
  await expect.poll(() => findTraces([description])).toEqual([]);
});
