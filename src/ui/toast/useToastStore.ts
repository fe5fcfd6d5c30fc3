import { useEffect, useSyncExternalStore } from 'react';
import { toastNotifications } from './toastNotifications.ts';
import { ToastActionType, type ToastRecord } from './toastState.ts';

const DEFAULT_DURATION_MS = 5000;

export type ShownToast = ToastRecord & Required<Pick<ToastRecord, 'duration' | 'position'>>;

/**
 * Gives the toasts for the container. It applies the defaults, dismisses toasts when their time is up, and removes all
 * on unmount.
 */
export function useToastStore(defaults: Partial<ToastRecord>) {
  const { toasts: stored, pausedAt } = useSyncExternalStore(toastNotifications.subscribe, toastNotifications.getState);
  const toasts = stored.map(
    (toast): ShownToast => ({
      ...defaults,
      ...toast,
      duration: toast.duration || defaults.duration || DEFAULT_DURATION_MS,
      position: toast.position ?? defaults.position ?? 'bottom-right',
    }),
  );
  useToastTimers(toasts, pausedAt);
  useEffect(() => toastNotifications.reset, []);

  return toasts;
}

/** Sets the timers anew after every change: what remains of a toast's life follows from its record and the clock. */
function useToastTimers(toasts: ShownToast[], pausedAt: number | undefined) {
  useEffect(() => {
    if (pausedAt !== undefined) return;
    const timers = toasts
      .filter(({ visible, duration }) => visible && duration !== Number.POSITIVE_INFINITY)
      .map(({ id, duration, pauseDuration, createdAt }) => {
        const dismiss = () => toastNotifications.dispatch({ type: ToastActionType.DISMISS_TOAST, toastId: id });
        return setTimeout(dismiss, duration + pauseDuration - (Date.now() - createdAt));
      });
    return () => timers.forEach(clearTimeout);
  }, [toasts, pausedAt]);
}
