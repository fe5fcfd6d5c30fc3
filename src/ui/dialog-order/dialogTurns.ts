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

function createPause(durationMs: number) {
  let timer: ReturnType<typeof setTimeout> | undefined;
  return {
    isRunning: () => timer !== undefined,
    start() {
      clearTimeout(timer);
      timer = setTimeout(() => {
        timer = undefined;
        giveTurn();
      }, durationMs);
    },
  };
}

const pause = createPause(PAUSE_MS);
/** Runs apart: the focus can come back to a field, as after a message was sent, while the user types on. */
const typingPause = createPause(TYPING_PAUSE_MS);
/** Where the user types, or is about to. */
let typedIn: EventTarget | null = null;

/** Whether the note that the user writes went away under his hands, as it does with its call. */
const isNoteGone = () =>
  typedIn instanceof HTMLTextAreaElement && !typedIn.isConnected && document.activeElement === document.body;

/** The field in which the user has typed since he came to it. One that only got the focus back keeps nothing waiting. */
let writtenField: EventTarget | null = null;

/** Whether the rest of a sentence would go into the dialog, or an open list would lie above it. */
function isBusy(): boolean {
  const focused = document.activeElement as HTMLInputElement | null;
  if (focused?.closest('[role="menu"], [role="listbox"], [role="dialog"]:not([aria-modal])')) return true;
  if (!focused || focused !== writtenField) return false;
  // A search is over with its last letter, though the cursor stays.
  return focused.matches(':read-write') && focused.value !== '' && !focused.closest('search');
}

/** Gives the first one that may come now. During a call, those that can wait do not count. */
const findNext = () => waiting.find(({ turn }) => turn !== 'whenFree' || postponements === 0);

function show(dialog: WaitingDialog): void {
  waiting = waiting.filter((other) => other !== dialog);
  if (dialog.turn !== 'asBackdrop') current = dialog;
  dialog.open();
}

function giveTurn(): void {
  const next = findNext();
  const isPaused = pause.isRunning() || typingPause.isRunning();
  if (!next || isPaused || current || isDialogOpen() || isBusy()) return;
  show(next);
}

/** Opens a dialog when its turn comes. Returns the way to end its turn, or its waiting. */
export function waitForTurn(turn: DialogTurn, open: () => void): () => void {
  const dialog = { turn, open };
  waiting = [...waiting, dialog].sort((one, other) => TURNS.indexOf(one.turn) - TURNS.indexOf(other.turn));
  // The user may just have started a call.
  if (turn === 'whenFree') postponeDialogs()();
  queueMicrotask(() => {
    // The rest of a note belongs into the form that its call brings, and not into one that waits or is open already.
    if (turn === 'asNextStep' && isNoteGone() && waiting.includes(dialog)) show(dialog);
    else giveTurn();
  });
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
  const onTyping = ({ type, target }: Event) => {
    if (type === 'input') writtenField = target;
    typedIn = target;
    typingPause.start();
  };
  // The keys of a call have no field.
  for (const type of ['keydown', 'input']) document.addEventListener(type, onTyping, true);
  // The user may have left a field or a list.
  const onFocusChange = ({ type, target }: Event) => {
    if (type === 'focusin') typedIn = target;
    if (type === 'focusin' && target !== writtenField) writtenField = null;
    // After a click on "Send", the empty field gets the focus back for the next text.
    const isForText = type === 'focusin' && target instanceof HTMLTextAreaElement && target.value === '';
    if (isForText) typingPause.start();
    else if (findNext()) pause.start();
  };
  for (const type of ['focusin', 'focusout']) document.addEventListener(type, onFocusChange);
  subscribeToDialogs(pause.start);
}
