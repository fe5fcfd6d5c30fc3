import { mobileApiClient, purchaseApiClient } from '../../http/clients.ts';
import { readAnswer } from '../../http/readAnswer.ts';
import type { Language } from '../../intl.ts';
import { readProductPrices } from '../purchase/priceReaders.ts';
import {
  readAvailableOffers,
  readDurationChangeResults,
  readNumberPlans,
  readPlansStatistics,
  readUserOffer,
} from './readers.ts';
import type { DurationChange, UserOffer } from './types.ts';

export const plansAndOffersService = {
  /** The user's premium subscription. Never fails: `isFailure` says whether the offer is known. */
  async fetchUserOfferInfo(): Promise<{ isFailure: boolean; userOffer: Partial<UserOffer> }> {
    try {
      const userOffer = await readAnswer(readUserOffer, mobileApiClient.get('/authenticated/user-offer/info'));
      return { isFailure: false, userOffer };
    } catch {
      return { isFailure: true, userOffer: {} };
    }
  },
  cancelUserOfferSubscription: (body: { subscriptionId: string }) =>
    mobileApiClient.post('/authenticated/user-offer/cancel-subscription', body),
  fetchAvailableUserOffer: () =>
    readAnswer(readAvailableOffers, mobileApiClient.get('/authenticated/user-offer/available')),
  fetchProductPrices: (body: { productIds: string[]; locationCountryCode: string; discountCode?: string }) =>
    readAnswer(readProductPrices, purchaseApiClient.post('/authenticated/products/get-prices', body)),
  buyUserOffer: (body: {
    offerProductId: string;
    paymentMethodId: string;
    discountCode?: string;
    locationCountryCode: string;
  }) => purchaseApiClient.post('/authenticated/credit-card/buy-user-offer', body),

  fetchPlansStatistics: (body: { categoryIds: string[] }) =>
    readAnswer(readPlansStatistics, mobileApiClient.post('/plans/v2/statistics', body)),
  fetchAvailablePlans: (body: {
    virtualPhoneNumber: string;
    locale: Language;
    simCountryIsoCodes: string[];
    mobileToken: string;
  }) => readAnswer(readNumberPlans, mobileApiClient.post('/authenticated/onboarding/plans-available', body)),

  changeDurations: (subscriptions: DurationChange[]) =>
    readAnswer(
      readDurationChangeResults,
      mobileApiClient.post('/purchase/subscription/change-durations', { subscriptions }),
    ),
  cancelChangeDuration: (body: { subscriptionId: string }) =>
    mobileApiClient.post('/purchase/subscription/cancel-change-duration', body),
};
