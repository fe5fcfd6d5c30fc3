import { isEscapeHandled, markEscapeHandled } from '../escape/handledEscape.ts';

/**
 * The one order of all open dialogs, whatever draws them. The top one has the user: it alone hears Escape, and the page
 * and the dialogs that it covers are inert. The calls, toasts and open lists stand outside of it, and go on working:
 * Escape that is pressed in them closes no dialog.
 */
type OrderedDialog = {
  /** From `takeNumber`. */
  number: number;
  /** The layer over the whole window. A dialog that stands in a place of its owner has none, and leaves the page alone. */
  layer: HTMLElement | null;
  onEscape: () => void;
  /** Dialogs that come by themselves may open above it. */
  isBackdrop: boolean;
};

let lastNumber = 0;
/** The top one last. */
let dialogs: readonly OrderedDialog[] = [];
const observers = new Set<() => void>();

function publish(): void {
  const layers = dialogs.flatMap(({ layer }) => layer ?? []);
  for (const [index, layer] of layers.entries()) {
    layer.inert = index < layers.length - 1;
    layer.style.zIndex = `calc(var(--layer-modal) + ${index})`;
  }
  const isPageCovered = layers.length > 0;
  const page = document.getElementById('app');
  if (page) page.inert = isPageCovered;
  if (isPageCovered) document.body.dataset.modalOpen = 'true';
  else delete document.body.dataset.modalOpen;
  for (const notify of observers) notify();
}

/** Whether the user is above the dialog, such as in a call. When nothing has the focus, the body gets the key. */
const isPressedAbove = (layer: HTMLElement | null, { target }: KeyboardEvent) =>
  layer !== null && target instanceof HTMLElement && target !== document.body && !layer.contains(target);

function onKeyDown(event: KeyboardEvent): void {
  const top = dialogs.at(-1);
  if (!top || event.code !== 'Escape' || event.isComposing || isEscapeHandled(event)) return;
  if (isPressedAbove(top.layer, event)) return;
  markEscapeHandled(event);
  top.onEscape();
}

export function subscribeToDialogs(observer: () => void): () => void {
  observers.add(observer);
  return () => void observers.delete(observer);
}

/** Whether a dialog covers the page. */
export const isPageCovered = () => dialogs.some(({ layer }) => layer);

/** Whether a dialog is open above which none may come by itself. */
export const isDialogOpen = () => dialogs.some(({ isBackdrop }) => !isBackdrop);

/** Numbers the dialogs by the moment in which they open. */
export const takeNumber = () => {
  lastNumber += 1;
  return lastNumber;
};

/** Puts a dialog above those that opened before it. Returns the way to take it out. */
export function openInOrder(dialog: OrderedDialog): () => void {
  if (dialogs.length === 0) document.addEventListener('keydown', onKeyDown);
  dialogs = [...dialogs, dialog].sort((one, other) => one.number - other.number);
  publish();
  return () => {
    dialogs = dialogs.filter((other) => other !== dialog);
    if (dialogs.length === 0) document.removeEventListener('keydown', onKeyDown);
    publish();
  };
}
