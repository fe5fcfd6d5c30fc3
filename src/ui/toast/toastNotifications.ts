import {
  initialToastState,
  ToastActionType,
  type ToastRecord,
  type ToastState,
  type ToastStoreAction,
  type ToastType,
  toastReducer,
} from './toastState.ts';

/** The time that a dismissed toast gets for its exit animation. */
const REMOVAL_DELAY_MS = 1000;

let state = initialToastState;
let onChange: () => void = () => {};
const removals = new Map<string, ReturnType<typeof setTimeout>>();

/** The toasts of the page. Any code can show one, with or without a container on the screen. */
export const toastNotifications = {
  getState: (): ToastState => state,

  dispatch(action: ToastStoreAction) {
    if (action.type === ToastActionType.DISMISS_TOAST) {
      const ids = action.toastId === undefined ? state.toasts.map(({ id }) => id) : [action.toastId];
      ids.forEach(scheduleRemoval);
    }
    state = toastReducer(state, action);
    onChange();
  },

  /** One container shows the toasts: the last to subscribe. */
  subscribe(listener: () => void) {
    onChange = listener;
    return () => {
      if (onChange === listener) onChange = () => {};
    };
  },

  reset() {
    state = initialToastState;
    onChange();
  },
};

function scheduleRemoval(toastId: string) {
  if (removals.has(toastId)) return;
  const timer = setTimeout(() => {
    removals.delete(toastId);
    toastNotifications.dispatch({ type: ToastActionType.REMOVE_TOAST, toastId });
  }, REMOVAL_DELAY_MS);
  removals.set(toastId, timer);
}

/** To dismiss the toast later, give it an `id` that no other shown toast has. */
const showToast =
  (type: ToastType) =>
  ({ variant, ...fields }: Partial<ToastRecord>) =>
    toastNotifications.dispatch({
      type: ToastActionType.ADD_TOAST,
      toast: {
        id: `toast-notification-id-${Math.random().toString(36).slice(2)}`,
        variant: variant || 'default',
        type,
        createdAt: Date.now(),
        pauseDuration: 0,
        visible: true,
        ...fields,
      },
    });

export const showSuccessToast = showToast('success');
export const showWarningToast = showToast('warning');
export const showErrorToast = showToast('error');
export const showInfoToast = showToast('info');

export const dismissToast = (toastId: string) =>
  toastNotifications.dispatch({ type: ToastActionType.DISMISS_TOAST, toastId });
