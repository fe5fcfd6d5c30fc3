/*
 * Checks that mounting the saved cards after a failed load asks for them again, and that an error
 * toast follows only if the new request fails too.
 */
import { expect, test } from 'vitest';
import { renderApp } from '#testing/renderApp.tsx';
import { toastNotifications } from '#ui/toast/toastNotifications.ts';
import { SavedCards } from './SavedCards.tsx';

test.each([
  { isFailure: false, status: 'SUCCEEDED', toasts: 0 },
  { isFailure: true, status: 'FAILED', toasts: 1 },
])('after a visit whose cards could not be loaded, one that ends as $status shows $toasts errors', async (visit) => {
  // The toasts live outside the rendered app, so those of an earlier case would be counted.
  toastNotifications.reset();
  const { store } = await renderApp(<SavedCards isSavingCard={false} />, {
    state: { creditCards: { status: 'FAILED', data: [] } },
    services: {
      purchaseService: {
        fetchCreditCardsList: async () => ({ isFailure: visit.isFailure, creditCards: [] }),
        getCheckoutPublicKey: async () => ({ isFailure: false, checkoutPublicKey: 'key' }),
      },
    },
  });
  // Zero toasts holds from the start, so the success case has to wait for the new status first.
  await expect.poll(() => store.getState().creditCards.status).toBe(visit.status);
  await expect.poll(() => toastNotifications.getState().toasts).toHaveLength(visit.toasts);
});
