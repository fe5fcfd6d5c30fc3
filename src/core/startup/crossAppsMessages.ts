import { useEffect } from 'react';
import { isObject } from '../values.ts';
import type { CallRequest } from './parseDeepLink.ts';

export const CrossAppsMessageType = { CROSS_APPS_MESSAGE_CE_WEB_APP: 'CROSS_APPS_MESSAGE_CE_WEB_APP' } as const;
export type CrossAppsMessageType = (typeof CrossAppsMessageType)[keyof typeof CrossAppsMessageType];

/** How many parts of the program listen; none while it is still loading. */
let listenerCount = 0;
let waitingRequest: CallRequest | undefined;

/** Asks the program for a call. The newest request waits until the program can take it. */
export function postCallRequest(payload: CallRequest): void {
  if (listenerCount === 0) {
    waitingRequest = payload;
    return;
  }
  window.postMessage({ type: CrossAppsMessageType.CROSS_APPS_MESSAGE_CE_WEB_APP, payload }, location.origin);
}

function readCallRequest({ origin, data }: MessageEvent<unknown>): CallRequest | undefined {
  if (origin !== location.origin || !isObject(data)) return undefined;
  const { type, payload } = data;
  if (type !== CrossAppsMessageType.CROSS_APPS_MESSAGE_CE_WEB_APP || !isObject(payload)) return undefined;
  const { phoneNumber, action } = payload;
  return typeof phoneNumber === 'string' ? { phoneNumber, action: action === 'call' ? 'call' : 'dial' } : undefined;
}

/** Hands on each call that the desktop, or a script of this page, asks for, once the program is ready for it. */
export function useCrossAppsMessages(onRequest: (request: CallRequest) => void, isReady = true): void {
  useEffect(() => {
    if (!isReady) return;
    const onMessage = (event: MessageEvent<unknown>) => {
      const request = readCallRequest(event);
      if (request) onRequest(request);
    };
    window.addEventListener('message', onMessage);
    listenerCount += 1;
    if (waitingRequest) postCallRequest(waitingRequest);
    waitingRequest = undefined;
    return () => {
      window.removeEventListener('message', onMessage);
      listenerCount -= 1;
    };
  }, [onRequest, isReady]);
}
