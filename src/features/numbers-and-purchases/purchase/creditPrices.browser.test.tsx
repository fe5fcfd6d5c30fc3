/*
 * Checks how the credits page and the credits dialog treat a price that is already in the store
 * while a fresh one is on its way. Each test calls visit, looks at the screen while the request is
 * open, then answers it and looks again. The page must hide the old price, whereas the dialog may
 * show it until the answer comes.
 */
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { saveCreditsProductId } from '#core/billing/credits/chosenPack.ts';
import type { ListedPrice } from '#core/billing/purchase/types.ts';
import { ModalProvider } from '#core/modals/ModalProvider.tsx';
import { ModalId } from '#core/modals/modalIds.ts';
import { showModal } from '#core/modals/modalStackStore.ts';
import { RequestStatus } from '#core/store/requestStatus.ts';
import { answerLater } from '#testing/answerLater.ts';
import { createTestStore } from '#testing/createTestStore.ts';
import { renderApp } from '#testing/renderApp.tsx';
import ModalsPurchaseCredits from '../ModalsPurchaseCredits.tsx';
import PurchaseCreditsPage from '../PurchaseCreditsPage.tsx';

/**
 * Used for the product list, the stored price and the answer alike, so that only the price differs
 * between them.
 */
const PACK = { productId: 'pack', credits: 25, currencyCode: 'EUR' };

/** Opens the place with the price of an earlier visit in the store. Gives a function that answers with that of today. */
async function visit(place: React.ReactNode) {
  // Keeps the price request open until the test answers it, which makes the moment before the
  // answer observable.
  const prices = answerLater<{ productPrices: ListedPrice[] }>();
  const noSaving = { priceWithoutIncreasedQuantityDiscount: null, discountPercentFromIncreasedQuantity: null };
  // A second store serves only to supply the initial statuses, so that a single one has to be
  // overridden below.
  const { statuses } = createTestStore().getState().credits;
  await renderApp(place, {
    state: {
      credits: {
        productsWithPrices: [{ ...PACK, ...noSaving, price: 24.99 }],
        statuses: { ...statuses, fetchProductsWithPrices: RequestStatus.SUCCEEDED },
      },
    },
    services: {
      creditsService: { fetchCreditProductIds: async () => ({ productCredits: [PACK] }) },
      purchaseService: {
        getProductPrices: prices.request,
        fetchCreditCardsList: async () => ({ isFailure: false, creditCards: [] }),
        getCheckoutPublicKey: async () => ({ isFailure: false, checkoutPublicKey: 'key' }),
      },
    },
  });
  return () => prices.answer({ productPrices: [{ ...PACK, price: 29.99 }] });
}

const oldPrice = page.getByText('€24.99');
/**
 * The new price may stand in more than one place, and the check for visibility needs a single
 * element.
 */
const newPrice = page.getByText('€29.99').first();

test('credits are paid at the price of today, and no other is on the page', async () => {
  saveCreditsProductId('pack');
  const answer = await visit(<PurchaseCreditsPage />);
  // This has to come before the answer: the stored 24.99 is marked as succeeded, and still the
  // page must not show it.
  await expect.element(oldPrice).not.toBeInTheDocument();
  answer();
  await expect.element(newPrice).toBeVisible();
});

test('the dialog of credits asks for the prices at each visit', async () => {
  const answer = await visit(
    <ModalProvider modals={{ PURCHASE_CREDITS: ModalsPurchaseCredits }}>{null}</ModalProvider>,
  );
  // The result is not awaited, because the test goes on while the dialog is open.
  void showModal(ModalId.PURCHASE_CREDITS, {});
  await expect.element(oldPrice).toBeVisible();
  answer();
  await expect.element(newPrice).toBeVisible();
});
