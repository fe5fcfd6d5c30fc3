export type ThreadsState = Record<never, never>;
export type ThreadsAction = never;

const initialState: ThreadsState = {};

export function threadsReducer(state = initialState): ThreadsState {
  return state;
}
