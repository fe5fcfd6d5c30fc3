const CONTROL = 'a, button, input, select, textarea, label, summary, [role], [tabindex]';
/** On these a held Space presses. Elsewhere it goes on typing or scrolling. */
const PRESSED_BY_SPACE = 'button, [role]:not(input, textarea)';
/** In these a held Enter adds lines. */
const MULTILINE = 'textarea, [contenteditable]';
/** More than the mouse moves during a double click. */
const OTHER_PLACE_PX = 20;
/** The longest time between the two presses of a double click. */
const DOUBLE_CLICK_MS = 500;
/** Nobody can read what the pressed control is called now, and press it again because of it, in less. */
const READING_MS = 250;

type Press = {
  control: EventTarget | null;
  /** The control can change it: "Put call on hold" becomes "Resume call". */
  name: string | null;
  x: number;
  y: number;
  time: number;
};

/**
 * Makes one click or key press do one thing on the whole page. What the first click of a double click removes, opens or
 * moves must not send the second one to another control; and a key that is held presses nothing again. It must listen
 * before all others do.
 */
export function ignoreStrayPresses(): void {
  let lastPress: Press | null = null;
  let isClickStray = false;
  let keyTarget: EventTarget | null = null;

  const stop = (event: Event) => {
    event.preventDefault();
    event.stopImmediatePropagation();
  };

  const onMouseDown = (event: MouseEvent) => {
    const press = readPress(event);
    isClickStray = event.detail > 1 && lastPress !== null && isStray(press, lastPress);
    if (isClickStray) stop(event);
    else lastPress = press;
  };
  // The press has decided: a label also sends its field a click, with the same count. A click by key or code counts 0.
  const onClick = (event: MouseEvent) => {
    if (isClickStray && event.detail > 0) stop(event);
  };

  const onKeyDown = (event: KeyboardEvent) => {
    // Two clicks with a key between them are no double click.
    lastPress = null;
    if (!event.repeat) keyTarget = event.target;
    else if (isHeldPress(event, keyTarget)) stop(event);
  };

  window.addEventListener('mousedown', onMouseDown, true);
  window.addEventListener('click', onClick, true);
  window.addEventListener('keydown', onKeyDown, true);
}

function readPress({ target, clientX: x, clientY: y, timeStamp: time }: MouseEvent): Press {
  // Icons change inside their button.
  const control = target instanceof Element ? (target.closest(CONTROL) ?? target) : target;
  return { control, name: control instanceof Element ? control.ariaLabel : null, x, y, time };
}

/** Whether the press was meant for what the last one has changed or taken away. */
function isStray({ control, name, x, y, time }: Press, last: Press): boolean {
  // A press on a disabled control is not heard. The last one may then be of an earlier click elsewhere.
  if (Math.hypot(x - last.x, y - last.y) > OTHER_PLACE_PX) return false;
  const elapsedMs = time - last.time;
  return control === last.control ? name !== last.name && elapsedMs < READING_MS : elapsedMs < DOUBLE_CLICK_MS;
}

function isHeldPress({ key, target }: KeyboardEvent, keyTarget: EventTarget | null): boolean {
  if ((key !== 'Enter' && key !== ' ') || !(target instanceof Element)) return false;
  // The press has moved the focus, and the key is still down.
  if (target !== keyTarget) return true;
  return key === ' ' ? target.matches(PRESSED_BY_SPACE) : !target.matches(MULTILINE);
}
