import { LOCAL_STORAGE_KEYS } from '#core/constants/storageKeys.ts';
import type { Account } from '#standin/service/accounts.ts';
import { findAccount } from '#standin/service/session.ts';
import type { startProgram } from './startProgram.ts';

type Program = Pick<Awaited<ReturnType<typeof startProgram>>, 'page' | 'load' | 'service'>;

type Options = {
  language?: 'EN' | 'FR';
  /** The page to open after the login. */
  path?: string;
  /** Changes the account before the program reads it. */
  prepare?: (account: Account) => void;
};

/**
 * Signs in as a demo user, such as "demo" or "private", in place of whoever is signed in. Gives the account, which has
 * no announcements.
 */
export async function signInAs(
  { page, load, service }: Program,
  name = 'demo',
  { language = 'EN', path = '/calls', prepare }: Options = {},
): Promise<Account> {
  const account = findAccount(service.state, `${name}@zelvo.example`);
  if (!account) throw new Error(`The service has no user "${name}"`);
  account.announcements = [];
  prepare?.(account);

  await page.locator('header, form').first().waitFor();
  await load('/reset');
  const email = page.locator('form input').first();
  await email.waitFor();
  await page.evaluate(({ key, value }) => localStorage.setItem(key, value), {
    key: LOCAL_STORAGE_KEYS.LOCALE,
    value: language,
  });
  await load(path);
  await email.fill(account.user.email);
  await page.locator('input[type="password"]').fill(account.password);
  await page.keyboard.press('Enter');
  await page.getByRole('button', { name: account.user.firstName }).first().waitFor();
  return account;
}
