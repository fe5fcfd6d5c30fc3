/*
 * Runs the survey operations against a test store with stubbed services, and reads the outcome
 * through the selectors. The tests follow a survey from the decision to ask, through a failed
 * load, to an answer that is refused once and then taken.
 */
import { expect, test, vi } from 'vitest';
import { createTestStore, type TestStoreOptions } from '#testing/createTestStore.ts';
import type { SipCall } from '../../sip/types.ts';
import { initializeCallQualitySurvey, submitCallQualitySurvey } from './operations.ts';
import {
  selectCallQualitySurveyData,
  selectCallQualitySurveyStatuses,
  selectIsCallQualitySurveyOpen,
} from './selectors.ts';

const survey = { transactionId: 'call', reasons: [{ key: 'echo', value: 'I heard myself' }] };
const refusal = { code: 'call-quality-survey.expired' };
const getSurveyData = () => Promise.resolve(survey);

/**
 * Carries just the status that the operation looks at to tell a live call; the cast covers the
 * rest.
 */
const liveCall = { statuses: { webRTC: 'active' } } as SipCall;
/**
 * The first row is the plain state in which the question is asked. The other two change one
 * condition each, so a failing row points to the check that broke.
 */
const cases: { moment: string; state: TestStoreOptions['state']; isAsked: boolean }[] = [
  { moment: 'after a call', state: {}, isAsked: true },
  { moment: 'during another call', state: { sip: { dataCalls: [liveCall] } }, isAsked: false },
  { moment: 'in a window that is not the active one', state: { browserTabs: { isActiveTab: false } }, isAsked: false },
];
test.each(cases)('the user is asked how a call was, $moment: $isAsked', async ({ state, isAsked }) => {
  const store = createTestStore({ state, services: { callQualitySurveyService: { getSurveyData } } });
  await store.dispatch(initializeCallQualitySurvey());
  expect(selectIsCallQualitySurveyOpen(store.getState())).toBe(isAsked);
});

test('a survey that did not load does not stand in the way of the next', async () => {
  // The first request is rejected and later ones fall back to `getSurveyData`, so one store sees a
  // failure and then a success.
  const getSurvey = vi.fn(getSurveyData).mockRejectedValueOnce({ code: 'unknown_error' });
  const store = createTestStore({ services: { callQualitySurveyService: { getSurveyData: getSurvey } } });
  await store.dispatch(initializeCallQualitySurvey());
  expect(selectCallQualitySurveyStatuses(store.getState()).initializeSurvey).toBe('FAILED');
  await store.dispatch(initializeCallQualitySurvey());
  expect(selectCallQualitySurveyData(store.getState())).toEqual(survey);
});

test('the survey ends when its answer was taken; until then the user can send it again', async () => {
  // Refuses the first answer and takes the second, which lets the same answer be sent twice.
  const submitSurvey = vi.fn(() => Promise.resolve()).mockRejectedValueOnce(refusal);
  const pushToDataLayer = vi.fn();
  const store = createTestStore({
    services: { callQualitySurveyService: { getSurveyData, submitSurvey }, analyticsService: { pushToDataLayer } },
  });
  await store.dispatch(initializeCallQualitySurvey());
  const answer = { transactionId: 'call', rating: 2, reasons: ['echo', 'other'], otherReason: 'Wind' };

  // `toBe` asks for the very same error object, so the operation must rethrow what it caught and
  // not wrap it.
  await expect(store.dispatch(submitCallQualitySurvey(answer))).rejects.toBe(refusal);
  expect(selectIsCallQualitySurveyOpen(store.getState())).toBe(true);
  // Looks at the last event because showing the survey has already pushed one.
  expect(pushToDataLayer).toHaveBeenLastCalledWith({ event: 'survey_expired' });

  await store.dispatch(submitCallQualitySurvey(answer));
  expect(selectIsCallQualitySurveyOpen(store.getState())).toBe(false);
  // The two reasons arrive as one text joined by a comma. The match is partial, so the app version
  // is not pinned here.
  expect(pushToDataLayer).toHaveBeenLastCalledWith({
    event: 'survey_sent',
    variables: expect.objectContaining({ rating: 2, reasons: 'echo,other', free_text: 'Wind' }),
  });
});
