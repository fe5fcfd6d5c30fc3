export type CallLogsState = Record<never, never>;
export type CallLogsAction = never;

const initialState: CallLogsState = {};

export function callLogsReducer(state = initialState): CallLogsState {
  return state;
}
