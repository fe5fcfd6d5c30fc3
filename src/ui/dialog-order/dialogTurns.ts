import { isDialogOpen, subscribeToDialogs } from './dialogOrder.ts';

/**
 * How a dialog comes that nobody asked for, the first to come first:
 * - `asNextStep` of what the user does, such as the form after a call. It comes during a call too.
 * - `whenFree` if it can wait, such as a survey.
 * - `asBackdrop` if it holds only a choice, such as the next prospect of a campaign. The others may come above it.
 */
export type DialogTurn = 'asNextStep' | 'whenFree' | 'asBackdrop';

const TURNS: readonly DialogTurn[] = ['asNextStep', 'whenFree', 'asBackdrop'];

type WaitingDialog = { turn: DialogTurn; open: () => void };

/** The first one opens when no other dialog and no list is open and nothing is being written. */
let waiting: readonly WaitingDialog[] = [];
/** It has had its turn, and has not closed yet. */
let current: WaitingDialog | undefined;
/** How many calls and the like keep what can wait from coming. */
let postponements = 0;

/** How long the user's hands must rest. A dialog in the middle of a double click or a word would take the rest of it. */
const PAUSE_MS = 300;
const TYPING_PAUSE_MS = 1000;
let pause: ReturnType<typeof setTimeout> | undefined;

function giveTurnAfter(pauseMs: number): void {
  clearTimeout(pause);
  pause = setTimeout(() => {
    pause = undefined;
    giveTurn();
  }, pauseMs);
}

/** Whether the rest of a sentence would go into the dialog, or an open list would lie above it. */
function isBusy(): boolean {
  const focused = document.activeElement as HTMLInputElement | null;
  // A search is over with its last letter, though the cursor stays.
  const isWriting = focused?.matches(':read-write') && focused.value !== '' && !focused.closest('search');
  return isWriting || focused?.closest('[role="menu"], [role="listbox"], [role="dialog"]:not([aria-modal])') != null;
}

function giveTurn(): void {
  const next = waiting.find(({ turn }) => turn !== 'whenFree' || postponements === 0);
  if (!next || pause !== undefined || current || isDialogOpen() || isBusy()) return;
  waiting = waiting.filter((other) => other !== next);
  if (next.turn !== 'asBackdrop') current = next;
  next.open();
}

/** Opens a dialog when its turn comes. Returns the way to end its turn, or its waiting. */
export function waitForTurn(turn: DialogTurn, open: () => void): () => void {
  const dialog = { turn, open };
  waiting = [...waiting, dialog].sort((one, other) => TURNS.indexOf(one.turn) - TURNS.indexOf(other.turn));
  // The user may just have started a call.
  if (turn === 'whenFree') postponeDialogs()();
  queueMicrotask(giveTurn);
  return () => {
    waiting = waiting.filter((other) => other !== dialog);
    if (current === dialog) current = undefined;
    queueMicrotask(giveTurn);
  };
}

/** Lets the dialogs that can wait do so, as during a call. Returns the way to stop. */
export function postponeDialogs(): () => void {
  postponements += 1;
  const stop = () => {
    postponements -= 1;
    giveTurn();
  };
  // The next step after a call comes before them.
  return () => void setTimeout(stop, PAUSE_MS);
}

/** Lets dialogs that come by themselves heed what the user does. It is to be called once, at the start of the page. */
export function watchForActivity(): void {
  const giveTurnSoon = () => giveTurnAfter(PAUSE_MS);
  // The keys of a call have no field.
  for (const type of ['keydown', 'input']) document.addEventListener(type, () => giveTurnAfter(TYPING_PAUSE_MS), true);
  // The user may have left a field or a list.
  const onFocusChange = () => {
    if (waiting.length > 0) giveTurnSoon();
  };
  document.addEventListener('focusin', onFocusChange);
  document.addEventListener('focusout', onFocusChange);
  subscribeToDialogs(giveTurnSoon);
}
