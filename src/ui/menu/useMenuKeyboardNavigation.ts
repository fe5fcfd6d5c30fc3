import { useEffect, useEffectEvent, useRef } from 'react';
import { markEscapeHandled } from '../escape/handledEscape.ts';
import { isFocusable } from '../popover/elements.ts';

type Options = {
  /** The rows in their order; an empty entry or a disabled row is passed over. Read when a key is pressed. */
  items: (HTMLElement | null | undefined)[];
  toggleMenu: () => void;
  triggerElem: HTMLElement | null;
  isMenuOpen: boolean;
  /** Where the arrows start, for instance at the chosen row; -1 means nowhere. */
  initialFocusedIndex?: number;
};

const HANDLED_KEYS = ['ArrowDown', 'ArrowUp', 'Enter', 'Escape'];

/** Moves through the rows of an open list by the arrow keys, chooses by Enter and closes by Escape. */
export function useMenuKeyboardNavigation({
  items,
  toggleMenu,
  triggerElem,
  isMenuOpen,
  initialFocusedIndex = -1,
}: Options): void {
  const currentIndex = useRef(-1);
  const hasInitialRow = initialFocusedIndex !== -1;

  useEffect(() => {
    if (isMenuOpen) currentIndex.current = initialFocusedIndex;
  }, [isMenuOpen, initialFocusedIndex]);

  const focusInitialRow = useEffectEvent(() => {
    const row = items[initialFocusedIndex];
    // Whoever filters the list in a field inside it goes on typing when the chosen row comes back.
    if (isFocusable(row) && !(document.activeElement instanceof HTMLInputElement)) row.focus();
  });
  useEffect(() => {
    if (isMenuOpen && hasInitialRow) focusInitialRow();
  }, [isMenuOpen, hasInitialRow]);

  const onKeyDown = useEffectEvent((event: KeyboardEvent) => {
    if (!HANDLED_KEYS.includes(event.code)) return;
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

  useEffect(() => {
    const listener = (event: KeyboardEvent) => onKeyDown(event);
    // Before everything else on the page, so that a dialog around the list sees the mark on Escape.
    window.addEventListener('keydown', listener, true);
    return () => window.removeEventListener('keydown', listener, true);
  }, []);
}

/** The next row that can take the focus, from one end on to the other. */
function findNextIndex(items: Options['items'], index: number, step: 1 | -1): number {
  const indices = items.flatMap((item, position) => (isFocusable(item) ? [position] : []));
  if (step === -1) indices.reverse();
  const next = index === -1 ? undefined : indices.find((position) => (position - index) * step > 0);
  return next ?? indices[0] ?? index;
}
