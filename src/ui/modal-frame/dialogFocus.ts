import { type MouseEvent, type RefObject, useEffect } from 'react';

/** Puts the focus on a dialog that opens, unless one of its fields has it. */
export function useDialogFocus(dialog: RefObject<HTMLElement | null>, isOpen: boolean): void {
  useEffect(() => {
    if (isOpen && !dialog.current?.contains(document.activeElement)) dialog.current?.focus();
  }, [dialog, isOpen]);
}

/** A handler of "mousedown" that leaves the focus where it is. */
export const keepFocus = (event: MouseEvent): void => event.preventDefault();
