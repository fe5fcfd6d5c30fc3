export type CreditsState = Record<never, never>;
export type CreditsAction = never;

const initialState: CreditsState = {};

export function creditsReducer(state = initialState): CreditsState {
  return state;
}
