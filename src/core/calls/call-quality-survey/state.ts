/*
 * Keeps the open or closed popup, the loaded survey and the status of its two requests. Starting
 * opens the popup with new data, and ending closes it and frees both statuses. The status actions
 * do not open or close anything, so the operations dispatch them alongside.
 */
import { RequestStatus, withStatuses } from '../../store/requestStatus.ts';
import type { CallQualitySurveyData } from './types.ts';

export type CallQualitySurveyState = {
  isPopupOpen: boolean;
  /**
   * Empty until the first survey loads. It outlives the popup: ending a survey leaves it in place,
   * and the next start replaces it.
   */
  surveyData: CallQualitySurveyData;
  statuses: { initializeSurvey: RequestStatus; submitSurvey: RequestStatus };
};

export type CallQualitySurveyAction =
  | { type: 'CALL_QUALITY_SURVEY_START_SURVEY'; surveyData: CallQualitySurveyData }
  | { type: 'CALL_QUALITY_SURVEY_END_SURVEY' }
  | { type: 'CALL_QUALITY_SURVEY_SET_STATUS_INITIALIZE_SURVEY'; status: RequestStatus }
  | { type: 'CALL_QUALITY_SURVEY_SET_STATUS_SUBMIT_SURVEY'; status: RequestStatus };

export const startCallQualitySurvey = (surveyData: CallQualitySurveyData): CallQualitySurveyAction => ({
  type: 'CALL_QUALITY_SURVEY_START_SURVEY',
  surveyData,
});

export const endCallQualitySurvey = (): CallQualitySurveyAction => ({ type: 'CALL_QUALITY_SURVEY_END_SURVEY' });

export const setInitializeSurveyStatus = (status: RequestStatus): CallQualitySurveyAction => ({
  type: 'CALL_QUALITY_SURVEY_SET_STATUS_INITIALIZE_SURVEY',
  status,
});

export const setSubmitSurveyStatus = (status: RequestStatus): CallQualitySurveyAction => ({
  type: 'CALL_QUALITY_SURVEY_SET_STATUS_SUBMIT_SURVEY',
  status,
});

const initialState: CallQualitySurveyState = {
  isPopupOpen: false,
  surveyData: {},
  statuses: { initializeSurvey: RequestStatus.IDLE, submitSurvey: RequestStatus.IDLE },
};

export function callQualitySurveyReducer(
  state = initialState,
  action: CallQualitySurveyAction,
): CallQualitySurveyState {
  switch (action.type) {
    case 'CALL_QUALITY_SURVEY_START_SURVEY':
      // Data and popup change in one action, so the popup is never open with the previous survey's
      // questions.
      return { ...state, isPopupOpen: true, surveyData: action.surveyData };
    case 'CALL_QUALITY_SURVEY_END_SURVEY':
      // Back to idle for both requests. If the load status stayed on succeeded,
      // `initializeCallQualitySurvey` would take the survey as still under way and not ask again.
      return { ...state, isPopupOpen: false, statuses: initialState.statuses };
    case 'CALL_QUALITY_SURVEY_SET_STATUS_INITIALIZE_SURVEY':
      return withStatuses(state, { initializeSurvey: action.status });
    case 'CALL_QUALITY_SURVEY_SET_STATUS_SUBMIT_SURVEY':
      return withStatuses(state, { submitSurvey: action.status });
    default:
      return state;
  }
}
