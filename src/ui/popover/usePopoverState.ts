import { useCallback, useState } from 'react';
import { useClickOutside } from './useClickOutside.ts';

type Options = {
  referenceElement: Element | null;
  dropdownElement: Element | null;
  onClickedOutside?: (event: MouseEvent | TouchEvent) => void;
  /** The parent controls the open state: it is told of a press outside, and decides whether to close. */
  isControlledOpen?: boolean;
};

/** The open state of a floating element, which a press outside it and its trigger closes. */
export function usePopoverState({ referenceElement, dropdownElement, onClickedOutside, isControlledOpen }: Options) {
  const [isOpen, setIsOpen] = useState(false);
  const toggleIsOpen = useCallback(() => setIsOpen((wasOpen) => !wasOpen), []);
  const closePopover = useCallback(() => setIsOpen(false), []);
  const openPopover = useCallback(() => setIsOpen(true), []);

  useClickOutside(
    [referenceElement, dropdownElement],
    (event) => {
      onClickedOutside?.(event);
      if (!isControlledOpen) closePopover();
    },
    isControlledOpen || isOpen,
  );

  return { isOpen, toggleIsOpen, closePopover, openPopover };
}
