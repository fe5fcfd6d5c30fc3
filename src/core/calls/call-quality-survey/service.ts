import { mobileApiClient } from '../../http/clients.ts';
import type { CallQualitySurveyAnswer, CallQualitySurveyData } from './types.ts';

export const callQualitySurveyService = {
  getSurveyData: () => mobileApiClient.get<CallQualitySurveyData>('/call-quality-survey/start'),

  submitSurvey: (answer: CallQualitySurveyAnswer) => mobileApiClient.post('/call-quality-survey/submit', answer),
};
