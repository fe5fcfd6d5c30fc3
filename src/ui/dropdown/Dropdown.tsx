import type { ComponentProps } from 'react';
import { classNames } from '../classNames.ts';
import { Portal } from '../popover/Portal.tsx';
import styles from './Dropdown.module.css';

export type DropdownProps = ComponentProps<'div'> & { isOpen: boolean; usePortal?: boolean };

/** The floating list of a select or an autocomplete. Closed, it keeps its rows, so that it can fade out. */
export function Dropdown({ isOpen, usePortal = false, className, style, children, ...others }: DropdownProps) {
  const maxHeight = typeof style?.maxHeight === 'number' ? `${style.maxHeight}px` : (style?.maxHeight ?? '405px');
  const list = (
    <div
      {...others}
      inert={!isOpen}
      className={classNames(styles.dropdown, isOpen && styles.open, className)}
      // The positioner tells how much room there is in the window.
      style={{ ...style, maxHeight: `min(${maxHeight}, var(--dropdown-room, 100vh))` }}
    >
      {children}
    </div>
  );
  return usePortal ? <Portal id="dropdown-portal">{list}</Portal> : list;
}
