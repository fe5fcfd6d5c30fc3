export type PlansAndOffersState = Record<never, never>;
export type PlansAndOffersAction = never;

const initialState: PlansAndOffersState = {};

export function plansAndOffersReducer(state = initialState): PlansAndOffersState {
  return state;
}
