import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { dismissToast, showErrorToast, showInfoToast, toastNotifications } from './toastNotifications.ts';
import { ToastActionType } from './toastState.ts';

const shownIds = () => toastNotifications.getState().toasts.map(({ id }) => id);

beforeEach(() => {
  vi.useFakeTimers();
});

afterEach(() => {
  vi.runAllTimers();
  toastNotifications.reset();
  vi.useRealTimers();
});

test('a sixth toast drops the oldest at once, and one that is leaving still takes its place', () => {
  for (const id of ['1', '2', '3', '4', '5']) showInfoToast({ id });
  dismissToast('2');
  showInfoToast({ id: '6' });
  expect(shownIds()).toEqual(['6', '5', '4', '3', '2']);
});

test('a toast that is dismissed twice is removed once, a second after the first time', () => {
  showErrorToast({ id: 'again' });
  dismissToast('again');
  vi.advanceTimersByTime(600);
  dismissToast('again');
  expect(toastNotifications.getState().toasts).toMatchObject([{ id: 'again', visible: false }]);

  vi.advanceTimersByTime(400);
  expect(shownIds()).toEqual([]);

  showErrorToast({ id: 'again' });
  vi.advanceTimersByTime(1000);
  expect(shownIds()).toEqual(['again']);
});

test('dismissing without an id means every toast', () => {
  showInfoToast({ id: 'a' });
  showInfoToast({ id: 'b' });
  toastNotifications.dispatch({ type: ToastActionType.DISMISS_TOAST });
  expect(toastNotifications.getState().toasts.map(({ visible }) => visible)).toEqual([false, false]);
  vi.advanceTimersByTime(1000);
  expect(shownIds()).toEqual([]);
});

test('every toast is credited with a pause, those shown during it too', () => {
  showInfoToast({ id: 'before' });
  toastNotifications.dispatch({ type: ToastActionType.START_PAUSE, time: 10_000 });
  showInfoToast({ id: 'during' });
  toastNotifications.dispatch({ type: ToastActionType.END_PAUSE, time: 13_000 });
  toastNotifications.dispatch({ type: ToastActionType.END_PAUSE, time: 20_000 });
  expect(toastNotifications.getState().toasts.map(({ pauseDuration }) => pauseDuration)).toEqual([3000, 3000]);
});

test("the caller's own fields hold, but an empty variant gives the usual card", () => {
  showErrorToast({ id: 'mine', variant: '' as 'default', duration: Number.POSITIVE_INFINITY });
  expect(toastNotifications.getState().toasts[0]).toMatchObject({
    id: 'mine',
    type: 'error',
    variant: 'default',
    duration: Number.POSITIVE_INFINITY,
    visible: true,
  });
});
