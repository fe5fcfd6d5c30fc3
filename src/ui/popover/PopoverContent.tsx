import type { ComponentProps, TransitionEvent } from 'react';
import { classNames } from '../classNames.ts';
import { useMergedRefs } from '../refs.ts';
import styles from './PopoverContent.module.css';
import { usePopoverContext } from './PopoverContext.ts';
import { Portal } from './Portal.tsx';

/** The panel. It stays in the page while closed, so that it can fade out, and takes neither a click nor the focus then. */
export function PopoverContent({ children, className, ref, onTransitionEnd, ...props }: ComponentProps<'div'>) {
  const { isOpen, isLazy, usePortal, setContentRef, onCloseTransitionEnd } = usePopoverContext();

  const onTransitionEndOfPanel = (event: TransitionEvent<HTMLDivElement>) => {
    onTransitionEnd?.(event);
    if (!isOpen && event.target === event.currentTarget) onCloseTransitionEnd();
  };

  const panel = (
    <div
      role="dialog"
      tabIndex={-1}
      inert={!isOpen}
      {...props}
      ref={useMergedRefs(ref, setContentRef)}
      className={classNames(styles.panel, isOpen && styles.open, className)}
      onTransitionEnd={onTransitionEndOfPanel}
    >
      {(isOpen || !isLazy) && children}
    </div>
  );
  return usePortal ? <Portal id="popover-portal">{panel}</Portal> : panel;
}

PopoverContent.displayName = 'PopoverContent';
