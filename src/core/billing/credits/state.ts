import { RequestStatus, withStatuses } from '../../store/requestStatus.ts';
import type { BillingRates, CreditProduct } from './types.ts';

type CreditsStatus =
  'fetchCredits' | 'fetchProductsWithPrices' | 'fetchBillingRates' | 'buyCredits' | 'useCreditsForSms';

export type CreditsState = {
  /** `null` until the balance is known. */
  creditsAmount: number | null;
  /** Empty when the balance never expires. */
  creditsExpirationDate: string;
  /** Cheapest first. */
  productsWithPrices: CreditProduct[];
  billingRates: BillingRates;
  statuses: Record<CreditsStatus, RequestStatus>;
};

export type CreditsAction =
  | { type: 'CREDITS_SET_CREDITS_DATA'; creditsAmount: number; creditsExpirationDate: string }
  | { type: 'CREDITS_SET_BILLING_RATES'; billingRates: BillingRates }
  | { type: 'CREDITS_SET_PRODUCT_IDS_WITH_PRICE'; productsWithPrice: CreditProduct[] }
  | { type: 'CREDITS_SET_FETCH_CREDITS_STATUS'; status: RequestStatus }
  | { type: 'CREDITS_SET_FETCH_CREDIT_PRODUCTS_WITH_PRICE_STATUS'; status: RequestStatus }
  | { type: 'CREDITS_SET_FETCH_BILLING_RATES_STATUS'; status: RequestStatus }
  | { type: 'CREDITS_SET_BUY_CREDITS_STATUS'; status: RequestStatus }
  | { type: 'CREDITS_SET_USE_CREDITS_FOR_SMS_STATUS'; status: RequestStatus };

export const setCreditsData = (creditsAmount: number, creditsExpirationDate: string): CreditsAction => ({
  type: 'CREDITS_SET_CREDITS_DATA',
  creditsAmount,
  creditsExpirationDate,
});
export const setBillingRates = (billingRates: BillingRates): CreditsAction => ({
  type: 'CREDITS_SET_BILLING_RATES',
  billingRates,
});
export const setCreditProductsWithPrices = (productsWithPrice: CreditProduct[]): CreditsAction => ({
  type: 'CREDITS_SET_PRODUCT_IDS_WITH_PRICE',
  productsWithPrice,
});
export const setFetchCreditsStatus = (status: RequestStatus): CreditsAction => ({
  type: 'CREDITS_SET_FETCH_CREDITS_STATUS',
  status,
});
export const setFetchCreditProductsStatus = (status: RequestStatus): CreditsAction => ({
  type: 'CREDITS_SET_FETCH_CREDIT_PRODUCTS_WITH_PRICE_STATUS',
  status,
});
export const setFetchBillingRatesStatus = (status: RequestStatus): CreditsAction => ({
  type: 'CREDITS_SET_FETCH_BILLING_RATES_STATUS',
  status,
});
export const setBuyCreditsStatus = (status: RequestStatus): CreditsAction => ({
  type: 'CREDITS_SET_BUY_CREDITS_STATUS',
  status,
});
export const setUseCreditsForSmsStatus = (status: RequestStatus): CreditsAction => ({
  type: 'CREDITS_SET_USE_CREDITS_FOR_SMS_STATUS',
  status,
});

const initialState: CreditsState = {
  creditsAmount: null,
  creditsExpirationDate: '',
  productsWithPrices: [],
  billingRates: {},
  statuses: {
    fetchCredits: RequestStatus.IDLE,
    fetchProductsWithPrices: RequestStatus.IDLE,
    fetchBillingRates: RequestStatus.IDLE,
    buyCredits: RequestStatus.IDLE,
    useCreditsForSms: RequestStatus.IDLE,
  },
};

export function creditsReducer(state = initialState, action: CreditsAction): CreditsState {
  switch (action.type) {
    case 'CREDITS_SET_CREDITS_DATA':
      return {
        ...state,
        creditsAmount: action.creditsAmount,
        creditsExpirationDate: action.creditsExpirationDate,
      };
    case 'CREDITS_SET_BILLING_RATES':
      return { ...state, billingRates: action.billingRates };
    case 'CREDITS_SET_PRODUCT_IDS_WITH_PRICE':
      return { ...state, productsWithPrices: action.productsWithPrice };
    case 'CREDITS_SET_FETCH_CREDITS_STATUS':
      return withStatuses(state, { fetchCredits: action.status });
    case 'CREDITS_SET_FETCH_CREDIT_PRODUCTS_WITH_PRICE_STATUS':
      return withStatuses(state, { fetchProductsWithPrices: action.status });
    case 'CREDITS_SET_FETCH_BILLING_RATES_STATUS':
      return withStatuses(state, { fetchBillingRates: action.status });
    case 'CREDITS_SET_BUY_CREDITS_STATUS':
      return withStatuses(state, { buyCredits: action.status });
    case 'CREDITS_SET_USE_CREDITS_FOR_SMS_STATUS':
      return withStatuses(state, { useCreditsForSms: action.status });
    default:
      return state;
  }
}
