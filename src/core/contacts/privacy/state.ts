export type PrivacyState = Record<never, never>;
export type PrivacyAction = never;

const initialState: PrivacyState = {};

export function privacyReducer(state = initialState): PrivacyState {
  return state;
}
