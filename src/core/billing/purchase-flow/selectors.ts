import type { RootState } from '../../store/rootReducer.ts';

export const selectPurchaseFlow = (state: RootState) => state.purchaseFlow;
export const selectSelectedPaymentMethod = (state: RootState) => state.purchaseFlow.selectedPaymentMethod;
export const selectInitialisePaymentMethodStatus = (state: RootState) =>
  state.purchaseFlow.statuses.initialisePaymentMethod;
