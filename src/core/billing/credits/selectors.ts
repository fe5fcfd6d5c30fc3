import { RequestStatus } from '../../store/requestStatus.ts';
import type { RootState } from '../../store/rootReducer.ts';

export const selectCredits = (state: RootState) => state.credits;
export const selectCreditsAmount = (state: RootState) => state.credits.creditsAmount;
export const selectCreditsExpirationDate = (state: RootState) => state.credits.creditsExpirationDate;
export const selectBillingRates = (state: RootState) => state.credits.billingRates;
export const selectCreditProductsWithPrices = (state: RootState) => state.credits.productsWithPrices;
export const selectCreditProductById = (state: RootState, productId: string | undefined) =>
  state.credits.productsWithPrices.find((product) => product.productId === productId);
export const selectCreditsStatuses = (state: RootState) => state.credits.statuses;
export const selectUseCreditsForSmsStatus = (state: RootState) => state.credits.statuses.useCreditsForSms;

/** The purchase is unanswered, or the dialog of its success is still open. */
export function selectIsCreditsPurchaseLocked(state: RootState): boolean {
  const status = selectCreditsStatuses(state).buyCredits;
  return status === RequestStatus.LOADING || status === RequestStatus.SUCCEEDED;
}
