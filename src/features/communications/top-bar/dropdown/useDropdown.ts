import { type KeyboardEvent, type MouseEvent, useRef, useState } from 'react';
import { flushSync } from 'react-dom';
import { markEscapeHandled } from '#ui/escape/handledEscape.ts';
import { useClickOutside } from '#ui/popover/useClickOutside.ts';

/**
 * Opens and closes the "more" dropdown, and moves the focus through it. The design system's `Menu` does not serve
 * here: it unmounts its items when it closes, and these hold dialogs.
 */
export function useDropdown() {
  const [isOpened, setIsOpened] = useState(false);
  const [area, setArea] = useState<HTMLElement | null>(null);
  const button = useRef<HTMLButtonElement>(null);
  useClickOutside([area], () => setIsOpened(false), isOpened);

  const focusNextItem = (step: 1 | -1) => {
    flushSync(() => setIsOpened(true));
    const items = [...(area?.querySelectorAll<HTMLElement>('[role="menuitem"]') ?? [])];
    if (step === -1) items.reverse();
    items[(items.indexOf(document.activeElement as HTMLElement) + 1) % items.length]?.focus();
  };

  const onKeyDown = (event: KeyboardEvent) => {
    const { key, target } = event;
    // React also bubbles the key events of the items' dialogs through their portals.
    const isInMenu = isOpened && area?.contains(target as Node);
    if (!isInMenu && target !== button.current) return;

    if (key === 'ArrowDown' || key === 'ArrowUp') {
      event.preventDefault();
      focusNextItem(key === 'ArrowDown' ? 1 : -1);
    } else if (isOpened && (key === 'Escape' || key === 'Tab')) {
      if (key === 'Escape') markEscapeHandled(event.nativeEvent);
      button.current?.focus();
      setIsOpened(false);
    }
  };

  return {
    isOpened,
    areaProps: { ref: setArea, onKeyDown },
    buttonProps: {
      ref: button,
      'aria-haspopup': 'menu' as const,
      'aria-expanded': isOpened,
      // A click that comes from the keyboard has a `detail` of 0.
      onClick: ({ detail }: MouseEvent) => (detail === 0 ? focusNextItem(1) : setIsOpened(true)),
    },
  };
}
