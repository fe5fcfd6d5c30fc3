import axios, { type InternalAxiosRequestConfig } from 'axios';
import { CALL_RECORDING_ORIGIN } from '../settings.ts';
import { isCallRecordingUrl } from '../text.ts';
import { isHttpUrl } from '../webAddress.ts';
import { generateAuthHeader } from './headers.ts';

const RECORDING_TIMEOUT_MS = 300_000;

let requestsUnderWay = new AbortController();

/** Fires when the requests of the present session are cancelled. */
export const getSessionSignal = (): AbortSignal => requestsUnderWay.signal;

/**
 * Cancels the running requests, so that no answer for one account reaches the next. Later requests are not affected.
 */
export function cancelAllRequests(): void {
  requestsUnderWay.abort();
  requestsUnderWay = new AbortController();
}

function bindToSession(config: InternalAxiosRequestConfig): InternalAxiosRequestConfig {
  const signals = [config.signal, getSessionSignal()].filter((signal) => signal instanceof AbortSignal);
  config.signal = AbortSignal.any(signals);
  return config;
}

function isOnRecordingHost(address: string): boolean {
  return URL.canParse(address) && new URL(address).origin === new URL(CALL_RECORDING_ORIGIN).origin;
}

/** A recording is asked for by its own address; only the service's host gets the access token with it. */
function authorizeRecording(config: InternalAxiosRequestConfig): InternalAxiosRequestConfig {
  const address = config.url ?? '';
  if (isHttpUrl(address) && isCallRecordingUrl(address) && isOnRecordingHost(address)) {
    config.timeout = RECORDING_TIMEOUT_MS;
    config.headers.set(generateAuthHeader());
  }
  return config;
}

// Both are set on axios itself, so that they apply to every request, including those to other services.
axios.interceptors.request.use(bindToSession, null, { synchronous: true });
axios.interceptors.request.use(authorizeRecording, null, { synchronous: true });
