export type AuthenticationState = Record<never, never>;
export type AuthenticationAction = never;

const initialState: AuthenticationState = {};

export function authenticationReducer(state = initialState): AuthenticationState {
  return state;
}
