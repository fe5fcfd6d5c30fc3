import { useEffect } from 'react';
import { isApiError } from '#core/http/errors.ts';
import { handleApiError } from '#core/http/handleApiError.ts';
import { sentryService } from '#services/sentry/sentryService.ts';

function onUnhandledRejection({ reason }: PromiseRejectionEvent): void {
  if (isApiError(reason)) {
    handleApiError({ error: reason });
    return;
  }
  sentryService.captureException({
    error: reason instanceof Error ? reason : new Error(JSON.stringify(reason)),
    mechanism: { type: 'onunhandledrejection', handled: false },
  });
}

const onError = ({ error, message }: ErrorEvent) => sentryService.captureException({ error: error ?? message });

/** Handles uncaught failures: the service's are shown to the user, and our own go to the error reporter. */
export function useGlobalErrorHandlers(): void {
  useEffect(() => {
    window.addEventListener('unhandledrejection', onUnhandledRejection);
    window.addEventListener('error', onError);
    return () => {
      window.removeEventListener('unhandledrejection', onUnhandledRejection);
      window.removeEventListener('error', onError);
    };
  }, []);
}
