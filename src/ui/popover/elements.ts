const FOCUSABLE = 'input, select, textarea, button, [tabindex], [contenteditable]:not([contenteditable="false"])';

/** Whether code can put the focus on it; `tabindex="-1"` counts. */
export const isFocusable = (value: unknown): value is HTMLElement =>
  value instanceof HTMLElement &&
  value.matches(FOCUSABLE) &&
  !value.hasAttribute('disabled') &&
  !value.closest('[hidden]');

export function focusElement(element: HTMLElement | null | undefined): void {
  if (element) element.focus();
  else console.warn('There is no element to focus');
}

/** A ref for what takes the focus as soon as it appears, and is no field or button, which have `autoFocus` for that. */
export const takeFocus = (element: HTMLElement | null): void => element?.focus();

/** Moves the focus out of a list that is about to close, where it would be lost. */
export function takeFocusOutOf(list: HTMLElement | null, trigger: HTMLElement | null): void {
  if (list?.contains(document.activeElement)) trigger?.focus({ preventScroll: true });
}

const writeValue = Object.getOwnPropertyDescriptor(HTMLInputElement.prototype, 'value')?.set;

/** Changes the text as if the user had typed it: change handlers and form libraries hear of it. */
export function setNativeInputValue(input: HTMLInputElement, value: string): void {
  writeValue?.call(input, value);
  input.dispatchEvent(new Event('input', { bubbles: true }));
}
