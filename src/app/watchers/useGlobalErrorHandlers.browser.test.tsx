import { afterEach, expect, test, vi } from 'vitest';
import { sentryService } from '#services/sentry/sentryService.ts';
import { renderApp } from '#testing/renderApp.tsx';
import { toastNotifications } from '#ui/toast/toastNotifications.ts';
import { useGlobalErrorHandlers } from './useGlobalErrorHandlers.ts';

afterEach(() => {
  toastNotifications.reset();
  vi.restoreAllMocks();
});

function Program() {
  useGlobalErrorHandlers();
  return null;
}

const REFUSAL = { code: 'request.invalid', description: 'This number is taken' };
const FAULT = new TypeError('The list has no rows');

test.each([
  { what: 'a refusal of the service', reason: REFUSAL, toasts: [REFUSAL.description], reports: [] },
  { what: 'a fault of ours', reason: FAULT, toasts: [], reports: [FAULT] },
  { what: 'a text that was thrown', reason: 'no rows', toasts: [], reports: [new Error('"no rows"')] },
])('$what that nobody has caught reaches who can help', async ({ reason, toasts, reports }) => {
  const captureException = vi.spyOn(sentryService, 'captureException');
  // The test runner listens too, and would take a real event for a fault of the test.
  const listen = vi.spyOn(window, 'addEventListener');
  await renderApp(<Program />);
  const [, listener] = listen.mock.calls.find(([type]) => type === 'unhandledrejection') ?? [];
  const event = new PromiseRejectionEvent('unhandledrejection', { promise: Promise.resolve(), reason });
  if (typeof listener === 'function') listener.call(window, event);

  expect(toastNotifications.getState().toasts.map(({ message }) => message)).toEqual(toasts);
  expect(captureException.mock.calls.map(([{ error }]) => error)).toEqual(reports);
});
