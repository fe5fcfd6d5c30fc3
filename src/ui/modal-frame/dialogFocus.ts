import { type MouseEvent, type RefObject, useEffect, useMemo } from 'react';
import { isFocusLost } from '../popover/elements.ts';

/** When it turns inactive, gives the focus back to where it was before, unless it has gone elsewhere by then. */
export function useFocusReturn(isActive: boolean): void {
  // Read during the render: a field of the dialog may take the focus as soon as it is on the page.
  const opener = useMemo(() => (isActive ? document.activeElement : null), [isActive]);
  useEffect(() => {
    if (!(opener instanceof HTMLElement)) return;
    return () => {
      if (isFocusLost()) opener.focus();
    };
  }, [opener]);
}

/** Puts the focus on a dialog that opens, unless one of its fields has it, and gives it back when the dialog closes. */
export function useDialogFocus(dialog: RefObject<HTMLElement | null>, isOpen: boolean): void {
  useFocusReturn(isOpen);
  useEffect(() => {
    if (isOpen && !dialog.current?.contains(document.activeElement)) dialog.current?.focus();
  }, [dialog, isOpen]);
}

/** A handler of "mousedown" that leaves the focus where it is. */
export const keepFocus = (event: MouseEvent): void => event.preventDefault();
