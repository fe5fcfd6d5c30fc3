import { type MouseEvent, type RefObject, useEffect, useMemo } from 'react';

/** When it turns inactive, gives the focus back to where it was before, unless it has gone elsewhere by then. */
export function useFocusReturn(isActive: boolean): void {
  // Read while drawing: a field of the dialog may take the focus as soon as it is on the page.
  const opener = useMemo(() => (isActive ? document.activeElement : null), [isActive]);
  useEffect(() => {
    if (!(opener instanceof HTMLElement)) return;
    return () => {
      const focused = document.activeElement;
      if (!focused || focused === document.body || focused.closest('[inert]')) opener.focus();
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

/** For the overlay: a press beside the dialog leaves the focus where it is. */
export const keepFocus = (event: MouseEvent): void => event.preventDefault();
