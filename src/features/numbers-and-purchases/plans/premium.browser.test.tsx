/*
 * Runs the premium splash and the purchase page in a real browser, with the billing services
 * replaced by local functions. Most tests start from renderSplash, click through the dialog, and
 * compare what is on screen with the plan that the store holds as selected. The remaining ones
 * cover a failed load, an offer that cannot be shown and a user without a number.
 */
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { saveSelectedPremiumPlan } from '#core/billing/plans-and-offers/premiumPlans.ts';
import { selectSelectedPremiumPlan } from '#core/billing/plans-and-offers/selectors.ts';
import type { AvailableOffer } from '#core/billing/plans-and-offers/types.ts';
import { removeCategoryFromStore, setAllCategories } from '#core/categories/state.ts';
import { updateUserData } from '#core/user/state.ts';
import { office } from '#testing/caller.ts';
import { renderApp } from '#testing/renderApp.tsx';
import FeatureBlockSplash from '../FeatureBlockSplash.tsx';
import PremiumUpgradePage from '../PremiumUpgradePage.tsx';

/**
 * The dialog's texts follow from these two prices. Twelve months at 6.99 cost 83.88, against 59.88
 * for the yearly plan, which is 4.99 a month. The difference of 24.00 is 28.6% of 83.88 and shows
 * as -29%.
 */
const YEARLY = { productId: 'yearly', price: 59.88, currencyCode: 'EUR' };
const MONTHLY = { productId: 'monthly', price: 6.99, currencyCode: 'EUR' };

/**
 * The product ids are those of the prices above, so each offer has a price. Only the monthly offer
 * can be given a trial.
 */
const listOffers = (hasMonthlyTrial = false): { offers: AvailableOffer[] } => ({
  offers: [
    { offerProductId: 'yearly', appProductType: 'PREMIUM', month: 12 },
    { offerProductId: 'monthly', appProductType: 'PREMIUM', month: 1, trialAvailable: hasMonthlyTrial },
  ],
});

/**
 * A test may replace the answer with the offers, while the prices stay fixed. The user and the
 * category are dispatched after the render, so the splash has to follow the store.
 * getSelectedProduct reads the state anew at each call and therefore sees what later clicks
 * changed.
 */
async function renderSplash(fetchAvailableUserOffer = async () => listOffers()) {
  const fetchProductPrices = async () => ({ productPrices: [YEARLY, MONTHLY] });
  const { store } = await renderApp(<FeatureBlockSplash feature="CALLS" />, {
    services: { plansAndOffersService: { fetchAvailableUserOffer, fetchProductPrices } },
  });
  store.dispatch(updateUserData({ userId: 'user', b2bUser: false, accountType: 'STARTER' }));
  store.dispatch(setAllCategories([office]));
  return { store, getSelectedProduct: () => selectSelectedPremiumPlan(store.getState()).productId };
}

/**
 * A locator is resolved at each use, so it can be made before any dialog is open.
 */
const dialog = page.getByRole('dialog');

test('the dialog compares the two plans, and confirming selects the chosen one', async () => {
  const { getSelectedProduct } = await renderSplash();
  await page.getByRole('button', { name: 'Upgrade to Premium' }).click();
  await expect.element(dialog.getByRole('radio', { name: 'Yearly -29% €83.88 €59.88/yr €4.99/mo' })).toBeChecked();

  await dialog.getByRole('radio', { name: 'Monthly €6.99/mo' }).click();
  await expect.element(dialog).toHaveTextContent('Only €6.99/month');
  // Picking a radio item changes only what the dialog shows; the store keeps the yearly plan until
  // the confirming click below.
  expect(getSelectedProduct()).toBe('yearly');
  await dialog.getByRole('button', { name: 'Upgrade to Premium' }).click();
  expect(getSelectedProduct()).toBe('monthly');
});

test('"Free trial" selects the plan that has one, also when another was chosen before', async () => {
  // The earlier choice is the yearly plan, while the trial belongs to the monthly one, so the last
  // expectation fails if the saved choice wins.
  saveSelectedPremiumPlan({ ...YEARLY, month: 12, monthlyPrice: 4.99, yearlyPrice: 59.88 });
  const { getSelectedProduct } = await renderSplash(async () => listOffers(true));
  await page.getByRole('button', { name: 'Try premium for free' }).click();

  await expect.element(dialog).toHaveTextContent('Auto-renews for €6.99 / 1 month');
  // With a trial there is nothing to compare, so the dialog holds no radio items.
  await expect.element(dialog.getByRole('radio')).not.toBeInTheDocument();
  await dialog.getByRole('button', { name: 'Free trial (7 days)' }).click();
  expect(getSelectedProduct()).toBe('monthly');
});

test('prices that failed to load can be loaded again', async () => {
  // Only the first call is rejected. After that the mock falls back to the function given to
  // vi.fn, which lets the retry succeed.
  await renderSplash(vi.fn(async () => listOffers()).mockRejectedValueOnce({ code: 'unknown_error' }));
  const upgrade = page.getByRole('button', { name: 'Upgrade to Premium' });
  await expect.element(upgrade).toBeDisabled();
  await page.getByRole('button', { name: 'Retry' }).click();
  await expect.element(upgrade).toBeEnabled();
});

test('the purchase page sells no plan that it cannot show, and leads back', async () => {
  await renderApp(<PremiumUpgradePage />, {
    services: {
      purchaseService: {
        fetchCreditCardsList: async () => ({ isFailure: false, creditCards: [] }),
        getCheckoutPublicKey: async () => ({ isFailure: false, checkoutPublicKey: 'key' }),
      },
      plansAndOffersService: {
        // The single offer runs for 6 months and does have a price below, so a missing price is
        // not what leads to the message.
        fetchAvailableUserOffer: async () => ({
          offers: [{ offerProductId: 'half', appProductType: 'PREMIUM', month: 6 }],
        }),
        fetchProductPrices: async () => ({ productPrices: [{ ...YEARLY, productId: 'half' }] }),
      },
    },
  });
  await expect.element(page.getByText('There is no Premium plan for your account')).toBeVisible();
  // The locator has to match exactly one element, so this also proves that no button for paying is
  // on the page.
  await expect.element(page.getByRole('button')).toHaveTextContent('Homepage');
});

test('without a number, a private user is led to the shop and a business user to the administrator', async () => {
  const { store } = await renderSplash();
  // Takes away the category that renderSplash put in, while the splash stays on screen.
  store.dispatch(removeCategoryFromStore(office.id));
  await expect.element(page.getByRole('button', { name: 'Get your Zelvo number!' })).toBeVisible();

  store.dispatch(updateUserData({ b2bUser: true, accountType: 'ZIVODUZU_1' }));
  await expect.element(page.getByRole('heading')).toHaveTextContent('Please ask your administrator');
  await expect.element(page.getByRole('button')).not.toBeInTheDocument();
});
