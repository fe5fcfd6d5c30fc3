import { useState } from 'react';
import { useLocation } from 'react-router';
import { beforeEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { getNotedOrder, noteOrder } from '#core/billing/checkout/notedOrder.ts';
import { AppRoute } from '#core/constants/routes.ts';
import { renderApp } from '#testing/renderApp.tsx';
import { toastNotifications } from '#ui/toast/toastNotifications.ts';
import { usePurchase } from './usePurchase.ts';

const ORDER = { productId: 'pack', price: 24.99, currencyCode: 'EUR' };
const OLD_CARD = {
  methodId: 'old',
  brand: 'Visa',
  last4: '4242',
  expiryMonth: 1,
  expiryYear: 2099,
  default: true,
  created: '',
};

const shownMessages = () => toastNotifications.getState().toasts.map(({ message }) => message);

beforeEach(() => toastNotifications.reset());

function PurchasePage({ pay, nextPrice }: { pay: () => void; nextPrice: number }) {
  const [price, setPrice] = useState(ORDER.price);
  const { submit, isBusy, hasPaymentMethod } = usePurchase({
    route: AppRoute.PURCHASE_CREDITS,
    order: { ...ORDER, price },
    arePricesLoading: false,
    loadPrices: () => setPrice(nextPrice),
    isLocked: false,
    pay,
  });
  return (
    <button type="button" disabled={isBusy || !hasPaymentMethod} data-query={useLocation().search} onClick={submit}>
      Pay
    </button>
  );
}

/** Opens a purchase page at the address to which the bank's page returns in a browser. */
async function returnFromBank({ isCardSaved = true, isListLoaded = true, nextPrice = ORDER.price } = {}) {
  const pay = vi.fn();
  const purchaseService = {
    getCheckoutPublicKey: async () => ({ isFailure: false, checkoutPublicKey: 'key' }),
    addCreditCard: async () => (isCardSaved ? { isFailure: false, paymentMethodId: 'new' } : { isFailure: true }),
    fetchCreditCardsList: async () => ({ isFailure: !isListLoaded, creditCards: isListLoaded ? [OLD_CARD] : [] }),
  };
  await renderApp(<PurchasePage pay={pay} nextPrice={nextPrice} />, {
    path: '/?cko-session-id=session',
    services: { purchaseService },
  });
  const button = page.getByRole('button', { name: 'Pay' });
  await expect.element(button).toBeEnabled();
  return { pay, button };
}

test.each([true, false])('the new card pays the noted order once (cards reloaded: %s)', async (isListLoaded) => {
  noteOrder(ORDER);

  const { pay, button } = await returnFromBank({ isListLoaded });

  expect(pay).toHaveBeenCalledExactlyOnceWith(expect.objectContaining({ paymentMethodId: 'new' }));
  // A reload finds nothing to pay with.
  expect(getNotedOrder()).toBeNull();
  await expect.element(button).toHaveAttribute('data-query', '');
});

test.each([
  { cause: 'a link that no order preceded', noted: undefined },
  { cause: 'a price that has changed', noted: { ...ORDER, price: 19.99 } },
  { cause: 'a price that changes before the card is saved', noted: ORDER, nextPrice: 29.99 },
  { cause: 'another product', noted: { ...ORDER, productId: 'other' } },
])('after $cause, the new card is selected and waits for a click', async ({ noted, nextPrice }) => {
  if (noted) noteOrder(noted);

  const { pay, button } = await returnFromBank({ nextPrice });

  expect(pay).not.toHaveBeenCalled();
  expect(shownMessages()).toEqual(['Credit card added!']);
  await button.click();
  expect(pay).toHaveBeenCalledExactlyOnceWith({ paymentMethodId: 'new' });
});

test('a page pays with the default card of today, not with that of an earlier visit', async () => {
  const pay = vi.fn();
  const creditCards = [{ ...OLD_CARD, methodId: 'new' }];
  await renderApp(<PurchasePage pay={pay} nextPrice={ORDER.price} />, {
    state: { creditCards: { status: 'SUCCEEDED', data: [OLD_CARD] } },
    services: { purchaseService: { fetchCreditCardsList: async () => ({ isFailure: false, creditCards }) } },
  });

  await page.getByRole('button', { name: 'Pay' }).click();

  expect(pay).toHaveBeenCalledExactlyOnceWith({ paymentMethodId: 'new' });
});

test('when the confirmed card cannot be saved, the user is told and no other card pays', async () => {
  noteOrder(ORDER);

  const { pay } = await returnFromBank({ isCardSaved: false });

  expect(pay).not.toHaveBeenCalled();
  expect(shownMessages()).toEqual([expect.stringContaining('Something was wrong with your credit card')]);
});
