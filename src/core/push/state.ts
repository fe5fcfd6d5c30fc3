export type PushState = Record<never, never>;
export type PushAction = never;

const initialState: PushState = {};

export function pushReducer(state = initialState): PushState {
  return state;
}
