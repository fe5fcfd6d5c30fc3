export type PurchaseState = Record<never, never>;
export type PurchaseAction = never;

const initialState: PurchaseState = {};

export function purchaseReducer(state = initialState): PurchaseState {
  return state;
}
