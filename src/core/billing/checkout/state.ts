export type CheckoutState = Record<never, never>;
export type CheckoutAction = never;

const initialState: CheckoutState = {};

export function checkoutReducer(state = initialState): CheckoutState {
  return state;
}
