export type UserState = Record<never, never>;
export type UserAction = never;

const initialState: UserState = {};

export function userReducer(state = initialState): UserState {
  return state;
}
