/*
 * Passes failures of different shapes to handleApiError, then checks the toast store for what the
 * user reads and a spy for what is reported. Both outlive a single test, so they are emptied
 * before each one.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { sentryService } from '#services/sentry/sentryService.ts';
import { toastNotifications } from '#ui/toast/toastNotifications.ts';
import { loadMessages, setIntlLocale } from '../intl.ts';
import { handleApiError } from './handleApiError.ts';

const OOPS = 'Something went wrong, please try again or contact customer support';
const captureException = vi.spyOn(sentryService, 'captureException');

/**
 * Compares type and message alone, so other fields of a toast do not matter.
 */
const toasts = () => toastNotifications.getState().toasts.map(({ type, message }) => [type, message]);

// Loaded up front, because the language test switches to FR without waiting.
await loadMessages('FR');

beforeEach(() => {
  toastNotifications.reset();
  captureException.mockClear();
});
// Runs after a failed test too, so FR cannot leak into the next.
afterEach(() => setIntlLocale('EN'));

// The status 'CUSTOM_ERROR' becomes a code without a description, so its text comes from the
// fallback in handleApiError.
test.each([
  { error: { code: 'request_forbidden', status: 403 }, message: "We're sorry, but you don't have access to this page" },
  { error: { code: 'email.taken' }, message: OOPS },
  { error: { code: 'email.taken', description: 'Somebody has it' }, message: 'Somebody has it' },
  { error: { error: { code: 'email.invalid' } }, message: 'Email is invalid' },
  { error: 'zero-prospects-available', message: 'There are no prospects left to call in this campaign.' },
  { error: ['email.invalid', 'x'], message: 'Email is invalid' },
  { error: { status: 'CUSTOM_ERROR', error: 'The answer holds no codes' }, message: OOPS },
  { error: new Error('boom'), message: OOPS },
  { error: undefined, message: OOPS },
])('the user reads of $error: $message', ({ error, message }) => {
  handleApiError({ error });
  expect(toasts()).toEqual([['error', message]]);
});

// The toast is read after the switch back to EN, which proves that its text was fixed when the
// failure was handled.
test('the message is in the language of the moment', () => {
  setIntlLocale('FR');
  handleApiError({ error: 'b2b.out-of-usage' });
  setIntlLocale('EN');
  expect(toasts()).toEqual([['error', "Vous n'avez plus de crédits."]]);
});

// Both shapes end in the code 'request-aborted', which suppresses the toast.
test.each([
  { sender: 'the program', error: { code: 'request-aborted' } },
  { sender: 'the request cache', error: { error: { name: 'AbortError', message: 'Aborted' } } },
])('a request that $sender cancelled stays silent', ({ error }) => {
  expect(handleApiError({ error }).errorCode).toBe('request-aborted');
  expect(toasts()).toEqual([]);
});

// The first failure has a code and counts as answered; the plain exception has none.
test('only a fault of the program is reported', () => {
  handleApiError({ error: { code: 'email.taken' }, showToast: false, reportToSentry: true });
  expect(captureException).not.toHaveBeenCalled();
  handleApiError({ error: new Error('boom'), showToast: false, reportToSentry: true });
  expect(captureException).toHaveBeenCalledWith({
    error: new Error(JSON.stringify({ errorCode: 'unknown_error', errorDescription: OOPS })),
  });
  expect(toasts()).toEqual([]);
});
