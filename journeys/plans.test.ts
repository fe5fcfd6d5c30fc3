/*
 * Walks through plans, cards, credits and receipts as different demo users in one running program.
 * Each test signs in anew through `signInAs` and gets the service's own account object, so it can
 * both prepare that state and check what the page did to it. Failures are queued before the step
 * that sends the request, and "Retry" then has to recover. Where a test changes the account
 * directly, it loads or revisits the page afterwards so that the change shows.
 */
import { beforeEach, expect, test } from 'vitest';
import { Refusal, type RequestName } from '#standin/service/requests.ts';
import { expectAccessible } from './expectAccessible.ts';
import { signInAs } from './signInAs.ts';
import { startProgram } from './startProgram.ts';
import { stepsOn } from './steps.ts';

const program = await startProgram();
const { page, load, service, desk } = program;

const main = page.getByRole('main');
const dialog = page.getByRole('dialog');
const planCard = main.getByRole('article').first();
const numberCard = (name: string) => main.getByRole('article', { name });
/**
 * Presses meant for something outside a dialog name their card or region as the second argument.
 */
const { press, toast } = stepsOn(page, dialog);
const choose = (text: string) => page.getByRole('menu').getByText(text, { exact: true }).click();
const seeDialogClose = () => dialog.waitFor({ state: 'detached' });
/**
 * Refuses just the next request of that name, so a retry succeeds. Queue it before the step that
 * sends the request.
 */
const failNext = (name: RequestName) => service.interruptions.failNext(name, new Refusal(500));

// The service makes an account anew at its next login, so no journey meets the changes of another.
beforeEach(() => void service.state.accounts.splice(1));

test('a private user changes the renewal period of a number, and takes the change back', async () => {
  const account = await signInAs(program, 'private', { path: '/settings/plans' });
  const card = numberCard('Bruxelles');
  await card.getByText('498/500 SMS').waitFor();
  await expectAccessible(page);

  failNext('POST /mobile/authenticated/onboarding/plans-available');
  await press('Update renewal period', card);
  await press('Retry');
  // €59.99 over 12 months is 4.999 a month, which is shown cut to €4.99, not rounded up to €5.00.
  await dialog.getByRole('radio', { name: /^12 months -28%.*€59.99.*€4.99\/month/ }).check();
  await expectAccessible(page);
  await press('Update renewal period');
  await card.getByText('Renewal period will be updated to 12 months.').waitFor();
  await seeDialogClose();
  // Closing the dialog must give the focus back to the button that opened it, or keyboard users
  // lose their place.
  expect(await card.locator(':focus').getAttribute('aria-label')).toBe('Update renewal period');
  // The filter keeps each number with a pending change, so a single match also proves that no
  // other number was touched.
  expect(account.statistics.filter(({ nextPlanDuration }) => nextPlanDuration)).toMatchObject([
    { categoryId: 'category-2', nextPlanDuration: 12 },
  ]);

  // Unlike the refusal above, this disturbance must stay unseen: one "Confirm" leads to the
  // success message, without a "Retry".
  service.interruptions.cutNext('POST /mobile/purchase/subscription/cancel-change-duration');
  await press('Cancel', card);
  await press('Confirm');
  await toast('Subscription Period change cancelled').waitFor();
  await card.getByText('Renewal period will be updated').waitFor({ state: 'detached' });
  expect(account.statistics.filter(({ nextPlanDuration }) => nextPlanDuration)).toEqual([]);
});

test('a link opens one renewal dialog, and an expired default card refuses the change', async () => {
  const { billing } = await signInAs(program, 'private', { path: '/settings/plans' });
  // Makes 0341 the one default card in the service's state; the load below lets the page read it.
  for (const card of billing.creditCards) card.default = card.last4 === '0341';
  await load('/settings/plans?subscription_update');

  await dialog.getByRole('radio', { name: /^3 months/ }).check();
  // The account has several numbers, but the link must not open a dialog for each.
  expect(await dialog.count()).toBe(1);
  await press('Update renewal period');
  await page.getByText('Card expired. Please update your default payment method.').waitFor();
  await seeDialogClose();
  expect(await main.getByText('Renewal period will be updated').count()).toBe(0);
});

test('the billing page offers what each card allows, refuses a sixth, and opens receipts outside', async () => {
  const { billing } = await signInAs(program, 'private', { path: '/settings/billing' });
  const menus = main.getByRole('button', { name: 'More actions' });
  await main.getByText('0341').waitFor();
  // The default card comes first and has no menu. The expired one comes last.
  expect(await menus.count()).toBe(2);
  await menus.last().click();
  // The whole text of the menu is compared, so an expired card offers no way to make it the
  // default.
  await expect.poll(() => page.getByRole('menu').innerText()).toBe('Remove card');
  await choose('Remove card');
  await expect.poll(() => billing.creditCards.map(({ last4 }) => last4)).toEqual(['4242', '5100']);
  await main.getByText('0341').waitFor({ state: 'detached' });
  await toast('Credit card removed').waitFor();
  // A click needs exactly one match. With 0341 gone and 4242 the default, only 5100 still has a
  // menu.
  await menus.click();
  await choose('Set as default card');
  await expect.poll(() => billing.creditCards.find((card) => card.default)?.last4).toBe('5100');

  // Brings the two cards left to five. The copies are made from 4242, which has just lost the
  // default, so 5100 stays the only default card.
  billing.creditCards.push(
    ...['1111', '2222', '3333'].flatMap((last4) =>
      billing.creditCards.slice(0, 1).map((card) => ({ ...card, methodId: last4, last4 })),
    ),
  );
  failNext('GET /mobile/purchase/authenticated/receipts/list');
  // Leaving the billing page and coming back makes it show the added cards without a full load.
  await page.getByRole('link', { name: 'My numbers' }).click();
  await page.getByRole('link', { name: 'Billing' }).click();
  await main.getByText('3333').waitFor();
  await press('Add new card', main);
  await page.getByText('Oups...').waitFor();
  // With five cards stored, the button gives a message instead of the form.
  expect(await dialog.count()).toBe(0);

  await press('Retry', main);
  const receipts = main.getByRole('region', { name: /^\+33 7 57 59/ });
  await press('Receipts', receipts);
  await receipts.getByText('1-5 of 14').waitFor();
  expect(await receipts.getByRole('cell', { name: '6,99€' }).count()).toBe(5);
  await expectAccessible(page);
  await receipts.getByRole('link', { name: 'Open' }).first().click();
  // The list must hold this one address: the receipt was handed to the desktop, once.
  await expect.poll(() => desk.opened).toEqual([billing.receipts.categories[0]?.receipts[0]?.presignedUrl]);
});

test('the overview tells what the credits buy, and a lack of credits opens the packs', async () => {
  const account = await signInAs(program, 'private');
  await page.getByRole('button', { name: 'Balance: 12.4' }).click();
  await choose('Overview');
  await dialog.getByText('0.15¢ / SMS').waitFor();
  // The balance of 12.4 divided by 0.15 is 82.67, and only whole messages count, so 82.
  await dialog.getByText('82 SMS').waitFor();
  await expectAccessible(page);

  failNext('GET /mobile/v2/get-billing-rates');
  await dialog.getByRole('button', { name: /^From/ }).click();
  await page.getByRole('searchbox').and(page.locator(':focus')).fill('+44');
  await page.getByRole('option', { name: 'London workshop' }).click();
  await dialog.getByText('Something went wrong').waitFor();
  // Rates of the former number must not stay on screen beside the error.
  expect(await dialog.getByText('/ SMS').count()).toBe(0);
  await press('Retry');
  // The same 12.4 now buys 248 messages, which is 0.05 for each.
  await dialog.getByText('248 SMS').waitFor();
  await press('Cancel');
  await seeDialogClose();

  failNext('GET /mobile/get-credit-app-product-ids');
  account.pushes.add('NOTIFICATION', 'insufficient credits');
  await dialog.getByText('Something went wrong').waitFor();
  await press('Cancel');
  await seeDialogClose();
  // The same notice must open the dialog again after it was closed; this time the packs load.
  account.pushes.add('NOTIFICATION', 'insufficient credits');
  await dialog.getByText("You don't have enough credits").waitFor();
  // €24.99 instead of €29.95 saves 16.6%, shown as 17%.
  await dialog.getByRole('radio', { name: '25 credits -17% €29.95 €24.99' }).check();
  await expectAccessible(page);
  await press('Continue');
  await page.waitForURL('**/purchase-credits');
});

test('a private user ends Premium, unsubscribes a number and deletes another', async () => {
  // Queued before the sign-in, because the plans page asks for the offer as soon as it opens.
  failNext('GET /mobile/authenticated/user-offer/info');
  const account = await signInAs(program, 'private', { path: '/settings/plans' });
  await press('Retry', planCard);
  await planCard.getByText('Renewal Date').waitFor();
  await press('More actions', planCard);
  await choose('Unsubscribe');
  await expectAccessible(page);
  await press('Unsubscribe');
  await page.getByText('You can still use your Premium plan until').last().waitFor();
  await planCard.getByText('Expires On').waitFor();
  await seeDialogClose();
  await page.getByRole('link', { name: 'Billing' }).click();
  await main.getByRole('region', { name: 'Premium Plan' }).getByText('CANCELLED').waitFor();
  await page.getByRole('link', { name: 'My numbers' }).click();
  await planCard.getByText('Expires On').waitFor();
  expect(await page.getByText('Unsubscribed from premium offer').count()).toBe(1);
  // Once cancelled, the plan card has no button left, so Premium cannot be ended twice.
  expect(await planCard.getByRole('button').count()).toBe(0);

  await load();
  const brussels = numberCard('Bruxelles');
  await press('More actions', brussels);
  await choose('Unsubscribe');
  await press('Unsubscribe');
  await brussels.getByText('Cancelled').waitFor();
  await brussels.getByText('Renewal period').waitFor({ state: 'detached' });
  await seeDialogClose();

  await press('More actions', numberCard('Permanence'));
  await choose('Delete number');
  for (const place of [0, 1, 2]) {
    // Checked before each tick, so the button is seen disabled with none, one and two boxes
    // ticked. The press below needs it enabled, which takes all three.
    expect(await dialog.getByRole('button', { name: 'Delete number' }).isDisabled()).toBe(true);
    await dialog.getByRole('checkbox').nth(place).check();
  }
  await expectAccessible(page);
  await press('Delete number');
  await page.getByText('Number successfully deleted').waitFor();
  await numberCard('Permanence').waitFor({ state: 'detached' });
  // The number must be gone from the service too, not just from the page.
  expect(account.categories.map(({ name }) => name)).not.toContain('Permanence');
});

test('a business user sees what the plan limits, and has no purchase page', async () => {
  const USAGE = 'GET /mobile/call-recording-usage';
  failNext(USAGE);
  const account = await signInAs(program, 'connect', { path: '/settings/plans' });
  await press('Retry', planCard);
  // The limit of 16h40min is 1000 minutes, of which 312 are used.
  await planCard.getByText('5h12min / 16h40min').waitFor();
  await expectAccessible(page);

  account.user.accountType = 'ZIVODUZU_3';
  // Empties the log in place, so the check below sees only requests sent from the coming load on.
  service.received.length = 0;
  await load();
  await numberCard('Accueil').getByText('88/500 SMS').waitFor();
  expect(await planCard.getByText('Unlimited').count()).toBe(2);
  // An unlimited plan has no usage to show, so the page must not ask for it.
  expect(service.received.filter(({ name }) => name === USAGE || name.endsWith('transcription-balance'))).toEqual([]);

  await load('/purchase');
  await page.getByText('Page not found').waitFor();
});
