import { type BaseQueryApi, type BaseQueryFn, createApi, retry } from '@reduxjs/toolkit/query/react';
import type { AxiosRequestConfig } from 'axios';
import { rootApiClient } from './clients.ts';
import { API_ERROR_CODES } from './errorCodes.ts';
import { type ApiTransportError, isRequestAbortedError, isTransientFailure } from './errors.ts';
import { UNREADABLE_ANSWER } from './readAnswer.ts';
import { getSessionSignal } from './requestSteps.ts';

/** How an endpoint describes its request; the `url` is relative to the API's origin, as in `mobile/kyc/status`. */
type ApiRequest = Pick<AxiosRequestConfig, 'url' | 'method' | 'data' | 'params'>;
type ApiExtraOptions = { maxRetries?: number };
/** An endpoint's own failure, as when an answer lacks what it must hold. */
export type ApiCustomError = { status: 'CUSTOM_ERROR'; error: string };
type ApiBaseQuery = BaseQueryFn<ApiRequest, unknown, ApiTransportError | ApiCustomError, ApiExtraOptions>;

const RETRY_DELAY_MS = 500;

const apiBaseQuery: ApiBaseQuery = async (request, { signal }) => {
  try {
    return { data: await rootApiClient.request({ ...rootApiClient.createConfig(), ...request, signal }) };
  } catch (error) {
    return { error: error as ApiTransportError };
  }
};

/** Only what got no answer, or an answer that the service itself failed, is worth another attempt. */
function shouldRetryRequest(error: unknown, attempt: number, { maxRetries = 0 }: ApiExtraOptions = {}): boolean {
  return attempt <= maxRetries && isTransientFailure(error) && !isRequestAbortedError(error);
}

/** A request that waits for its next attempt ends with its session, like those under way. */
async function waitForRetry(): Promise<void> {
  const session = getSessionSignal();
  await new Promise((resolve) => setTimeout(resolve, RETRY_DELAY_MS));
  if (session.aborted) retry.fail({ code: API_ERROR_CODES.GENERAL.REQUEST_ABORTED });
}

type Send = (request: ApiRequest) => Promise<unknown>;

/**
 * Makes an endpoint's `queryFn` of a function that gets answers and throws failures, so that it can use all of
 * `lostAnswer.ts`. The request cache itself hands failures on as values.
 */
export const queryFnOf =
  <Change>(run: (change: Change, send: Send, getState: () => unknown) => Promise<unknown>) =>
  async (
    change: Change,
    { getState }: BaseQueryApi,
    _options: unknown,
    request: (fields: ApiRequest) => ReturnType<ApiBaseQuery>,
  ) => {
    const send: Send = async (fields) => {
      const { data, error } = await request(fields);
      if (error) throw error;
      return data;
    };
    try {
      // The cache takes `undefined` for no answer at all.
      return { data: (await run(change, send, getState)) ?? null };
    } catch (error) {
      return { error: error as ApiTransportError };
    }
  };

/** The request cache. Each feature injects its endpoints. */
export const api = createApi({
  reducerPath: 'api',
  baseQuery: retry(apiBaseQuery, {
    retryCondition: (error, _request, { attempt, extraOptions }) => shouldRetryRequest(error, attempt, extraOptions),
    backoff: waitForRetry,
  }),
  catchSchemaFailure: () => UNREADABLE_ANSWER,
  refetchOnReconnect: true,
  tagTypes: [
    'KycStatusData',
    'KycPersonalAddress',
    'CaptchaStatus',
    'CallTranscription',
    'TranscriptionBalance',
    'CallEvaluation',
    'CallEvaluationWeights',
    'RecordingBalance',
    'Playbooks',
    'UserMfaMethods',
    'CategoryScheduling',
    'Tasks',
    'UserPreferences',
    'Campaigns',
    'Prospect',
    'GreetingsForwardList',
  ],
  endpoints: () => ({}),
});
