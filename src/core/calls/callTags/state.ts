export type CallTagsState = Record<never, never>;
export type CallTagsAction = never;

const initialState: CallTagsState = {};

export function callTagsReducer(state = initialState): CallTagsState {
  return state;
}
