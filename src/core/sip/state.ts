export type SipState = Record<never, never>;
export type SipAction = never;

const initialState: SipState = {};

export function sipReducer(state = initialState): SipState {
  return state;
}
