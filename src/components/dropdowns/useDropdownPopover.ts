/*
 * Opening copies the list, the button and the rows from the refs into `openList`, and everything
 * else works from that snapshot until it is null again. Setting it runs the layout effect, which
 * lets Popper work out the position and moves the focus into the list. Popper does not style the
 * element itself: its result goes through React state to the caller, who must put `popoverStyles`
 * on the list. The list must already be in the DOM when `openDropdown` is called.
 */
import { createPopper, type Placement } from '@popperjs/core';
import { type CSSProperties, type RefObject, useEffect, useLayoutEffect, useState } from 'react';
import { useMenuKeyboardNavigation } from '#ui/menu/useMenuKeyboardNavigation.ts';
import { useClickOutside } from '#ui/popover/useClickOutside.ts';
import { setDropdownRoom } from '#ui/popover/useDropdownPopper.ts';

type Options = {
  dropdownRef: RefObject<HTMLElement | null>;
  buttonRef: RefObject<HTMLElement | null>;
  /** The offset is in pixels. */
  popoverOptions?: { placement?: Placement; offset?: number };
};

/**
 * The rows are read once at opening, so rows that are added while the list is open stay unknown to
 * the keyboard navigation until the next opening.
 */
type OpenList = { dropdown: HTMLElement; button: HTMLElement; rows: HTMLElement[] };

/**
 * The state of a list that a button opens beside itself. The list takes the focus, so that the arrow keys, Enter and
 * Escape work in it, and hands it back to the button.
 */
export function useDropdownPopover({ dropdownRef, buttonRef, popoverOptions = {} }: Options) {
  // Taken apart into plain values because the layout effect depends on them. A caller's inline
  // options object is new on each render and would otherwise rebuild the popper each time.
  const { placement = 'bottom-end', offset = 3 } = popoverOptions;
  const [openList, setOpenList] = useState<OpenList | null>(null);
  const [popoverStyles, setPopoverStyles] = useState<CSSProperties>({});
  const isDropdownOpen = openList !== null;

  const openDropdown = () => {
    const dropdown = dropdownRef.current;
    const button = buttonRef.current;
    if (dropdown && button) setOpenList({ dropdown, button, rows: [...dropdown.querySelectorAll('li')] });
  };
  const closeDropdown = () => {
    // The focus goes back only if it is still inside the list, so a control that the user has
    // moved to keeps it. This runs before the state is cleared, while the list is still there to
    // be asked.
    if (openList?.dropdown.contains(document.activeElement)) openList.button.focus({ preventScroll: true });
    setOpenList(null);
  };

  useClickOutside([openList?.dropdown, openList?.button], closeDropdown, isDropdownOpen);
  useMenuKeyboardNavigation({
    items: openList?.rows ?? [],
    toggleMenu: closeDropdown,
    triggerElem: null,
    panelElem: openList?.dropdown ?? null,
    isMenuOpen: isDropdownOpen,
  });

  // The list closes when the focus goes on to another control.
  useEffect(() => {
    if (!openList) return;
    const closeBehindFocus = ({ target }: FocusEvent) => {
      const isInside = [openList.dropdown, openList.button].some((element) => element.contains(target as Node));
      // Clears the state without `closeDropdown`, because the focus has already gone where the
      // user wants it.
      if (!isInside) setOpenList(null);
    };
    // `focusin` bubbles up to the document, which `focus` does not.
    document.addEventListener('focusin', closeBehindFocus);
    return () => document.removeEventListener('focusin', closeBehindFocus);
  }, [openList]);

  useLayoutEffect(() => {
    if (!openList) return;
    const { dropdown, button, rows } = openList;
    // Set before Popper measures the list, so that a width taken from this variable already
    // counts.
    dropdown.style.setProperty('--button-width', `${button.offsetWidth}px`);
    const popper = createPopper(button, dropdown, {
      placement,
      strategy: 'fixed',
      modifiers: [
        { name: 'offset', options: { offset: [0, offset] } },
        setDropdownRoom(offset),
        { name: 'applyStyles', enabled: false },
        {
          name: 'handOutStyles',
          enabled: true,
          phase: 'write',
          // Stands in for the disabled `applyStyles`, so that React alone writes the list's styles
          // and a render cannot undo Popper's.
          fn: ({ state }) => setPopoverStyles(state.styles.popper as CSSProperties),
        },
      ],
    });
    // Popper's own first update comes asynchronously. This one runs at once, so the position is in
    // the state before the browser paints.
    popper.forceUpdate();
    const chosenRow = rows.find((row) => row.ariaSelected === 'true');
    // Without a chosen row the list itself takes the focus. The new position reaches the DOM only
    // with the next render, so scrolling is prevented to keep the page from jumping to where the
    // list stands now.
    (chosenRow ?? dropdown).focus({ preventScroll: true });
    return () => popper.destroy();
  }, [openList, placement, offset]);

  return { popoverStyles, isDropdownOpen, openDropdown, closeDropdown };
}
