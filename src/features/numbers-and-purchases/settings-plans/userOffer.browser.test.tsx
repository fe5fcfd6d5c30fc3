/*
 * Checks when the premium card asks for its subscription: on mounting, even with an offer already
 * in the store, and after a purchase. Three different expiry dates tell the preloaded offer and
 * the two answers apart.
 */
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import type { UserOffer } from '#core/billing/plans-and-offers/types.ts';
import { RequestStatus } from '#core/store/requestStatus.ts';
import { applyAccountTypeChange } from '#core/user/operations.ts';
import { createTestStore } from '#testing/createTestStore.ts';
import { renderApp } from '#testing/renderApp.tsx';
import { SettingsPlansUserOfferCard } from './SettingsPlansUserOfferCard.tsx';

const offer = (status: UserOffer['status'], expirationDate: string): UserOffer => ({
  subscriptionId: 'premium',
  source: 'CREDIT_CARD',
  planDuration: 1,
  status,
  expirationDate,
});
const answer = (userOffer: UserOffer) => ({ isFailure: false, userOffer });

test('the card of Premium reads its subscription at each visit, and again when Premium is bought anew', async () => {
  // A throwaway store supplies complete default slices, so the test spells out just the fields it
  // cares about.
  const { plansAndOffers, user } = createTestStore().getState();
  // The first request finds a cancelled subscription, and later ones an active one.
  const fetchUserOfferInfo = vi
    .fn(async () => answer(offer('ACTIVE', '2033-03-03')))
    .mockResolvedValueOnce(answer(offer('CANCELLED', '2032-02-02')));
  const { store } = await renderApp(<SettingsPlansUserOfferCard />, {
    state: {
      user: { data: { ...user.data, userId: 'user', accountType: 'PREMIUM', b2bUser: false } },
      plansAndOffers: {
        userOffer: offer('ACTIVE', '2031-01-01'),
        statuses: { ...plansAndOffers.statuses, fetchUserOffer: RequestStatus.SUCCEEDED },
      },
    },
    services: { plansAndOffersService: { fetchUserOfferInfo } },
  });
  // The preloaded offer says 2031 and counts as fetched, so a date in 2032 can come only from a
  // new request.
  await expect.element(page.getByText('02/02/2032')).toBeVisible();
  await expect.element(page.getByText('Expires On')).toBeVisible();

  // The account type is PREMIUM before and after, so a refetch that waited for a changed value
  // would miss this purchase.
  store.dispatch(applyAccountTypeChange({ accountType: 'PREMIUM' }));
  await expect.element(page.getByText('03/03/2033')).toBeVisible();
  await expect.element(page.getByText('Renewal Date')).toBeVisible();
});
