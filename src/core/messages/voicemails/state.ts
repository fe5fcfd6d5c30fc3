export type VoicemailsState = Record<never, never>;
export type VoicemailsAction = never;

const initialState: VoicemailsState = {};

export function voicemailsReducer(state = initialState): VoicemailsState {
  return state;
}
