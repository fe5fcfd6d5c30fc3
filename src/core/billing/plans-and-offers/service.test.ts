import { expect, test, vi } from 'vitest';
import { mobileApiClient } from '../../http/clients.ts';
import { plansAndOffersService } from './service.ts';

const offer = { subscriptionId: 's1', status: 'ACTIVE', source: 'CREDIT_CARD', expirationDate: '2027-01-01' };

test.each([
  { answer: 'a whole offer', get: async () => ({ ...offer, planDuration: 12, other: 1 }), isFailure: false },
  { answer: 'an offer without its source', get: async () => ({ ...offer, source: undefined }), isFailure: true },
  { answer: 'no answer', get: () => Promise.reject({ code: 'unknown_error' }), isFailure: true },
])('$answer: failure is $isFailure', async ({ get, isFailure }) => {
  vi.spyOn(mobileApiClient, 'get').mockImplementation(get as typeof mobileApiClient.get);
  expect(await plansAndOffersService.fetchUserOfferInfo()).toEqual({
    isFailure,
    userOffer: isFailure ? {} : { ...offer, planDuration: 12 },
  });
});
