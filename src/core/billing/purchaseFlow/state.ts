/**
 * Holds a slice without fields or actions: the reducer hands back the state it was given, which
 * starts as an empty object.
 */
export type PurchaseFlowState = Record<never, never>;
export type PurchaseFlowAction = never;

const initialState: PurchaseFlowState = {};

export function purchaseFlowReducer(state = initialState): PurchaseFlowState {
  return state;
}
