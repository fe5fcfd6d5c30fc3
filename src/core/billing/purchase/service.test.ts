import { beforeEach, expect, test, vi } from 'vitest';
import { sentryService } from '#services/sentry/sentryService.ts';
import { mobileApiClient, purchaseApiClient } from '../../http/clients.ts';
import { purchaseService } from './service.ts';

const askMobile = vi.spyOn(mobileApiClient, 'post');
const askPurchase = vi.spyOn(purchaseApiClient, 'post');
const number = { virtualPhoneNumber: '+33612345678', locationCountryCode: 'FR' };

beforeEach(() => {
  askMobile.mockReset();
  askPurchase.mockReset();
});

test('a number is renewed with the products of its last plan, cheapest first', async () => {
  askMobile.mockResolvedValue({
    plans: [
      { productIds: [{ productId: 'old' }] },
      { productIds: [{ productId: 'a' }, { productId: 7 }, { productId: 'b' }] },
    ],
  });
  askPurchase.mockResolvedValue({
    productPrices: [
      { productId: 'a', price: 30, currencyCode: 'EUR', months: 3 },
      { productId: 'b', price: 12, currencyCode: 'EUR' },
    ],
  });

  const { isFailure, productPrices } = await purchaseService.fetchProductPrices({
    ...number,
    productsCountryCode: 'BE',
  });

  expect(askMobile.mock.lastCall?.[1]).toEqual({ virtualPhoneNumber: '+33612345678', creditCardCountries: ['BE'] });
  expect(askPurchase.mock.lastCall?.[1]).toEqual({ productIds: ['a', 'b'], locationCountryCode: 'FR' });
  expect(isFailure).toBe(false);
  expect(productPrices).toMatchObject([
    { productId: 'b', months: 1, monthlyPrice: 12, yearlyPrice: 144 },
    { productId: 'a', months: 3, monthlyPrice: 10, yearlyPrice: 120 },
  ]);
});

test.each([
  { case: 'no plans', answer: { plans: [] } },
  { case: 'a plan without usable products', answer: { plans: [{ productIds: [{ productId: 7 }] }] } },
  { case: 'an answer of another form', answer: {} },
])('with $case there is no price to ask for', async ({ answer }) => {
  askMobile.mockResolvedValue(answer);
  expect(await purchaseService.fetchProductPrices(number)).toEqual({ isFailure: true, productPrices: [] });
  expect(askPurchase).not.toHaveBeenCalled();
});

test('a refused confirmation says why', async () => {
  const additionalInfo = { paymentResponseCode: '20051' };
  askPurchase.mockRejectedValue({ code: 'payment-declined', status: 209, additionalInfo });
  expect(await purchaseService.getCheckoutConfirmationPageUrl({ token: 'card' })).toEqual({
    isFailure: true,
    redirectConfirmationURL: '',
    isLost: false,
    errorCode: 'payment-declined',
    additionalInfo,
  });
});

test('a new card becomes the default one, unless the caller says otherwise', async () => {
  askPurchase.mockResolvedValue({ paymentMethodId: 'p1' });
  expect(await purchaseService.addCreditCard({ sid: 's1', wallet: 'GOOGLE' })).toEqual({
    isFailure: false,
    paymentMethodId: 'p1',
  });
  expect(askPurchase.mock.lastCall?.[1]).toEqual({ sid: 's1', isDefaultCreditCard: true, wallet: 'GOOGLE' });
});

test('a payment session that cannot be opened is reported, without its secrets', async () => {
  const capture = vi.spyOn(sentryService, 'captureException');
  askPurchase.mockResolvedValue({ id: 'i', token: 'secret-token' });

  expect(await purchaseService.createPaymentSession({ countryCode: 'FR' })).toEqual({ isFailure: true });

  expect(capture).toHaveBeenCalledOnce();
  expect(capture.mock.lastCall?.[0]).toMatchObject({ extras: { countryCode: 'FR' } });
  expect(JSON.stringify(capture.mock.lastCall)).not.toContain('secret-token');
});
