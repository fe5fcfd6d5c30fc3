import type { Locator, Page } from 'playwright-core';
import { expect } from 'vitest';

type Name = string | RegExp;

/** The steps that journeys are made of. Buttons and texts are looked for in `area`, unless a step is given its own. */
export function stepsOn(page: Page, area: Page | Locator = page) {
  const button = (name: Name, within = area) => within.getByRole('button', { name, exact: true });
  const press = (name: Name, within = area) => button(name, within).click();
  const toast = (text: string) => page.getByRole('alert').filter({ hasText: text });
  const seeTitle = (name: string) => page.getByRole('heading', { level: 1, name, exact: true }).waitFor();
  const seeNoDialog = () => expect.poll(() => page.getByRole('dialog').count()).toBe(0);

  return {
    button,
    press,
    toast,
    seeTitle,
    seeNoDialog,
    /** Of several buttons with this name, presses the one in the topmost dialog. */
    pressTopmost: (name: Name) => button(name).last().click(),
    /** The keyboard also reaches a button that a toast covers. */
    pressByKey: (name: Name) => area.getByRole('button', { name, exact: true, disabled: false }).press('Enter'),
    see: (text: string, within = area) =>
      within.getByText(text, { exact: true }).filter({ visible: true }).first().waitFor(),
    /** Waits for a text that contains these words. */
    seeWords: (words: string) => area.getByText(words).filter({ visible: true }).first().waitFor(),
    /** Also waits until the toasts stand still. One that slides under a click stays for as long as the mouse does. */
    async seeToast(text: string) {
      await toast(text).first().waitFor();
      await page
        .getByTestId('zelvo-toast-notification-portal')
        .evaluate((portal) =>
          Promise.allSettled(portal.getAnimations({ subtree: true }).map(({ finished }) => finished)).then(() => {}),
        );
    },
    /** Closes the dialog that asks for tags after each call. */
    async skipTags() {
      const details = page.getByRole('dialog', { name: 'Call details' });
      await details.waitFor();
      await page.keyboard.press('Escape');
      await details.waitFor({ state: 'detached' });
    },
    async submitLogin(email: string, password: string) {
      await page.getByLabel('Email address').fill(email);
      await page.getByRole('textbox', { name: 'Password' }).fill(password);
      await press('Continue', page);
    },
    async logOut({ firstName }: { firstName: string }) {
      await press(firstName, page);
      await page.getByRole('menuitem', { name: 'Log out' }).click();
      await seeTitle('Log in to Zelvo Zivoduzu');
    },
  };
}

/** Reads the bodies of the requests that the service has received. A request is named by its path, or by the end of it. */
export function requestsTo({ received }: { received: { name: string; body: unknown }[] }) {
  const sent = (path: string) => received.filter(({ name }) => name.endsWith(path)).map(({ body }) => body);
  return { sent, lastSent: (path: string) => sent(path).at(-1) };
}
