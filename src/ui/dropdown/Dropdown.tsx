import type { ComponentProps } from 'react';
import { classNames } from '../classNames.ts';
import { Portal } from '../popover/Portal.tsx';
import styles from './Dropdown.module.css';

export type DropdownProps = ComponentProps<'div'> & { isOpen: boolean; usePortal?: boolean };

/** The floating list of a select or an autocomplete. Closed, it keeps its rows, so that it can fade out. */
export function Dropdown({ isOpen, usePortal = false, className, ...others }: DropdownProps) {
  const list = <div {...others} className={classNames(styles.dropdown, isOpen && styles.open, className)} />;
  return usePortal ? <Portal id="dropdown-portal">{list}</Portal> : list;
}
