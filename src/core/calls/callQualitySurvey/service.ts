export const callQualitySurveyService = {};
