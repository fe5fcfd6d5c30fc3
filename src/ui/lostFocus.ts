/** What had the focus, then all that surrounds it, from the inside out. Kept here, since a removed element has no way up. */
type Place = readonly HTMLElement[];

/** The last one had the focus last. */
let places: readonly Place[] = [];
/** What had the focus before each dialog did. Since then, more controls than are known may have had it. */
const openers = new WeakMap<HTMLElement, Place | undefined>();
/** False once the user has left the last place by a click beside it. */
let isFocusWanted = false;
/** A control that is out of use for a while, and gets the focus back if nothing else takes it meanwhile. */
let awaited: HTMLElement | undefined;
/** What has the focus in place of that control. */
let resting: HTMLElement | undefined;
let isCheckDue = false;
/** Whether the control of the last place is, or was, one to type in. */
let wasInField = false;

const isField = (element: Element | undefined) => element?.matches('input, textarea') === true;

const isInUse = (element: Element) =>
  element.isConnected && !element.matches(':disabled') && element.closest('[inert]') === null;

const canTakeFocus = (element: Element) => isInUse(element) && element.checkVisibility({ visibilityProperty: true });

const isSurrounding = (element: Element) =>
  element.matches('main, section, [role="dialog"], [aria-label], [aria-labelledby]');

function getPlace(element: HTMLElement): Place {
  const place = [element];
  for (let outer = element.parentElement; outer && outer !== document.body; outer = outer.parentElement)
    place.push(outer);
  return place;
}

const getDialog = (place: Place) => place.find(({ role }) => role === 'dialog');

/** What is no control can hold the focus too, but only until something else takes it, and without a ring. */
function restOn(element: HTMLElement | null | undefined): void {
  if (!element) return;
  resting = element;
  if (!element.hasAttribute('tabindex')) {
    element.tabIndex = -1;
    element.style.outline = 'none';
    const restore = () => {
      element.removeAttribute('tabindex');
      element.style.outline = '';
    };
    element.addEventListener('blur', restore, { once: true });
  }
  element.focus({ preventScroll: true });
}

/** What opened the dialog that has closed, and the closed one around that, and so on. */
function getOpeners(place: Place | undefined): Place[] {
  const dialog = place && getDialog(place);
  const opener = dialog?.isConnected === false ? openers.get(dialog) : undefined;
  return opener ? [opener, ...getOpeners(opener)] : [];
}

/** The places that may get the focus, the best one first. */
function listPlaces(): Place[] {
  const last = places.at(-1);
  const all = [...getOpeners(last), ...places.toReversed()];
  // The rest of what is typed into a field that has gone, such as the note of a call, must not go into another field.
  return wasInField ? all.map((place) => (place !== last && isField(place[0]) ? place.slice(1) : place)) : all;
}

/** A closed dialog gives the focus back to what opened it; anything else, to what surrounds it. */
function restoreFocus(): void {
  const main = document.querySelector<HTMLElement>('main:not([inert] *)');
  for (const place of listPlaces()) {
    const [control] = place;
    const isControlReady = control !== undefined && canTakeFocus(control);
    if (isControlReady) {
      control.focus();
      // Of a place whose control is gone, only the surroundings are known. They do not take the focus by themselves.
      if (document.activeElement === control) return;
    }
    const dialog = getDialog(place);
    const surrounding = place.find((outer) => isSurrounding(outer) && canTakeFocus(outer)) ?? main;
    // A dialog can lie above the whole place. What had the focus in it before then gets it back.
    if (surrounding && (!dialog || canTakeFocus(dialog))) {
      restOn(surrounding);
      awaited = control?.isConnected && !isControlReady ? control : undefined;
      return;
    }
  }
  // Of many places, only the last ones are known. The dialog that covers the page may have had none of them.
  restOn(main ?? document.querySelector<HTMLElement>('[aria-modal]:not([inert], [inert] *)'));
}

/** Whether something only holds the focus until a control takes it. */
export const isFocusResting = (): boolean => resting !== undefined && document.activeElement === resting;

function check(): void {
  isCheckDue = false;
  if (awaited && isInUse(awaited)) {
    awaited.focus();
    return;
  }
  const focused = document.activeElement;
  const isLost = !focused || focused === document.body || !isInUse(focused);
  const control = places.at(-1)?.[0];
  if (!isLost || !isFocusWanted || !control) return;
  if (canTakeFocus(control)) {
    isFocusWanted = false;
    return;
  }
  const isTyping = wasInField;
  restoreFocus();
  // It was not the user who went on to another control.
  wasInField = isTyping;
  forgetRemovedPlaces();
}

/** Whoever takes the focus on purpose does so in the effects after a render, which can run after the next frame. */
function checkSoon(): void {
  if (isCheckDue) return;
  isCheckDue = true;
  requestAnimationFrame(() => setTimeout(check));
}

/** Nothing of a page that has gone may stay in the memory. */
function forgetRemovedPlaces(): void {
  places = places
    .filter((place) => getDialog(place)?.isConnected !== false)
    .map((place) => place.filter(({ isConnected }) => isConnected))
    .filter((place) => place.length > 0);
}

function onFocus({ target }: FocusEvent): void {
  if (!(target instanceof HTMLElement) || target === resting) return;
  resting = undefined;
  awaited = undefined;
  isFocusWanted = true;
  wasInField = isField(target);
  forgetRemovedPlaces();
  const place = getPlace(target);
  const dialog = getDialog(place);
  if (dialog && !openers.has(dialog)) openers.set(dialog, places.at(-1));
  places = [...places.filter(([control]) => control !== target), place].slice(-20);
}

function onChange(): void {
  const control = places.at(-1)?.[0];
  if (awaited && isInUse(awaited)) checkSoon();
  else if (!control || isInUse(control)) return;
  else if (isFocusWanted) checkSoon();
  else forgetRemovedPlaces();
}

/**
 * Gives the focus a new place when the control that has it is removed, disabled or covered, and nothing else takes it:
 * the control itself once it can be used again, else what opened the closed dialog, the nearest titled part of the page,
 * or the page's main part. A click beside all controls still takes the focus away.
 */
export function recoverLostFocus(): void {
  document.addEventListener('focusin', onFocus);
  document.addEventListener('focusout', checkSoon);
  new MutationObserver(onChange).observe(document, {
    subtree: true,
    childList: true,
    attributeFilter: ['disabled', 'inert', 'hidden'],
  });
}
