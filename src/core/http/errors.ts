import { isAxiosError } from 'axios';
import { withoutNulls } from '../readers.ts';
import { isArray, isObject } from '../values.ts';
import { ALL_API_ERROR_CODES, API_ERROR_CODES, getApiErrorMessage } from './errorCodes.ts';

export const HttpStatus = {
  SUCCESS: 200,
  /** The service's answer for a failure that it handled, with its code in the body. */
  EXCEPTION_ERROR: 209,
  BAD_REQUEST: 400,
  UNAUTHORIZED: 401,
  REQUEST_FORBIDDEN: 403,
  REQUEST_TIMEOUT: 408,
  /** The body is the code alone. */
  USER_BLOCKED: 423,
  TOO_MANY_REQUESTS: 429,
  SERVER_ERROR: 500,
} as const;

type AnyRecord = Record<string, unknown>;

/** What every failed request rejects with. Without a `status` there was no answer. */
export type ApiTransportError = {
  code: string;
  status?: number;
  description?: string;
  additionalInfo?: AnyRecord;
};

/** A failure as screens use it, its description ready to show. */
export type ApiError = {
  errorCode: string;
  errorDescription?: string;
  errorAdditionalInfo?: AnyRecord;
};

type CodedError = { code: string; description?: unknown };

const isText = (value: unknown): value is string => typeof value === 'string';

const optionalGuard =
  <Value>(guard: (value: unknown) => value is Value) =>
  (value: unknown): value is Value | undefined =>
    value === undefined || guard(value);

export const isApiError = (error: unknown): error is CodedError => isObject(error) && isText(error.code);

const isApiErrorWithAdditionalInfo = (error: unknown): error is CodedError & { additionalInfo: AnyRecord } =>
  isApiError(error) && 'additionalInfo' in error && isObject(error.additionalInfo);

export const isKnownApiErrorCode = (value: unknown): value is string => isText(value) && ALL_API_ERROR_CODES.has(value);

const isKnownApiErrorCodeList = (value: unknown): value is [string, ...unknown[]] =>
  isArray(value) && isKnownApiErrorCode(value[0]);

const hasTextStatus = (error: unknown): error is { status: string } => isObject(error) && isText(error.status);

export const isPaymentApiError = (
  error: unknown,
): error is CodedError & { additionalInfo?: { paymentResponseCode?: string } } =>
  isObject(error) &&
  isText(error.code) &&
  optionalGuard(isObject)(error.additionalInfo) &&
  optionalGuard(isText)(error.additionalInfo?.paymentResponseCode);

export const isErrorWithMessage = (error: unknown): error is Error => error instanceof Error && error.message !== '';

/** A media play or fetch that was interrupted, or a request that the cache dropped because no screen needs it any more. */
export const isAbortError = (error: unknown): boolean => isObject(error) && error.name === 'AbortError';

/** A request that the program itself cancelled; screens ignore it. */
export const isRequestAbortedError = (error: unknown): boolean =>
  isObject(error) && error.code === API_ERROR_CODES.GENERAL.REQUEST_ABORTED;

const readDescription = ({ description }: CodedError): string | undefined =>
  isText(description) && description !== '' ? description : undefined;

/** A request that got no answer, as in a bad network. */
export const gotNoAnswer = (error: unknown): boolean => isApiError(error) && !('status' in error);

/** A request that got no answer, or an answer that the service itself failed: another attempt may succeed. */
export const isTransientFailure = (error: unknown): boolean =>
  isApiError(error) && ((error as ApiTransportError).status ?? HttpStatus.SERVER_ERROR) >= HttpStatus.SERVER_ERROR;

/**
 * Turns any failure (a rejected request, the body of an answer, a bare code, an exception) into what a screen can show.
 */
export function normalizeApiError(failure: unknown): ApiError {
  // The request cache hands failures on inside a record.
  const error =
    isObject(failure) && (isApiError(failure.error) || isAbortError(failure.error)) ? failure.error : failure;

  if (isAbortError(error)) return { errorCode: API_ERROR_CODES.GENERAL.REQUEST_ABORTED };
  if (isApiErrorWithAdditionalInfo(error)) {
    return {
      errorCode: error.code,
      errorDescription: readDescription(error) ?? getApiErrorMessage(API_ERROR_CODES.HTTP.UNKNOWN_ERROR),
      errorAdditionalInfo: error.additionalInfo,
    };
  }
  if (isApiError(error)) {
    return { errorCode: error.code, errorDescription: readDescription(error) ?? getApiErrorMessage(error.code) };
  }
  const code = isKnownApiErrorCodeList(error) ? error[0] : error;
  if (isKnownApiErrorCode(code)) return { errorCode: code, errorDescription: getApiErrorMessage(code) };
  if (hasTextStatus(error)) return { errorCode: error.status };
  return {
    errorCode: API_ERROR_CODES.HTTP.UNKNOWN_ERROR,
    errorDescription: getApiErrorMessage(API_ERROR_CODES.HTTP.UNKNOWN_ERROR),
  };
}

/** Reads what the service's answer says of the failure. */
export function parseHttpError(error: unknown): ApiTransportError {
  // An answer that broke off after its status line is no answer.
  const response = isAxiosError(error) && error.response?.status !== HttpStatus.SUCCESS ? error.response : undefined;
  const status = response?.status;
  const body = withoutNulls(response?.data);

  if (status === HttpStatus.USER_BLOCKED && isText(body)) return { code: body, status };
  if (status === HttpStatus.EXCEPTION_ERROR || status === HttpStatus.BAD_REQUEST) {
    const { errorCode, errorDescription, errorAdditionalInfo } = normalizeApiError(body);
    return {
      code: errorCode,
      status,
      ...(errorDescription && { description: errorDescription }),
      ...(errorAdditionalInfo && { additionalInfo: errorAdditionalInfo }),
    };
  }
  if (status === HttpStatus.REQUEST_FORBIDDEN) return { code: API_ERROR_CODES.HTTP.REQUEST_FORBIDDEN, status };
  return { code: API_ERROR_CODES.HTTP.UNKNOWN_ERROR, ...(status !== undefined && { status }) };
}
