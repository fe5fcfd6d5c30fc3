import type { Page } from 'playwright-core';
import { AppRoute } from '#core/constants/routes.ts';

const COMMON_PAGES = [
  AppRoute.CALLS,
  AppRoute.MESSAGES,
  AppRoute.VOICEMAILS,
  AppRoute.CONTACTS,
  AppRoute.SETTINGS_ACCOUNT,
  AppRoute.SETTINGS_PLANS,
  AppRoute.SETTINGS_SECURITY,
  AppRoute.SETTINGS_PREFERENCES,
  AppRoute.SETTINGS_BLOCKED,
  AppRoute.OPEN_SOURCE_LICENSES,
];
const BUSINESS_PAGES = [
  ...COMMON_PAGES,
  AppRoute.TASKS,
  AppRoute.POWER_DIALER,
  AppRoute.GET_STARTED,
  AppRoute.SETTINGS_PLAYBOOK,
];

/** The pages that each demo user can open by their address. A purchase page needs a choice first. */
export const PAGES: Record<'demo' | 'private' | 'new', string[]> = {
  demo: [...BUSINESS_PAGES, `${AppRoute.SETTINGS_PLAYBOOK}/playbook-1`],
  private: [...COMMON_PAGES, AppRoute.SETTINGS_BILLING],
  new: BUSINESS_PAGES,
};

/** Waits until the page shows a text, and nothing on it is loading. */
export const waitForContent = (page: Page) =>
  page.waitForFunction(
    () =>
      document.querySelector('main')?.textContent.trim() &&
      !document.querySelector('[aria-busy=true], [role=progressbar]:not([aria-valuenow])'),
  );

/** Goes to a page as a link does, without loading the program anew, and waits for its content. */
export async function openPage(page: Page, path: string) {
  await page.evaluate(async (path) => {
    history.pushState(null, '', path);
    dispatchEvent(new PopStateEvent('popstate'));
    await new Promise(requestAnimationFrame);
  }, path);
  await waitForContent(page);
}

/** Changes the language from English to French in the preferences. */
export async function switchToFrench(page: Page) {
  await openPage(page, AppRoute.SETTINGS_PREFERENCES);
  await page.getByRole('button', { name: /^Application language/ }).click();
  await page.getByRole('option', { name: 'Français' }).click();
  await page.getByRole('button', { name: 'Set language' }).click();
  await page.getByRole('heading', { name: 'Langue', exact: true }).waitFor();
}
