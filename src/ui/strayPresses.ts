const CONTROL = 'a, button, input, select, textarea, label, summary, [role], [tabindex]';
/** On these a held Space presses. Elsewhere it goes on typing or scrolling. */
const PRESSED_BY_SPACE = 'button, [role]:not(input, textarea)';
/** In these a held Enter adds lines. */
const MULTILINE = 'textarea, [contenteditable]';
/** More than the mouse moves during a double click. */
const OTHER_PLACE_PX = 20;

/**
 * Makes one click or key press do one thing on the whole page. What the first click of a double click removes, opens or
 * moves must not send the second one to another control; and a key that is held presses nothing again. It must listen
 * before all others do.
 */
export function ignoreStrayPresses(): void {
  let firstPress: { hit: EventTarget | null; name: string | null; x: number; y: number } | null = null;
  let isClickStray = false;
  let keyTarget: EventTarget | null = null;

  const stop = (event: Event) => {
    event.preventDefault();
    event.stopImmediatePropagation();
  };

  const onMouseDown = (event: MouseEvent) => {
    const { target, detail, clientX: x, clientY: y } = event;
    // Icons change inside their button.
    const hit = target instanceof Element ? (target.closest(CONTROL) ?? target) : target;
    // "Put call on hold" becomes "Resume call" in the same button.
    const name = hit instanceof Element ? hit.ariaLabel : null;
    // A press on a disabled control is not heard. The one that was heard last may then be of an earlier click elsewhere.
    const isOfSameClick = detail > 1 && firstPress && Math.hypot(x - firstPress.x, y - firstPress.y) < OTHER_PLACE_PX;
    if (!isOfSameClick) firstPress = { hit, name, x, y };
    isClickStray = hit !== firstPress?.hit || name !== firstPress?.name;
    if (isClickStray) stop(event);
  };
  // The press has decided: a label also sends its field a click, with the same count. A click by key or code counts 0.
  const onClick = (event: MouseEvent) => {
    if (isClickStray && event.detail > 0) stop(event);
  };

  const onKeyDown = (event: KeyboardEvent) => {
    // Two clicks with a key between them are no double click.
    firstPress = null;
    if (!event.repeat) keyTarget = event.target;
    else if (isHeldPress(event, keyTarget)) stop(event);
  };

  window.addEventListener('mousedown', onMouseDown, true);
  window.addEventListener('click', onClick, true);
  window.addEventListener('keydown', onKeyDown, true);
}

function isHeldPress({ key, target }: KeyboardEvent, keyTarget: EventTarget | null): boolean {
  if ((key !== 'Enter' && key !== ' ') || !(target instanceof Element)) return false;
  // The press has moved the focus, and the key is still down.
  if (target !== keyTarget) return true;
  return key === ' ' ? target.matches(PRESSED_BY_SPACE) : !target.matches(MULTILINE);
}
