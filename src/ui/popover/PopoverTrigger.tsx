/*
 * Clones the child instead of wrapping it, so no extra element gets into the layout, and registers
 * its element with the popover, which needs it for position and focus.
 */
import { type ComponentProps, cloneElement, type MouseEvent, type ReactElement } from 'react';
import { useMergedRefs } from '../refs.ts';
import { usePopoverContext } from './PopoverContext.ts';

type TriggerElementProps = ComponentProps<'button'>;

export type PopoverTriggerProps = Omit<TriggerElementProps, 'children' | 'ref'> & {
  children: ReactElement<TriggerElementProps>;
};

/** Makes its one child the trigger of the popover around it. */
export function PopoverTrigger({ children, onClick, ...props }: PopoverTriggerProps) {
  const { isOpen, togglePopover, setTriggerRef } = usePopoverContext();
  const ref = useMergedRefs(children.props.ref, setTriggerRef);

  // Props of the trigger replace those of the child, even `aria-expanded`, but `ref` and `onClick`
  // come last and combine both sides.
  return cloneElement(children, {
    'aria-expanded': isOpen,
    ...props,
    ref,
    onClick: (event: MouseEvent<HTMLButtonElement>) => {
      children.props.onClick?.(event);
      onClick?.(event);
      togglePopover();
    },
  });
}

PopoverTrigger.displayName = 'PopoverTrigger';
