import type { ComponentProps, ReactNode } from 'react';
import { classNames } from '../classNames.ts';
import { PopoverItemBase } from '../dropdown/PopoverItemBase.tsx';
import styles from './MenuItem.module.css';

export type MenuItemProps = ComponentProps<'button'> & {
  icon?: ReactNode;
  /** Given for one of several choices. Without it the item is a command. */
  isSelected?: boolean;
  colorScheme?: 'default' | 'destructive';
  testId?: string;
  /** Set by the menu for all its items. */
  size?: 'default' | 'small';
};

export function MenuItem({
  children,
  icon,
  isSelected,
  colorScheme = 'default',
  testId = 'menu-item',
  size = 'default',
  role = isSelected === undefined ? 'menuitem' : 'menuitemradio',
  className,
  ref,
  ...others
}: MenuItemProps) {
  return (
    <PopoverItemBase
      as="button"
      data-testid={testId}
      role={role}
      aria-checked={isSelected}
      tabIndex={0}
      {...others}
      rowRef={ref}
      isSelected={isSelected}
      className={classNames(styles.item, styles[size], styles[colorScheme], className)}
    >
      {icon && <span className={styles.icon}>{icon}</span>}
      {children}
    </PopoverItemBase>
  );
}
MenuItem.displayName = 'MenuItem';
