import { isCategoryExpired } from '../../categories/availability.ts';
import { selectCategoryById } from '../../categories/selectors.ts';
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

/** The plan of a renewed number has one of several statuses. What they share is that the number is no longer expired. */
export const selectIsNumberActive = (categoryId: string) => (state: RootState) => {
  const category = selectCategoryById(categoryId)(state);
  return category !== undefined && !isCategoryExpired(category);
};
