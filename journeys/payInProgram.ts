import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import type { Account } from '#standin/service/accounts.ts';
import { stepsOn } from './steps.ts';

/** What a person does on the purchase pages. */
export function payInProgram(page: Page) {
  const { press, seeWords } = stepsOn(page);

  /** Fills the add-card modal with the test card that ends in these digits. */
  async function typeCard(last4: string) {
    await press('Add new card');
    await page.getByLabel('First name').fill('Camille');
    await page.getByLabel('Last name').fill('Perrin');
    const fields = page.frameLocator('iframe[title="Card details"]');
    await fields.getByLabel('Card number').fill(`4999 0000 0000 ${last4}`);
    await fields.getByLabel('Expiry').fill('12/60');
    await fields.getByLabel('Security code').fill('123');
    await page.getByLabel('Postcode').fill('59000');
  }

  /** Presses a button that opens the bank's window, and gives that window's page. */
  async function openBank(buttonName: string): Promise<Page> {
    const [bank] = await Promise.all([page.context().waitForEvent('page'), press(buttonName)]);
    await bank.getByRole('button', { name: 'Yes' }).waitFor();
    return bank;
  }

  async function answerBank(bank: Page, answer: 'Yes' | 'No') {
    // The window closes under the click, which Playwright may take for a failure.
    const click = bank
      .getByRole('button', { name: answer })
      .click()
      .catch(() => {});
    await Promise.all([bank.waitForEvent('close'), click]);
  }

  return {
    typeCard,
    openBank,
    answerBank,
    async addCard(last4: string, answer: 'Yes' | 'No' = 'Yes') {
      await typeCard(last4);
      await answerBank(await openBank('Add Credit Card'), answer);
    },
    async chooseCredits(amount: number) {
      await page.getByRole('button', { name: /balance/i }).click();
      await page.getByText('Add Credits').click();
      await page
        .getByRole('dialog')
        .getByRole('radio', { name: new RegExp(`^${amount} credits`, 'i') })
        .check();
      await press('Continue');
      await seeWords('Select payment method');
    },
    async chooseRenewal() {
      await page.getByRole('region', { name: 'Salon de Lille' }).getByRole('button', { name: 'Re-subscribe' }).click();
      await seeWords('€6.99');
    },
    async choosePremium() {
      await press('Upgrade to Premium');
      await page.getByRole('dialog').getByRole('button', { name: 'Upgrade to Premium' }).click();
    },
    async choosePeriod(months: number) {
      await press('Update renewal period');
      const dialog = page.getByRole('dialog');
      await dialog.getByRole('radio', { name: new RegExp(`^${months} months`) }).check();
      await dialog.getByRole('button', { name: 'Update renewal period' }).click();
    },
  };
}

/** Compares all that the service has charged to the account, each as "last four digits, product, amount". */
export function expectCharges({ billing: { charges, creditCards } }: Account, expected: string[]) {
  const describe = ({ paymentMethodId, productId, price }: (typeof charges)[number]) =>
    `${creditCards.find(({ methodId }) => methodId === paymentMethodId)?.last4} ${productId} ${price}`;
  expect(charges.map(describe)).toEqual(expected);
}
