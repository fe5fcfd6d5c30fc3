export type ReceiptsState = Record<never, never>;
export type ReceiptsAction = never;

const initialState: ReceiptsState = {};

export function receiptsReducer(state = initialState): ReceiptsState {
  return state;
}
