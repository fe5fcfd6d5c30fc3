import { mobileApiClient, purchaseApiClient } from '../../http/clients.ts';
import { readAnswer } from '../../http/readAnswer.ts';
import { readBillingRates, readCreditPacks } from './priceListReaders.ts';
import { readBalance } from './readBalance.ts';

export const creditsService = {
  fetchCredits: () => readAnswer(readBalance, mobileApiClient.get('/get-user-credits')),
  /** From the country of the calling number to that of the called one. */
  fetchBillingRates: (query: { from: string; to: string }) =>
    readAnswer(readBillingRates, mobileApiClient.get('/v2/get-billing-rates', query)),
  fetchCreditProductIds: () => readAnswer(readCreditPacks, mobileApiClient.get('/get-credit-app-product-ids')),
  buyCredits: (body: { locationCountryCode: string; paymentMethodId: string; creditsProductId: string }) =>
    purchaseApiClient.post('/credit-card/buy-credits', body),
};
