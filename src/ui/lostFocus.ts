/**
 * Gives the focus a new place when the control that has it is removed, disabled, hidden or covered, and nothing else
 * takes it. The page is the lowest layer of the window; dialogs, menus, the calls and the toasts lie above it.
 *
 * - While the control's layer is open, the nearest titled part around the control holds the focus, until the control can
 *   be used again.
 * - When the layer has closed, the control from which the user came to it gets the focus.
 *
 * While the user is typing, no other control gets it. A click beside all controls still takes the focus away.
 */
export function recoverLostFocus(): void {
  document.addEventListener('focusin', onFocus);
  document.addEventListener('focusout', checkSoon);
  document.addEventListener('keydown', onKeyDown, true);
  document.addEventListener('mousedown', onMouseDown, true);
  new MutationObserver(onChange).observe(document, {
    subtree: true,
    childList: true,
    attributeFilter: ['disabled', 'inert', 'hidden'],
  });
}

type Place = {
  layer: HTMLElement;
  control: HTMLElement | undefined;
  /** The titled parts around the control, the nearest first. They are kept, since a removed control has no way up. */
  parts: readonly HTMLElement[];
};

const LAYER = '[role="dialog"], [role="menu"], body > *';
const PART = 'main, section, [role="dialog"], [aria-label], [aria-labelledby]';

const NOWHERE: Place = { layer: document.body, control: undefined, parts: [] };

/** Where the user is, then the places from which he came there, the last one first. Each layer has one. */
let places: readonly [Place, ...Place[]] = [NOWHERE];
/** What has the focus while no control has it: the body at first, then a part of the page. */
let resting: HTMLElement | undefined;
let isTyping = false;
let isCheckDue = false;

const isInUse = (element: Element) =>
  element.isConnected && !element.matches(':disabled') && element.closest('[inert]') === null;

const canTakeFocus = (element: Element) => isInUse(element) && element.checkVisibility({ visibilityProperty: true });

/** True when no control has the focus, as after the focused element was removed, disabled or made inert. */
export function isFocusLost(): boolean {
  const focused = document.activeElement;
  return !focused || focused === document.body || focused === resting || focused.closest('[inert]') !== null;
}

function onFocus({ target }: FocusEvent): void {
  if (!(target instanceof HTMLElement) || target === resting) return;
  resting = undefined;
  const layer = target.closest<HTMLElement>(LAYER) ?? target;
  const parts = [];
  for (let outer = target.parentElement; outer && layer.contains(outer); outer = outer.parentElement) {
    if (outer.matches(PART)) parts.push(outer);
  }
  places = [{ layer, control: target, parts }, ...listPlacesBefore(layer)];
}

function listPlacesBefore(layer: HTMLElement): readonly Place[] {
  const isPage = layer.querySelector('main') !== null;
  if (isPage) return [];
  // A dialog gives the focus back to what opened it, although the user was in a call above it meanwhile.
  const index = places.findIndex((place) => place.layer === layer);
  if (index !== -1 && layer.role === 'dialog') return places.slice(index + 1);
  return places.filter((place) => place.layer !== layer && place.layer.isConnected);
}

function restoreFocus(): void {
  const [lost, ...before] = places;
  // The control of a call, for instance, has gone with it. Then the user came from one further back.
  const withControl = before.filter(({ control }) => control?.isConnected);
  const page: Place = { ...NOWHERE, parts: [...document.querySelectorAll('main')] };
  for (const place of [lost, ...withControl, ...before, page]) {
    // Another field would get the rest of the text, and the next space would press another button.
    if (isTyping && place !== lost) place.control = undefined;
    if (place.control && canTakeFocus(place.control)) {
      place.control.focus({ preventScroll: true });
      return;
    }
    const part = place.parts.find(canTakeFocus);
    if (part) {
      // What was removed never comes back, and must not stay in the memory.
      const control = place.control?.isConnected ? place.control : undefined;
      const parts = place.parts.slice(place.parts.indexOf(part));
      const furtherBack = place === page ? [] : places.slice(places.indexOf(place) + 1);
      places = [{ ...place, control, parts }, ...furtherBack];
      restOn(part);
      return;
    }
  }
}

/** A part of the page holds the focus without a ring. */
function restOn(part: HTMLElement): void {
  if (part === document.activeElement) return;
  resting = part;
  if (!part.hasAttribute('tabindex')) {
    part.tabIndex = -1;
    part.style.outline = 'none';
    const restore = () => {
      part.removeAttribute('tabindex');
      part.style.outline = '';
    };
    part.addEventListener('blur', restore, { once: true });
  }
  part.focus({ preventScroll: true });
}

function check(): void {
  isCheckDue = false;
  if (!isFocusLost()) return;
  const [{ layer, control }, ...before] = places;
  // Where nothing took the control away, the user has clicked beside it.
  if (!resting && canTakeFocus(control ?? layer)) places = [{ layer, control: undefined, parts: [] }, ...before];
  else restoreFocus();
}

/** Whoever takes the focus on purpose does so in the effects after a render, which can run after the next frame. */
function checkSoon(): void {
  if (isCheckDue) return;
  isCheckDue = true;
  requestAnimationFrame(() => setTimeout(check));
}

/** Runs at every change of the page. */
function onChange(): void {
  const [{ layer, control }] = places;
  if (!isInUse(control ?? layer)) resting ??= document.body;
  if (resting) checkSoon();
}

function onMouseDown(): void {
  isTyping = false;
}

/** Another letter may follow a letter, but not a key that presses or leaves something. */
function onKeyDown({ key, target }: KeyboardEvent): void {
  const field = target instanceof Element && target.matches(':read-write') ? target : undefined;
  const isPress = field ? key === 'Enter' && field.matches('input') : key === 'Enter' || key === ' ';
  if (isPress || key === 'Escape' || key === 'Tab') isTyping = false;
  else if (field || key.length === 1) isTyping = true;
}
