import { RequestStatus } from '../../store/requestStatus.ts';
import type { PaymentMethodType } from '../credit-cards/types.ts';

/** The `id` is that of the card; a wallet has none. */
export type SelectedPaymentMethod = { type: PaymentMethodType; id?: string };

export type PurchaseFlowState = {
  selectedPaymentMethod: SelectedPaymentMethod | null;
  statuses: { initialisePaymentMethod: RequestStatus; [id: string]: RequestStatus };
};

export type PurchaseFlowAction =
  | { type: 'PURCHASE_FLOW_SET_SELECTED_PAYMENT_METHOD'; selectedPaymentMethod: SelectedPaymentMethod | null }
  | { type: 'PURCHASE_FLOW_SET_STATUS'; id: string; status: RequestStatus };

export const setSelectedPaymentMethod = (selectedPaymentMethod: SelectedPaymentMethod | null): PurchaseFlowAction => ({
  type: 'PURCHASE_FLOW_SET_SELECTED_PAYMENT_METHOD',
  selectedPaymentMethod,
});
export const setPurchaseFlowStatus = (id: string, status: RequestStatus): PurchaseFlowAction => ({
  type: 'PURCHASE_FLOW_SET_STATUS',
  id,
  status,
});

const initialState: PurchaseFlowState = {
  selectedPaymentMethod: null,
  statuses: { initialisePaymentMethod: RequestStatus.IDLE },
};

export function purchaseFlowReducer(state = initialState, action: PurchaseFlowAction): PurchaseFlowState {
  switch (action.type) {
    case 'PURCHASE_FLOW_SET_SELECTED_PAYMENT_METHOD':
      return { ...state, selectedPaymentMethod: action.selectedPaymentMethod };
    case 'PURCHASE_FLOW_SET_STATUS':
      return { ...state, statuses: { ...state.statuses, [action.id]: action.status } };
    default:
      return state;
  }
}
