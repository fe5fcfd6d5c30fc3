/*
 * Gives access to the survey slice: whether the popup is open, the request statuses and the loaded
 * questions.
 */
import type { RootState } from '../../store/rootReducer.ts';

export const selectIsCallQualitySurveyOpen = (state: RootState) => state.callQualitySurvey.isPopupOpen;
export const selectCallQualitySurveyStatuses = (state: RootState) => state.callQualitySurvey.statuses;
export const selectCallQualitySurveyData = (state: RootState) => state.callQualitySurvey.surveyData;
