/*
 * Decides whether to ask about a call, loads the survey and sends the answer. Both operations mark
 * their request as loading, call the service and then record the outcome, with analytics events on
 * the way. The status left by the first one also acts as a lock: it stays succeeded while the
 * survey is open, and ending the survey releases it.
 */
import { AnalyticsEvent } from '../../analytics/events.ts';
import { packageVersion } from '../../constants/version.ts';
import { API_ERROR_CODES } from '../../http/errorCodes.ts';
import { normalizeApiError } from '../../http/errors.ts';
import { handleApiError } from '../../http/handleApiError.ts';
import { selectIsActiveTab } from '../../interface/browser-tabs/selectors.ts';
import { selectVisibleCalls } from '../../sip/selectors.ts';
import { CallWebRTCStatus } from '../../sip/types.ts';
import { RequestStatus } from '../../store/requestStatus.ts';
import type { AppThunk } from '../../store/types.ts';
import { selectCallQualitySurveyStatuses } from './selectors.ts';
import {
  endCallQualitySurvey,
  setInitializeSurveyStatus,
  setSubmitSurveyStatus,
  startCallQualitySurvey,
} from './state.ts';
import type { CallQualitySurveyAnswer } from './types.ts';

/**
 * Success counts as busy because the survey is then still open; `endCallQualitySurvey` puts the
 * status back to idle. A failed load is not in the list, so the next call can ask again.
 */
const BUSY_STATUSES: RequestStatus[] = [RequestStatus.LOADING, RequestStatus.SUCCEEDED];

/** Asks how a call sounded, unless the user is in another one or has a survey open. A failure is only reported. */
export const initializeCallQualitySurvey =
  (): AppThunk<Promise<void>> =>
  async (dispatch, getState, { analyticsService, callQualitySurveyService }) => {
    const state = getState();
    const isSurveyUnderWay = BUSY_STATUSES.includes(selectCallQualitySurveyStatuses(state).initializeSurvey);
    const { dataSIPCallsByVisibility: calls } = selectVisibleCalls(state);
    const isInCall = calls.some(({ statuses }) => statuses.webRTC === CallWebRTCStatus.ACTIVE);
    // Stops before any dispatch, so a call that is not asked about leaves the survey state as it
    // was.
    if (!selectIsActiveTab(state) || isSurveyUnderWay || isInCall) return;

    // Set before the first `await`, so a second start during the load finds the lock taken and
    // returns.
    dispatch(setInitializeSurveyStatus(RequestStatus.LOADING));
    try {
      dispatch(startCallQualitySurvey(await callQualitySurveyService.getSurveyData()));
      dispatch(setInitializeSurveyStatus(RequestStatus.SUCCEEDED));
      analyticsService.pushToDataLayer({ event: AnalyticsEvent.SURVEY_DISPLAY });
    } catch (error) {
      dispatch(setInitializeSurveyStatus(RequestStatus.FAILED));
      handleApiError({ error, showToast: false, reportToSentry: true });
    }
  };

/** Sends the user's answer and ends the survey. A failure reaches the caller, and the survey stays open. */
export const submitCallQualitySurvey =
  (answer: CallQualitySurveyAnswer): AppThunk<Promise<void>> =>
  async (dispatch, _getState, { analyticsService, callQualitySurveyService }) => {
    dispatch(setSubmitSurveyStatus(RequestStatus.LOADING));
    try {
      // Awaited before anything else, so the sent event and the closing happen only for an answer
      // that was taken.
      await callQualitySurveyService.submitSurvey(answer);
      // The reasons go out as one text: ['echo', 'other'] becomes 'echo,other'. Without a list of
      // reasons the value is undefined.
      analyticsService.pushToDataLayer({
        event: AnalyticsEvent.SURVEY_SENT,
        variables: {
          app_version: packageVersion,
          rating: answer.rating,
          reasons: answer.reasons?.join(','),
          free_text: answer.otherReason,
          internet_connection_type: 'not-known',
        },
      });
      dispatch(setSubmitSurveyStatus(RequestStatus.SUCCEEDED));
      // Comes after the success status because it resets both statuses. In the reverse order the
      // submission would stay marked as succeeded when the next survey opens.
      dispatch(endCallQualitySurvey());
    } catch (error) {
      // The load status remains succeeded, so no new survey can replace the open one while the
      // user tries again.
      dispatch(setSubmitSurveyStatus(RequestStatus.FAILED));
      const { errorCode } = normalizeApiError(error);
      // An expired survey gets its own event, but is otherwise handled like any other failure.
      if (errorCode === API_ERROR_CODES.CALL_QUALITY_SURVEY.CALL_QUALITY_SURVEY_EXPIRED) {
        analyticsService.pushToDataLayer({ event: AnalyticsEvent.SURVEY_EXPIRED });
      }
      throw error;
    }
  };
