import type { CategoryStatistics } from '../../categories/types.ts';
import { mobileApiClient, purchaseApiClient } from '../../http/clients.ts';
import type { Language } from '../../intl.ts';
import type { ListedPrice } from '../purchase/types.ts';
import type { AvailableOffer, RenewalProduct, UserOffer } from './types.ts';

/** What became of the change of one subscription. */
export type DurationChangeResult = { subscriptionId: string; error?: string };

export const plansAndOffersService = {
  /** The user's premium subscription. Never fails: `isFailure` says whether the offer is known. */
  async fetchUserOfferInfo(): Promise<{ isFailure: boolean; userOffer: Partial<UserOffer> }> {
    try {
      const { subscriptionId, status, source, expirationDate, planDuration, nextPlanDuration } =
        await mobileApiClient.get<Partial<UserOffer>>('/authenticated/user-offer/info');
      const isKnown = [subscriptionId, status, source, expirationDate].every((value) => value != null);
      return isKnown
        ? {
            isFailure: false,
            userOffer: { subscriptionId, status, source, expirationDate, planDuration, nextPlanDuration },
          }
        : { isFailure: true, userOffer: {} };
    } catch {
      return { isFailure: true, userOffer: {} };
    }
  },
  cancelUserOfferSubscription: (body: { subscriptionId: string }) =>
    mobileApiClient.post('/authenticated/user-offer/cancel-subscription', body),
  fetchAvailableUserOffer: () =>
    mobileApiClient.get<{ offers?: AvailableOffer[] }>('/authenticated/user-offer/available'),
  fetchProductPrices: (body: { productIds: string[]; locationCountryCode: string; discountCode?: string }) =>
    purchaseApiClient.post<{ productPrices?: ListedPrice[] }>('/authenticated/products/get-prices', body),
  buyUserOffer: (body: {
    offerProductId: string;
    paymentMethodId: string;
    discountCode?: string;
    locationCountryCode: string;
  }) => purchaseApiClient.post('/authenticated/credit-card/buy-user-offer', body),

  fetchPlansStatistics: (body: { categoryIds: string[] }) =>
    mobileApiClient.post<{ planStatistics?: CategoryStatistics[] }>('/plans/v2/statistics', body),
  fetchAvailablePlans: (body: {
    virtualPhoneNumber: string;
    locale: Language;
    simCountryIsoCodes: string[];
    mobileToken: string;
  }) =>
    mobileApiClient.post<{ plans?: { productIds?: RenewalProduct[] }[] }>(
      '/authenticated/onboarding/plans-available',
      body,
    ),

  changeDurations: (subscriptions: { subscriptionId: string; productId: string }[]) =>
    mobileApiClient.post<DurationChangeResult[]>('/purchase/subscription/change-durations', { subscriptions }),
  cancelChangeDuration: (body: { subscriptionId: string }) =>
    mobileApiClient.post('/purchase/subscription/cancel-change-duration', body),
};
