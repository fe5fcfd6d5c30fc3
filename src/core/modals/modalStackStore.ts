import type { DialogTurn } from '#ui/dialog-order/dialogTurns.ts';
import type { ModalId, ModalProps, ModalResult } from './modalIds.ts';

export type ShowModalOptions = {
  /** Whether Escape and a click beside the dialog close it; true by default. */
  dismissable?: boolean;
  /** Nobody asked for this dialog, which waits for its turn. */
  comesByItself?: DialogTurn;
  /** Runs when the user dismisses the dialog so, not when the dialog or the program closes it. */
  onDismiss?: () => void;
};

export type ModalStackEntry = {
  /** Differs each time that the dialog is shown. */
  key: string;
  modalId: ModalId;
  props: object;
  dismissable: boolean;
  comesByItself?: DialogTurn;
  /** A waiting entry is not shown yet. A closing one has given its result, and stays until it has faded out. */
  state: 'waiting' | 'open' | 'closing';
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
const dismissalListeners = new Map<ModalId, () => void>();
const heldOpen = new Set<ModalId>();

function publish(modalStack: readonly ModalStackEntry[]): void {
  const shownCount = modalStack.filter(({ state }) => state !== 'waiting').length;
  const peakStackSize = shownCount === 0 ? 0 : Math.max(snapshot.peakStackSize, shownCount);
  snapshot = { modalStack, peakStackSize };
  for (const notify of observers) notify();
}

const findEntry = (modalId: ModalId) => snapshot.modalStack.find((entry) => entry.modalId === modalId);

const findTopEntry = () => snapshot.modalStack.findLast(({ state }) => state === 'open');

/** Answers the openers. The top dialog then fades out; those that it covers are not on screen, and go at once. */
function closeEntries(closed: readonly ModalStackEntry[], result?: unknown): void {
  const top = findTopEntry();
  for (const { resolve } of closed) resolve(result);
  publish(
    snapshot.modalStack
      .filter((entry) => entry === top || !closed.includes(entry))
      .map((entry) => (closed.includes(entry) ? { ...entry, state: 'closing' } : entry)),
  );
}

/** Shows a dialog whose turn has come, or for which the user has asked meanwhile. */
function openWaitingModal(modalId: ModalId): void {
  const waiting = findEntry(modalId);
  if (waiting?.state !== 'waiting') return;
  const others = snapshot.modalStack.filter((entry) => entry !== waiting && entry.state !== 'closing');
  // First without it, so that it is not counted with what still fades out.
  publish(others);
  publish([...others, { ...waiting, state: 'open' }]);
}

/**
 * Shows a dialog above the others, at once or when its turn has come. Completes when it closes, with its result; at once,
 * and without one, when the same dialog is open already.
 */
export function showModal<Id extends ModalId>(
  modalId: Id,
  props: ModalProps[Id],
  { dismissable = true, comesByItself, onDismiss }: ShowModalOptions = {},
): Promise<ModalResult<Id> | undefined> {
  const known = findEntry(modalId);
  if (!comesByItself) openWaitingModal(modalId);
  if (known && known.state !== 'closing') return Promise.resolve(undefined);

  return new Promise((resolve) => {
    const entry: ModalStackEntry = {
      key: crypto.randomUUID(),
      modalId,
      props,
      dismissable,
      comesByItself,
      state: comesByItself && !known ? 'waiting' : 'open',
      resolve: resolve as ModalStackEntry['resolve'],
      onDismiss,
    };
    const { modalStack } = snapshot;
    // One that still fades out comes back in its place.
    publish(known ? modalStack.map((other) => (other === known ? entry : other)) : [...modalStack, entry]);
  });
}

export function closeModal<Id extends ModalId>(modalId: Id, result?: ModalResult<Id>): void {
  const entry = findEntry(modalId);
  if (entry && entry.state !== 'closing') closeEntries([entry], result);
}

/** Tells a dialog itself when the user dismisses it, as `onDismiss` tells its opener. Returns the way to stop. */
export function listenToDismissal(modalId: ModalId, listener: () => void): () => void {
  dismissalListeners.set(modalId, listener);
  return () => void dismissalListeners.delete(modalId);
}

/** Keeps Escape and a click beside the dialog from closing it for a while. Returns the way to stop. */
export function preventDismissal(modalId: ModalId): () => void {
  heldOpen.add(modalId);
  return () => void heldOpen.delete(modalId);
}

/** Closes every dialog, as after a log-out. */
export function closeAllModals(): void {
  closeEntries(snapshot.modalStack.filter(({ state }) => state !== 'closing'));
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
  openWaitingModal,

  /** Takes a dialog off the stack once it has faded out; one that was shown again meanwhile stays. */
  unmountModal(modalId: ModalId): void {
    const isGone = (entry: ModalStackEntry) => entry.modalId === modalId && entry.state === 'closing';
    publish(snapshot.modalStack.filter((entry) => !isGone(entry)));
  },

  /** What Escape and a click beside the dialog ask for. */
  dismissTopModal(): void {
    const now = Date.now();
    const top = findTopEntry();
    if (!top?.dismissable || heldOpen.has(top.modalId) || now - lastDismissalAt < MODAL_DISMISS_GUARD_MS) return;
    lastDismissalAt = now;
    top.onDismiss?.();
    dismissalListeners.get(top.modalId)?.();
    closeModal(top.modalId);
  },
};
