export type CreditCardsState = Record<never, never>;
export type CreditCardsAction = never;

const initialState: CreditCardsState = {};

export function creditCardsReducer(state = initialState): CreditCardsState {
  return state;
}
