import { createPopper, type Instance, type Placement, type PositioningStrategy } from '@popperjs/core';
import { type ReactNode, useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { focusElement } from './elements.ts';
import { PopoverContent } from './PopoverContent.tsx';
import { PopoverContext } from './PopoverContext.ts';
import { PopoverTrigger } from './PopoverTrigger.tsx';
import type { PopperModifiers } from './useDropdownPopper.ts';
import { useFocusLeave } from './useFocusLeave.ts';
import { usePopoverState } from './usePopoverState.ts';

export type PopoverProps = {
  children: ReactNode;
  /** If given, the parent controls whether the panel is open. */
  isOpen?: boolean;
  placement?: Placement;
  strategy?: PositioningStrategy;
  /** The distance between trigger and panel, in pixels. */
  gutter?: number;
  popperModifiers?: PopperModifiers;
  usePortal?: boolean;
  /** Mounts the panel's content only while it is open. */
  isLazy?: boolean;
  /** Takes the focus on opening, in place of the panel. */
  initialFocusRef?: HTMLElement | null;
  /** The trigger gets the focus back when it closes the panel, and when the focus leaves the panel. */
  returnFocusOnClose?: boolean;
  onClickedOutside?: (event: MouseEvent | TouchEvent) => void;
};

/** A trigger and a panel that floats beside it. */
export function Popover({
  children,
  isOpen: controlledIsOpen,
  placement = 'auto',
  strategy = 'fixed',
  gutter = 12,
  popperModifiers,
  usePortal = false,
  isLazy = false,
  initialFocusRef,
  returnFocusOnClose = false,
  onClickedOutside,
}: PopoverProps) {
  const [triggerRef, setTriggerRef] = useState<HTMLElement | null>(null);
  const [contentRef, setContentRef] = useState<HTMLElement | null>(null);
  const popper = useRef<Instance>(null);

  // In controlled use this flag only places the focus and watches for a press outside.
  const { isOpen: isToggledOpen, toggleIsOpen } = usePopoverState({
    referenceElement: triggerRef,
    dropdownElement: contentRef,
    onClickedOutside,
    isControlledOpen: controlledIsOpen,
  });
  const isOpen = controlledIsOpen ?? isToggledOpen;

  const togglePopover = useCallback(() => {
    if (!triggerRef) return;
    if (isToggledOpen && returnFocusOnClose) triggerRef.focus({ preventScroll: true });
    toggleIsOpen();
  }, [triggerRef, isToggledOpen, returnFocusOnClose, toggleIsOpen]);

  const destroyPopper = useCallback(() => {
    popper.current?.destroy();
    popper.current = null;
  }, []);

  useEffect(() => {
    if (!isOpen || popper.current || !triggerRef || !contentRef) return;
    popper.current = createPopper(triggerRef, contentRef, {
      placement,
      strategy,
      modifiers: [{ name: 'offset', options: { offset: [0, gutter] } }, ...(popperModifiers ?? [])],
    });
    // The panel is positioned synchronously, or focusing it below would scroll to where it was before.
    popper.current.forceUpdate();
  }, [isOpen, triggerRef, contentRef, placement, strategy, gutter, popperModifiers]);

  // A list that is loaded meanwhile makes the panel higher, maybe too high for its side of the trigger.
  useEffect(() => {
    if (!isOpen || !contentRef) return;
    const observer = new ResizeObserver(() => void popper.current?.update());
    observer.observe(contentRef);
    return () => observer.disconnect();
  }, [isOpen, contentRef]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: the positioner belongs to these two elements.
  useEffect(() => destroyPopper, [triggerRef, contentRef, destroyPopper]);

  useEffect(() => {
    if (!isToggledOpen) return;
    focusElement(initialFocusRef ?? contentRef);
    void popper.current?.update();
  }, [isToggledOpen, initialFocusRef, contentRef]);

  useFocusLeave({
    referenceElement: contentRef,
    isDisabled: !isToggledOpen || !returnFocusOnClose,
    onFocusLeave: () => triggerRef?.focus({ preventScroll: true }),
  });

  const context = useMemo(
    () => ({
      isOpen,
      togglePopover,
      setTriggerRef,
      setContentRef,
      onCloseTransitionEnd: destroyPopper,
      usePortal,
      isLazy,
      triggerRef,
      contentRef,
    }),
    [isOpen, togglePopover, destroyPopper, usePortal, isLazy, triggerRef, contentRef],
  );
  return <PopoverContext value={context}>{children}</PopoverContext>;
}

Popover.Trigger = PopoverTrigger;
Popover.Content = PopoverContent;
