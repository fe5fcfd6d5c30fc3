import type { ModalId, ModalProps, ModalResult } from './modalIds.ts';

export type ShowModalOptions = {
  /** Whether Escape and a click beside the dialog close it; true by default. */
  dismissable?: boolean;
  /** Runs when the user dismisses the dialog so, not when the dialog or the program closes it. */
  onDismiss?: () => void;
};

export type ModalStackEntry = {
  modalId: ModalId;
  props: object;
  dismissable: boolean;
  /** A closing entry has given its result, and stays until it has faded out. */
  state: 'open' | 'closing';
  resolve: (result?: unknown) => void;
  onDismiss?: () => void;
};

export type ModalStackSnapshot = {
  /** The top one last. */
  modalStack: readonly ModalStackEntry[];
  /** The most dialogs at once since the stack was last empty. */
  peakStackSize: number;
};

/** So that one impatient double press does not close two dialogs. */
const MODAL_DISMISS_GUARD_MS = 250;

let snapshot: ModalStackSnapshot = { modalStack: [], peakStackSize: 0 };
let lastDismissalAt = 0;
const observers = new Set<() => void>();

function publish(modalStack: readonly ModalStackEntry[]): void {
  const peakStackSize = modalStack.length === 0 ? 0 : Math.max(snapshot.peakStackSize, modalStack.length);
  snapshot = { modalStack, peakStackSize };
  for (const notify of observers) notify();
}

const findEntry = (modalId: ModalId) => snapshot.modalStack.find((entry) => entry.modalId === modalId);

const toClosing = (entry: ModalStackEntry): ModalStackEntry => ({ ...entry, state: 'closing' });

/**
 * Shows a dialog above the others. Completes when it closes, with its result; at once, and without one, when the same
 * dialog is open already.
 */
export function showModal<Id extends ModalId>(
  modalId: Id,
  props: ModalProps[Id],
  { dismissable = true, onDismiss }: ShowModalOptions = {},
): Promise<ModalResult<Id> | undefined> {
  const shown = findEntry(modalId);
  if (shown?.state === 'open') return Promise.resolve(undefined);

  return new Promise((resolve) => {
    const entry: ModalStackEntry = {
      modalId,
      props,
      dismissable,
      state: 'open',
      resolve: resolve as ModalStackEntry['resolve'],
      onDismiss,
    };
    const { modalStack } = snapshot;
    publish(shown ? modalStack.map((other) => (other === shown ? entry : other)) : [...modalStack, entry]);
  });
}

export function closeModal<Id extends ModalId>(modalId: Id, result?: ModalResult<Id>): void {
  const closed = findEntry(modalId);
  if (closed?.state !== 'open') return;
  closed.resolve(result);
  publish(snapshot.modalStack.map((entry) => (entry === closed ? toClosing(entry) : entry)));
}

/** Closes every dialog, as after a log-out. */
export function closeAllModals(): void {
  for (const { state, resolve } of snapshot.modalStack) {
    if (state === 'open') resolve();
  }
  publish(snapshot.modalStack.map(toClosing));
}

/** The dialogs are shown and closed from anywhere, also outside the screens. */
export const modalStackStore = {
  subscribe(observer: () => void): () => void {
    observers.add(observer);
    return () => void observers.delete(observer);
  },

  getSnapshot: (): ModalStackSnapshot => snapshot,

  showModal,
  closeModal,
  closeAllModals,

  /** Takes a dialog off the stack once it has faded out. */
  unmountModal(modalId: ModalId): void {
    publish(snapshot.modalStack.filter((entry) => entry.modalId !== modalId));
  },

  /** What Escape and a click beside the dialog ask for. */
  dismissTopModal(): void {
    const now = Date.now();
    const top = snapshot.modalStack.findLast(({ state }) => state === 'open');
    if (!top?.dismissable || now - lastDismissalAt < MODAL_DISMISS_GUARD_MS) return;
    lastDismissalAt = now;
    top.onDismiss?.();
    closeModal(top.modalId);
  },
};
