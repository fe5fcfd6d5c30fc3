import { useEffect, useEffectEvent, useRef } from 'react';
import { markEscapeHandled } from '../escape/handledEscape.ts';
import { isFocusLost } from '../lostFocus.ts';
import { isFocusable } from '../popover/elements.ts';
import { usePopoverContext } from '../popover/PopoverContext.ts';

type Options = {
  /** The rows in their order; an empty entry or a disabled row is passed over. Read when a key is pressed. */
  items: (HTMLElement | null | undefined)[];
  toggleMenu: () => void;
  triggerElem: HTMLElement | null;
  /** The element around the rows. By default it is the panel of the surrounding popover. */
  panelElem?: HTMLElement | null;
  isMenuOpen: boolean;
  /** Where the arrows start, for instance at the chosen row; -1 means nowhere. */
  initialFocusedIndex?: number;
};

const HANDLED_KEYS = ['ArrowDown', 'ArrowUp', 'Enter', 'Escape'];

/**
 * Moves through the rows of an open list by the arrow keys, chooses by Enter and closes by Escape. Only Escape works
 * while the focus is on something else than the list or its trigger.
 */
export function useMenuKeyboardNavigation({
  items,
  toggleMenu,
  triggerElem,
  panelElem,
  isMenuOpen,
  initialFocusedIndex = -1,
}: Options): void {
  const popover = usePopoverContext();
  const currentIndex = useRef(-1);
  const hasInitialRow = initialFocusedIndex !== -1;

  useEffect(() => {
    if (isMenuOpen) currentIndex.current = initialFocusedIndex;
  }, [isMenuOpen, initialFocusedIndex]);

  const focusInitialRow = useEffectEvent(() => {
    const row = items[initialFocusedIndex];
    // A search field inside the list keeps the focus when the selected row reappears.
    if (isFocusable(row) && !(document.activeElement instanceof HTMLInputElement)) row.focus();
  });
  useEffect(() => {
    if (isMenuOpen && hasInitialRow) focusInitialRow();
  }, [isMenuOpen, hasInitialRow]);

  const hasKeyboard = () => {
    const surroundings = panelElem === undefined ? [popover.contentRef, popover.triggerRef] : [panelElem];
    return (
      isFocusLost() || [triggerElem, ...surroundings, ...items].some((own) => own?.contains(document.activeElement))
    );
  };

  const onKeyDown = useEffectEvent((event: KeyboardEvent) => {
    if (!HANDLED_KEYS.includes(event.code)) return;
    if (isMenuOpen && event.code !== 'Escape' && !hasKeyboard()) return;
    if (isMenuOpen || event.target === triggerElem) event.preventDefault();

    if (!isMenuOpen) {
      if (event.code === 'Enter' && triggerElem && document.activeElement === triggerElem) toggleMenu();
      return;
    }
    const focusedIndex = items.findIndex((item) => item && item === document.activeElement);
    const index = focusedIndex === -1 ? currentIndex.current : focusedIndex;
    switch (event.code) {
      case 'ArrowDown':
      case 'ArrowUp':
        currentIndex.current = findNextIndex(items, index, event.code === 'ArrowDown' ? 1 : -1);
        items[currentIndex.current]?.focus();
        break;
      case 'Enter':
        items[index]?.click();
        break;
      case 'Escape':
        markEscapeHandled(event);
        toggleMenu();
    }
  });

  // The position of the arrow keys is dropped when a text field gets the focus: it is not visible there, and typing
  // changes the rows.
  const forgetPosition = useEffectEvent(({ target }: Event) => {
    if (target instanceof HTMLInputElement) currentIndex.current = initialFocusedIndex;
  });

  useEffect(() => {
    const listener = (event: KeyboardEvent) => onKeyDown(event);
    const forget = (event: Event) => forgetPosition(event);
    // The listener captures, so that Escape is marked as handled before a dialog around the list sees it.
    window.addEventListener('keydown', listener, true);
    window.addEventListener('input', forget, true);
    window.addEventListener('focusin', forget, true);
    return () => {
      window.removeEventListener('keydown', listener, true);
      window.removeEventListener('input', forget, true);
      window.removeEventListener('focusin', forget, true);
    };
  }, []);
}

/** Finds the next focusable row, and wraps around at both ends. */
function findNextIndex(items: Options['items'], index: number, step: 1 | -1): number {
  const indices = items.flatMap((item, position) => (isFocusable(item) ? [position] : []));
  if (step === -1) indices.reverse();
  const next = index === -1 ? undefined : indices.find((position) => (position - index) * step > 0);
  return next ?? indices[0] ?? index;
}
