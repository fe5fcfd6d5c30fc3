import { createContext, use } from 'react';

export type PopoverContextValue = {
  isOpen: boolean;
  togglePopover: () => void;
  setTriggerRef: (element: HTMLElement | null) => void;
  setContentRef: (element: HTMLElement | null) => void;
  onCloseTransitionEnd: () => void;
  usePortal: boolean;
  isLazy: boolean;
  triggerRef: HTMLElement | null;
  contentRef: HTMLElement | null;
};

const doNothing = () => {};

export const PopoverContext = createContext<PopoverContextValue>({
  isOpen: false,
  togglePopover: doNothing,
  setTriggerRef: doNothing,
  setContentRef: doNothing,
  onCloseTransitionEnd: doNothing,
  usePortal: false,
  isLazy: false,
  triggerRef: null,
  contentRef: null,
});

/**
 * Gives the state of the surrounding popover, so that its content can close it and its trigger can show whether it is
 * open.
 */
export const usePopoverContext = () => use(PopoverContext);
