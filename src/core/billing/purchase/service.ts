import { sentryService } from '#services/sentry/sentryService.ts';
import { mobileApiClient, purchaseApiClient } from '../../http/clients.ts';
import { isPaymentApiError } from '../../http/errors.ts';
import { isAnswerLost } from '../../http/lostAnswer.ts';
import { readAnswer } from '../../http/readAnswer.ts';
import { asId, fieldOf } from '../../readers.ts';
import type { CreditCardInfo, PaymentMethodType } from '../credit-cards/types.ts';
import { keepReceiptsOfCardPayments } from '../receipts/cardPayments.ts';
import { readListedReceipts } from '../receipts/readers.ts';
import { readProductPrices } from './priceReaders.ts';
import { readConfirmationUrl, readCreditCards, readPaymentSession, readPlanProductIds } from './readers.ts';
import { type ListedPrice, PaymentErrorScope, type PaymentSession, type ProductPrice } from './types.ts';

/** Sent to confirm a card or a wallet payment; a wallet needs the `token` only. */
export type ConfirmationRequest = {
  token: string;
  firstName?: string;
  lastName?: string;
  countryIsoCode?: string;
  zipCode?: string;
  city?: string;
  address?: string;
};

/** These requests never reject: the payment pages check `isFailure`. */
type Outcome<Data> = { isFailure: boolean } & Data;

async function toOutcome<Data extends object>(
  dataOfFailure: Data,
  request: () => Promise<Data>,
): Promise<Outcome<Data>> {
  try {
    return { isFailure: false, ...(await request()) };
  } catch {
    return { isFailure: true, ...dataOfFailure };
  }
}

function assertComplete(isComplete: boolean): asserts isComplete {
  if (!isComplete) throw new Error('Dev Error: missing property in server response');
}

const withPricePerPeriod = (listed: ListedPrice): ProductPrice => {
  const months = listed.months ?? 1;
  const monthlyPrice = listed.price / months;
  return { ...listed, months, monthlyPrice, yearlyPrice: monthlyPrice * 12 };
};

const getProductPrices = (body: { productIds: string[]; locationCountryCode: string }) =>
  readAnswer(readProductPrices, purchaseApiClient.post('/authenticated/products/get-prices', body));

/** The products with which a number can be renewed. */
const fetchProductAvailabilities = (body: { virtualPhoneNumber: string; creditCardCountries?: string[] }) =>
  toOutcome({ productIds: [] as string[] }, async () => {
    const plans = await readAnswer(readPlanProductIds, mobileApiClient.post('/plans/available', body));
    const productIds = plans.at(-1) ?? [];
    assertComplete(productIds.length > 0);
    return { productIds };
  });

/** Card payments, prices, purchases and receipts. */
export const purchaseService = {
  /** Opens the card-payment provider's form. */
  async createPaymentSession(body: { countryCode: string }): Promise<Outcome<{ paymentSession?: PaymentSession }>> {
    try {
      const { id, token, secret } = await readAnswer(
        readPaymentSession,
        purchaseApiClient.post('/payment-session/create', body),
      );
      return { isFailure: false, paymentSession: { id, paymentSessionToken: token, paymentSessionSecret: secret } };
    } catch (error) {
      sentryService.captureException({
        error: error instanceof Error ? error : new Error('Create payment session failed'),
        scope: { scopeKey: PaymentErrorScope.ADD_CREDIT_CARD_SESSION, scopeValue: 'PAYMENT SESSION CREATION FAILED' },
        extras: {
          ...body,
          ...(isPaymentApiError(error) && { errorCode: error.code, additionalInfo: error.additionalInfo }),
        },
      });
      return { isFailure: true };
    }
  },

  getCheckoutPublicKey: () =>
    toOutcome({ checkoutPublicKey: '' }, async () => ({
      checkoutPublicKey: await readAnswer(
        fieldOf('checkoutPublicKey', asId),
        purchaseApiClient.get('/authenticated/config/external-payment-provider'),
      ),
    })),

  /** The page on which the card holder confirms; a refused payment says why. */
  async getCheckoutConfirmationPageUrl(body: ConfirmationRequest): Promise<
    Outcome<{
      redirectConfirmationURL: string;
      isLost?: boolean;
      errorCode?: string;
      additionalInfo?: Record<string, unknown>;
    }>
  > {
    try {
      const redirectConfirmationURL = await readAnswer(
        readConfirmationUrl,
        purchaseApiClient.post('/authenticated/credit-card/create-confirmation-url', body),
      );
      return { isFailure: false, redirectConfirmationURL };
    } catch (error) {
      return {
        isFailure: true,
        redirectConfirmationURL: '',
        isLost: isAnswerLost(error),
        ...(isPaymentApiError(error) && { errorCode: error.code, additionalInfo: error.additionalInfo }),
      };
    }
  },

  fetchCreditCardsList: () =>
    toOutcome({ creditCards: [] as CreditCardInfo[] }, async () => ({
      creditCards: await readAnswer(readCreditCards, purchaseApiClient.get('/authenticated/credit-card/list')),
    })),

  /** `sid` is the provider's session, from the address to which it returned. A lost answer may have saved the card. */
  async addCreditCard({
    sid,
    isDefaultCreditCard = true,
    wallet,
  }: {
    sid: string;
    isDefaultCreditCard?: boolean;
    wallet: PaymentMethodType;
  }): Promise<Outcome<{ paymentMethodId?: string; isLost?: boolean }>> {
    try {
      const paymentMethodId = await readAnswer(
        fieldOf('paymentMethodId', asId),
        purchaseApiClient.post('/authenticated/credit-card/add-new', { sid, isDefaultCreditCard, wallet }),
      );
      return { isFailure: false, paymentMethodId };
    } catch (error) {
      return { isFailure: true, isLost: isAnswerLost(error) };
    }
  },

  deleteCreditCard: (body: { paymentMethodId: string }) =>
    toOutcome({}, async () => {
      await purchaseApiClient.post('/authenticated/credit-card/delete-card', body);
      return {};
    }),

  setAsDefaultCreditCard: (body: { paymentMethodId: string }) =>
    toOutcome({}, async () => {
      await purchaseApiClient.post('/authenticated/credit-card/set-default-card', body);
      return {};
    }),

  fetchProductAvailabilities,
  getProductPrices,

  /** For the renewal of a number, cheapest first. `productsCountryCode` is that of the card, when it decides. */
  fetchProductPrices: ({
    virtualPhoneNumber,
    locationCountryCode,
    productsCountryCode,
  }: {
    virtualPhoneNumber: string;
    locationCountryCode: string;
    productsCountryCode?: string;
  }) =>
    toOutcome({ productPrices: [] as ProductPrice[] }, async () => {
      const { productIds } = await fetchProductAvailabilities({
        virtualPhoneNumber,
        creditCardCountries: productsCountryCode ? [productsCountryCode] : undefined,
      });
      assertComplete(productIds.length > 0);
      const { productPrices = [] } = await getProductPrices({ productIds, locationCountryCode });
      assertComplete(productPrices.length > 0);
      return { productPrices: productPrices.map(withPricePerPeriod).toSorted((a, b) => a.price - b.price) };
    }),

  buyProductForExistingCategory: (body: {
    virtualPhoneNumber: string;
    productId: string;
    categoryId: string;
    paymentMethodId: string;
  }) => purchaseApiClient.post('/authenticated/credit-card/buy-product-for-existing-category', body),

  getReceiptsList: async () =>
    keepReceiptsOfCardPayments(
      await readAnswer(readListedReceipts, purchaseApiClient.get('/authenticated/receipts/list')),
    ),
};
