import type { ReactNode } from 'react';

export type ToastType = 'success' | 'warning' | 'error' | 'info';
export type ToastVariant = 'default' | 'solid';
export type ToastPosition = 'bottom-right' | 'top-right';

export type ToastAction = {
  label: string;
  onClick: () => void;
  variant?: 'primary' | 'secondary';
  testId?: string;
};

export type ToastRecord = {
  id: string;
  type: ToastType;
  variant: ToastVariant;
  heading?: string;
  message?: ReactNode;
  actions?: ToastAction[];
  closable?: boolean;
  /** Milliseconds until the toast leaves by itself; `Infinity` keeps it until it is dismissed. */
  duration?: number;
  position?: ToastPosition;
  createdAt: number;
  /** Milliseconds that a resting pointer has added to the toast's life. */
  pauseDuration: number;
  /** False during the exit animation. */
  visible: boolean;
  height?: number;
};

export type ToastState = {
  /** Newest first. */
  toasts: readonly ToastRecord[];
  pausedAt?: number;
};

export const ToastActionType = {
  ADD_TOAST: 'ADD_TOAST',
  UPDATE_TOAST: 'UPDATE_TOAST',
  DISMISS_TOAST: 'DISMISS_TOAST',
  REMOVE_TOAST: 'REMOVE_TOAST',
  START_PAUSE: 'START_PAUSE',
  END_PAUSE: 'END_PAUSE',
} as const;
export type ToastActionType = (typeof ToastActionType)[keyof typeof ToastActionType];

/** Without a `toastId`, dismissing and removing mean every toast. */
export type ToastStoreAction =
  | { type: typeof ToastActionType.ADD_TOAST; toast: ToastRecord }
  | { type: typeof ToastActionType.UPDATE_TOAST; toast: Partial<ToastRecord> & Pick<ToastRecord, 'id'> }
  | { type: typeof ToastActionType.DISMISS_TOAST; toastId?: string }
  | { type: typeof ToastActionType.REMOVE_TOAST; toastId?: string }
  | { type: typeof ToastActionType.START_PAUSE; time: number }
  | { type: typeof ToastActionType.END_PAUSE; time: number };

const TOAST_LIMIT = 5;

export const initialToastState: ToastState = Object.freeze({ toasts: Object.freeze([]) });

export function toastReducer(state: ToastState, action: ToastStoreAction): ToastState {
  switch (action.type) {
    case ToastActionType.ADD_TOAST:
      return { ...state, toasts: [action.toast, ...state.toasts].slice(0, TOAST_LIMIT) };
    case ToastActionType.UPDATE_TOAST:
      return {
        ...state,
        toasts: state.toasts.map((toast) => (toast.id === action.toast.id ? { ...toast, ...action.toast } : toast)),
      };
    case ToastActionType.DISMISS_TOAST:
      return {
        ...state,
        toasts: state.toasts.map((toast) => (isMeant(toast, action) ? { ...toast, visible: false } : toast)),
      };
    case ToastActionType.REMOVE_TOAST:
      return { ...state, toasts: state.toasts.filter((toast) => !isMeant(toast, action)) };
    case ToastActionType.START_PAUSE:
      return { ...state, pausedAt: action.time };
    case ToastActionType.END_PAUSE: {
      if (state.pausedAt === undefined) return state;
      const pauseLength = action.time - state.pausedAt;
      return {
        toasts: state.toasts.map((toast) => ({ ...toast, pauseDuration: toast.pauseDuration + pauseLength })),
      };
    }
    default:
      return state;
  }
}

function isMeant(toast: ToastRecord, { toastId }: { toastId?: string }) {
  return toastId === undefined || toast.id === toastId;
}
