import { RequestStatus } from '../../store/requestStatus.ts';
import type { RootState } from '../../store/rootReducer.ts';
import { selectPurchaseFlow } from '../purchase-flow/selectors.ts';

export const selectPurchase = (state: RootState) => state.purchase;
export const selectPurchaseCategoryId = (state: RootState) => state.purchase.categoryId;
export const selectPurchasePlans = (state: RootState) => state.purchase.plans;
const selectPurchaseStatuses = (state: RootState) => state.purchase.statuses;

/** Names the status of a number's payment in the purchase flow. It is kept there because it must outlive the page. */
export const getRenewalStatusId = (categoryId: string) => `renewal-${categoryId}`;

/** True while a payment for this number is unanswered, also one from an earlier visit of the page. */
export const selectIsRenewalUnanswered = (state: RootState) =>
  selectPurchaseFlow(state).statuses[getRenewalStatusId(selectPurchaseCategoryId(state))] === RequestStatus.LOADING;

export const selectIsRenewalPaid = (state: RootState) =>
  selectPurchaseStatuses(state).purchaseSubmission === RequestStatus.SUCCEEDED;
