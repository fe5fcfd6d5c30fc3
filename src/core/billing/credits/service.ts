import { mobileApiClient, purchaseApiClient } from '../../http/clients.ts';
import type { CreditPack } from './types.ts';

export type BillingRate = {
  type: 'SMS_MOBILE' | 'CALL_MOBILE' | 'CALL_LANDLINE';
  setupPrice: number;
  pricePerUnit: number;
};

export const creditsService = {
  fetchCredits: () =>
    mobileApiClient.get<{ totalCredits?: number | string; expirationDate?: string }>('/get-user-credits'),
  /** From the country of the calling number to that of the called one. */
  fetchBillingRates: (query: { from: string; to: string }) =>
    mobileApiClient.get<BillingRate[]>('/v2/get-billing-rates', query),
  fetchCreditProductIds: () => mobileApiClient.get<{ productCredits?: CreditPack[] }>('/get-credit-app-product-ids'),
  buyCredits: (body: { locationCountryCode: string; paymentMethodId: string; creditsProductId: string }) =>
    purchaseApiClient.post('/credit-card/buy-credits', body),
};
