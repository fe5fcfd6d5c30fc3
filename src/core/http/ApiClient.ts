import axios, { type AxiosRequestConfig, type AxiosResponse } from 'axios';
import { sentryService } from '#services/sentry/sentryService.ts';
import { withoutNulls } from '../readers.ts';
import { API_ERROR_CODES } from './errorCodes.ts';
import { type ApiTransportError, HttpStatus, isApiError, isKnownApiErrorCode, parseHttpError } from './errors.ts';
import { generateAuthHeader, generateInstanceIdHeader, generateUserAgentHeader } from './headers.ts';
import { isSessionLost } from './lostSession.ts';
import './requestSteps.ts';
import { resetSession } from './resetSession.ts';
import { serializeQueryParams } from './serializeQueryParams.ts';

export type ApiBaseConfig = { useAuthorizationToken: boolean };

const NO_ANSWER: ApiTransportError = { code: API_ERROR_CODES.HTTP.UNKNOWN_ERROR };

/**
 * Sends requests to the service under one base address. Every failure is an `ApiTransportError`.
 * The answers are not checked here: read them with `readAnswer`.
 */
export class ApiClient {
  readonly baseURL: string;
  readonly apiBaseConfig: ApiBaseConfig;

  constructor(baseURL: string, apiBaseConfig: Partial<ApiBaseConfig> = {}) {
    this.baseURL = baseURL;
    this.apiBaseConfig = { useAuthorizationToken: true, ...apiBaseConfig };
  }

  get(url: string, params?: object): Promise<unknown> {
    return this.configuredRequest({ method: 'get', url, params });
  }

  post(url: string, data?: unknown): Promise<unknown> {
    return this.configuredRequest({ method: 'post', url, data });
  }

  put(url: string, data?: unknown): Promise<unknown> {
    return this.configuredRequest({ method: 'put', url, data });
  }

  patch(url: string, data?: unknown): Promise<unknown> {
    return this.configuredRequest({ method: 'patch', url, data });
  }

  delete(url: string, params?: object): Promise<unknown> {
    return this.configuredRequest({ method: 'delete', url, params });
  }

  configuredRequest(request: AxiosRequestConfig): Promise<unknown> {
    return this.request(this.createConfig(request));
  }

  /** Sends the request exactly as it is described, as for an address outside the API. */
  async request(request: AxiosRequestConfig): Promise<unknown> {
    // It would be sent in the name of the next user.
    if (isSessionLost()) throw NO_ANSWER;
    return this.handleResponse(axios.request(request));
  }

  createConfig(fields: AxiosRequestConfig = {}): AxiosRequestConfig {
    return {
      baseURL: this.baseURL,
      headers: this.makeHeaders(),
      withCredentials: false,
      validateStatus: (status) => status === HttpStatus.SUCCESS,
      ...fields,
      paramsSerializer: { serialize: serializeQueryParams },
    };
  }

  makeHeaders() {
    return {
      ...generateUserAgentHeader(),
      ...generateInstanceIdHeader(),
      ...(this.apiBaseConfig.useAuthorizationToken && generateAuthHeader()),
    };
  }

  async handleResponse(exchange: Promise<AxiosResponse<unknown>>): Promise<unknown> {
    let response: AxiosResponse<unknown>;
    try {
      response = await exchange;
    } catch (error) {
      if (axios.isCancel(error)) throw { code: API_ERROR_CODES.GENERAL.REQUEST_ABORTED };

      const refusal = axios.isAxiosError(error) ? error.response : undefined;
      if (refusal && isWebPageInPlaceOfAnswer(refusal)) throw NO_ANSWER;
      const transportError = parseHttpError(error);
      if (refusal?.status === HttpStatus.UNAUTHORIZED && concernsSession(refusal)) resetSession();
      if (refusal?.status === HttpStatus.EXCEPTION_ERROR) reportUnknownCode(refusal, transportError.code);
      throw transportError;
    }
    if (isWebPageInPlaceOfAnswer(response)) throw NO_ANSWER;
    return withoutNulls(response.data);
  }
}

/** The API sends no web pages. One comes from a proxy or a hotel's network, and the service was not reached. */
const isWebPageInPlaceOfAnswer = ({ config, data }: AxiosResponse<unknown>) =>
  Boolean(config.baseURL) && typeof data === 'string' && data.trimStart().startsWith('<');

/** Another host that refuses a request, such as one for an expired link, says nothing about the user's session. */
const concernsSession = ({ config }: AxiosResponse) => Boolean(config.baseURL) || config.headers.has('Authorization');

/** Reports a failure with an unknown code and no description, so that a text can be added for it. */
function reportUnknownCode({ config, data, headers, status }: AxiosResponse<unknown>, code: string): void {
  const isDescribed = isApiError(data) && Boolean(data.description);
  const isKnown = isKnownApiErrorCode(code) && code !== API_ERROR_CODES.HTTP.UNKNOWN_ERROR;
  if (isDescribed || isKnown) return;

  const sequenceNumber: unknown = headers['zelvo-sequence'];
  sentryService.captureMessage({
    message: `Unhandled API 209: ${code}`,
    level: 'warning',
    tags: {
      responseStatus: status,
      errorCode: code,
      endpoint: config.url,
      ...(typeof sequenceNumber === 'string' && { sequenceNumber }),
    },
    fingerprint: ['unhandled-api-209', code],
  });
}
