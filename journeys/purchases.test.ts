import { expect, onTestFinished, test } from 'vitest';
import { PRICES } from '#standin/service/demo/billing.ts';
import { daysFromNow } from '#standin/service/demo/times.ts';
import { Refusal } from '#standin/service/requests.ts';
import { expectAccessible } from './expectAccessible.ts';
import { expectCharges, payInProgram } from './payInProgram.ts';
import { signInAs } from './signInAs.ts';
import { startProgram } from './startProgram.ts';
import { stepsOn } from './steps.ts';

const program = await startProgram();
const { page, load, service } = program;
const { button, press, seeWords } = stepsOn(page);
const { typeCard, openBank, answerBank, addCard, chooseCredits, choosePeriod, choosePremium, chooseRenewal } =
  payInProgram(page);

const BUY_PREMIUM = 'POST /mobile/purchase/authenticated/credit-card/buy-user-offer';
const BALANCE = 'GET /mobile/get-user-credits';
const BUY_CREDITS = 'POST /mobile/purchase/credit-card/buy-credits';
const RENEW = 'POST /mobile/purchase/authenticated/credit-card/buy-product-for-existing-category';

const countReceived = (request: string) => service.received.filter(({ name }) => name === request).length;

/** The service makes the account anew at the next login, so no journey meets the purchases of another. */
function signInAfresh(name: string, options?: Parameters<typeof signInAs>[2]) {
  service.state.accounts.splice(1);
  return signInAs(program, name, options);
}

test('a starter buys a year of Premium with the default card', async () => {
  const account = await signInAfresh('starter');
  await choosePremium();
  for (const text of ['€6.99 x 12 months', 'You save', '€36.00 (-30%)', "Today's charge", '€83.88'])
    await seeWords(text);
  await expectAccessible(page);

  await press('Complete subscription');

  await seeWords('Premium unlocked!');
  expect(new URL(page.url()).pathname).toBe('/calls');
  expectCharges(account, ['4242 premium-12 83.88']);
});

test('after a refusal and after leaving, Premium is still bought only once', async () => {
  const account = await signInAfresh('starter');
  await choosePremium();
  service.interruptions.failNext(BUY_PREMIUM, new Refusal(209, { code: 'payment-failed' }));
  await press('Complete subscription');
  await press('Back to payment information');

  // The service takes the money, but its push is lost.
  account.pushes.add = () => {};
  await press('Complete subscription');
  await expect.poll(() => account.billing.charges).toHaveLength(1);
  await page.evaluate(() => history.back());
  await choosePremium();

  await page.locator('button[aria-busy="true"]', { hasText: 'Complete subscription' }).waitFor();
  expectCharges(account, ['4242 premium-12 83.88']);
});

test.each([
  {
    product: 'Premium',
    user: 'starter',
    choose: choosePremium,
    submit: 'Complete subscription',
    request: BUY_PREMIUM,
    question: 'GET /mobile/get-user',
    isPaid: () => page.locator('button[aria-busy="true"]', { hasText: 'Complete subscription' }).waitFor(),
  },
  {
    product: 'a pack of credits',
    user: 'private',
    choose: () => chooseCredits(10),
    submit: 'Confirm purchase',
    request: BUY_CREDITS,
    question: BALANCE,
    isPaid: () => seeWords('Purchased successfully!'),
  },
  {
    product: 'a renewal',
    user: 'private',
    choose: chooseRenewal,
    submit: 'Renew subscription',
    request: RENEW,
    question: 'GET /mobile/v3/get-categories',
    isPaid: () => seeWords('Re-subscribed Successfully!'),
  },
] as const)(
  '$product is paid once when its answer and its push are lost, and the user leaves and comes back',
  async ({ user, choose, submit, request, question, isPaid }) => {
    const account = await signInAfresh(user);
    await choose();
    account.pushes.add = () => {};
    const payment = service.interruptions.holdNext(request);
    await press(submit);
    await payment.arrived;
    service.interruptions.failNext(question, new Refusal(500));
    payment.cut();
    await seeWords('Your payment is still being processed.');
    await page.evaluate(() => history.back());

    await choose();
    await press(submit);

    await isPaid();
    expect(account.billing.charges).toHaveLength(1);
  },
);

test('a free trial starts with a new card, without a second click', async () => {
  const account = await signInAfresh('trial');
  await press('Try premium for free');
  await page.getByRole('radio', { name: 'Monthly' }).check();
  await press('Free trial (7 days)');
  await seeWords('7 days free trial');
  await seeWords('€0.00');
  expect(await button('Complete subscription').isDisabled()).toBe(true);

  await page.getByRole('radio', { name: 'Card' }).check();
  await addCard('0002');

  await seeWords('Premium unlocked!');
  expect(service.received.findLast(({ name }) => name === BUY_PREMIUM)?.body).toMatchObject({
    discountCode: 'PREMIUM_TRIAL',
  });
  expectCharges(account, ['0002 premium-1 0']);
  const { expirationDate = '' } = account.billing.userOffer ?? {};
  expect(Date.parse(expirationDate)).toBeLessThanOrEqual(Date.parse(daysFromNow(7)));
});

test('an expired number is renewed for another period with another card', async () => {
  const account = await signInAfresh('private');
  await chooseRenewal();
  await seeWords('1 month');
  await press('Update renewal period');
  await page.getByRole('radio', { name: /12 months.*-28%.*€4\.99\/month/ }).waitFor();
  await page.getByRole('radio', { name: /3 months.*-9%.*€6\.33\/month/ }).check();
  await page.getByRole('dialog').getByRole('button', { name: 'Update renewal period' }).click();
  await press('Show all credit cards (2)');
  await page.getByRole('radio', { name: '5100' }).check();
  await expectAccessible(page);
  await press('Continue');

  await button('Renew subscription').dblclick();

  await seeWords('Re-subscribed Successfully!');
  await press('Main menu');
  await page
    .getByRole('region', { name: 'Salon de Lille' })
    .getByRole('switch', { checked: true })
    .first()
    .waitFor({ state: 'attached' });
  expectCharges(account, ['5100 number-3 18.99']);
});

test('a renewal whose answer is lost is not sent again, and ends well when the number turns active', async () => {
  const account = await signInAfresh('private');
  await chooseRenewal();
  service.interruptions.cutNext(RENEW);

  await press('Renew subscription');

  await seeWords('Re-subscribed Successfully!');
  expectCharges(account, ['4242 number-1 6.99']);
});

test('a renewal on which a gateway has given up is not sent again, and ends well when the number turns active', async () => {
  const account = await signInAfresh('private');
  await chooseRenewal();
  service.received.length = 0;
  service.interruptions.answerNext(RENEW, new Response(null, { status: 504 }));

  for (const questions of [1, 2]) {
    await press('Renew subscription');
    await expect.poll(() => countReceived('GET /mobile/v3/get-categories')).toBe(questions);
    await seeWords('Your payment is still being processed.');
  }
  expect(countReceived(RENEW)).toBe(1);

  const number = account.categories.find(({ name }) => name === 'Salon de Lille');
  const virtualPhoneNumber = { ...number?.virtualPhoneNumber, planStatus: 'PURCHASE_ACTIVE' };
  account.pushes.add('CATEGORY_CHANGE_V3', { category: { ...number, virtualPhoneNumber } });
  await seeWords('Re-subscribed Successfully!');
});

test('credits on which a gateway has given up are neither paid again nor taken for bought, also after a reload', async () => {
  await signInAfresh('private');
  await chooseCredits(10);
  service.interruptions.answerNext(BUY_CREDITS, new Response(null, { status: 504 }));

  for (const _visit of [1, 2]) {
    service.received.length = 0;
    await load();
    await expect.poll(() => countReceived(BALANCE)).toBe(1);
    service.interruptions.cutNext(BALANCE);
    await press('Confirm purchase');
    await seeWords('Your payment is still being processed.');
  }
  expect(countReceived(BUY_CREDITS)).toBe(0);
});

test('refused cards are explained, keep what was typed, and cost nothing', async () => {
  const account = await signInAfresh('private');
  await chooseRenewal();

  await typeCard('0005');
  await press('Add Credit Card');
  await seeWords('your card is restricted');
  expect(await page.getByLabel('Postcode').inputValue()).toBe('59000');
  await press('Cancel');

  await addCard('0002', 'No');
  await seeWords('Something was wrong with your credit card details');

  await addCard('0003');
  await seeWords('Payment error!');
  const toast = page.getByText('insufficient funds');
  await page.getByText('Something was wrong with your credit card details').waitFor({ state: 'detached' });
  expect(await toast.isVisible()).toBe(true);
  await press('Close');
  await toast.waitFor({ state: 'detached' });
  expectCharges(account, []);
});

test("closing the bank's window keeps the form, and Cancel closes the bank's window", async () => {
  const account = await signInAfresh('private');
  await chooseRenewal();
  await typeCard('0002');

  await (await openBank('Add Credit Card')).close();
  await page.locator('button:focus:not([aria-busy])', { hasText: 'Add Credit Card' }).waitFor();
  expect(await page.getByLabel('Postcode').inputValue()).toBe('59000');

  const bank = await openBank('Add Credit Card');
  await Promise.all([bank.waitForEvent('close'), press('Cancel')]);
  await button('Renew subscription').and(page.locator(':enabled')).waitFor();
  expect(account.billing.creditCards).toHaveLength(3);
  expectCharges(account, []);
});

test('a card typed by keyboard alone that needs no confirmation is selected, and pays at the next click', async () => {
  const account = await signInAfresh('private');
  await chooseCredits(5);
  await button('Add new card').press('Enter');
  const fields = page.frameLocator('iframe[title="Card details"]');
  await fields.getByLabel('Card number').waitFor();
  await expectAccessible(page);
  for (const [field, text] of [
    [page.getByLabel('First name'), 'Camille'],
    [page.getByLabel('Last name'), 'Perrin'],
    [fields.getByLabel('Card number'), '4999000000000001'],
    [fields.getByLabel('Expiry'), '1260'],
    [fields.getByLabel('Security code'), '123'],
    [page.getByRole('button', { name: /France/ }), ''],
    [page.getByLabel('Postcode'), '59000'],
    [button('Cancel'), ''],
  ] as const) {
    await expect.poll(() => field.evaluate((element) => element.matches(':focus'))).toBe(true);
    await page.keyboard.type(text);
    await page.keyboard.press('Tab');
  }
  await page.keyboard.press('Enter');
  await seeWords('Credit card added!');
  await seeWords('•••• 0001');
  expectCharges(account, []);

  await press('Confirm purchase');

  await seeWords('Purchased successfully!');
  expectCharges(account, ['0001 credits-5 5.99']);
});

test('a German card pays the German price once the user has agreed to it', async () => {
  const account = await signInAfresh('private');
  await chooseRenewal();
  await choosePeriod(12);

  await addCard('0004');
  await seeWords('Before you pay...');
  await seeWords('an updated price of €69.99, or use a credit card issued in France');
  await expectAccessible(page);
  expectCharges(account, []);
  await page.getByRole('dialog').getByRole('button', { name: 'Confirm purchase' }).click();

  await seeWords('Re-subscribed Successfully!');
  expectCharges(account, ['0004 number-12-de 69.99']);
});

test("the wallet shows the price, can be cancelled, and pays with the wallet's card", async () => {
  const pack = PRICES.filter(({ productId }) => productId === 'credits-10');
  for (const price of pack) price.currencyCode = 'GBP';
  onTestFinished(() => {
    for (const price of pack) price.currencyCode = 'EUR';
  });
  const account = await signInAfresh('private');
  await chooseCredits(10);
  await page.getByRole('radio', { name: 'Google Pay' }).check();
  await press('Confirm purchase');
  await seeWords('10.99 GBP');
  await press('Cancel');
  await press('Confirm purchase');
  expect(await page.getByText('Something went wrong').count()).toBe(0);

  await answerBank(await openBank('Pay'), 'Yes');

  await seeWords('Purchased successfully!');
  expect(account.billing.creditCards.at(-1)).toMatchObject({ last4: '0006', wallet: 'GOOGLE' });
  expectCharges(account, ['0006 credits-10 10.99']);
});

test('in a browser tab the page leaves for the bank, comes back and pays once', async () => {
  const account = await signInAfresh('private');
  const tab = await page.context().newPage();
  const inTab = { ...stepsOn(tab), ...payInProgram(tab) };
  await tab.goto(page.url());
  await inTab.chooseCredits(25);
  await inTab.typeCard('0002');
  await inTab.press('Add Credit Card');

  await inTab.press('Yes');

  await inTab.seeWords('Purchased successfully!');
  expect(tab.url()).not.toContain('cko-session-id');
  await tab.close();
  expectCharges(account, ['0002 credits-25 24.99']);
});
