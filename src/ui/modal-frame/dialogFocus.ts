import { type MouseEvent, type RefObject, useEffect, useLayoutEffect, useMemo } from 'react';
import { isFocusLost } from '../popover/elements.ts';

let openDialogs = 0;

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

/**
 * Makes the page inert while any dialog is open. Lists, tooltips, toasts and calls stand outside the element "app", and
 * go on working. As a layout effect it ends before the focus goes back.
 */
function useInertPage(dialog: RefObject<HTMLElement | null>, isOpen: boolean): void {
  useLayoutEffect(() => {
    const page = document.getElementById('app');
    if (!isOpen || !page || page.contains(dialog.current)) return;
    openDialogs += 1;
    page.inert = true;
    return () => {
      openDialogs -= 1;
      page.inert = openDialogs > 0;
    };
  }, [dialog, isOpen]);
}

/** Puts the focus on a dialog that opens, unless one of its fields has it, and gives it back when the dialog closes. */
export function useDialogFocus(dialog: RefObject<HTMLElement | null>, isOpen: boolean): void {
  useFocusReturn(isOpen);
  useInertPage(dialog, isOpen);
  useEffect(() => {
    if (isOpen && !dialog.current?.contains(document.activeElement)) dialog.current?.focus();
  }, [dialog, isOpen]);
}

/** A handler of "mousedown" that leaves the focus where it is. */
export const keepFocus = (event: MouseEvent): void => event.preventDefault();
