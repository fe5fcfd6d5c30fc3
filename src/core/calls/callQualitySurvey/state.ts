export type CallQualitySurveyState = Record<never, never>;
export type CallQualitySurveyAction = never;

const initialState: CallQualitySurveyState = {};

export function callQualitySurveyReducer(state = initialState): CallQualitySurveyState {
  return state;
}
