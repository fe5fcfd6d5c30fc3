/*
 * Talks to the survey endpoints. The loaded survey goes through a reader first, while the answer
 * is posted as it stands.
 */
import { mobileApiClient } from '../../http/clients.ts';
import { readAnswer } from '../../http/readAnswer.ts';
import { asId, asText, listOf, recordOf, required } from '../../readers.ts';
import type { CallQualitySurveyAnswer, CallQualitySurveyData } from './types.ts';

/**
 * A reason needs both its key and its text, or it is left out of the list. The transaction id may
 * be missing.
 */
const readSurveyData = recordOf<CallQualitySurveyData>({
  transactionId: asText,
  reasons: listOf(recordOf<{ key: string; value: string }>({ key: required(asId), value: required(asText) })),
});

export const callQualitySurveyService = {
  getSurveyData: () => readAnswer(readSurveyData, mobileApiClient.get('/call-quality-survey/start')),

  submitSurvey: (answer: CallQualitySurveyAnswer) => mobileApiClient.post('/call-quality-survey/submit', answer),
};
