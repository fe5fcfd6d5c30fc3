export type CallTranscriptionState = Record<never, never>;

const initialState: CallTranscriptionState = {};

export function callTranscriptionReducer(state = initialState): CallTranscriptionState {
  return state;
}
