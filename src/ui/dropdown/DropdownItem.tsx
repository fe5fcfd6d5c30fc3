import type { ComponentProps, KeyboardEvent, ReactNode } from 'react';
import { classNames } from '../classNames.ts';
import { clickOnEnterOrSpace } from '../clickOnEnterOrSpace.ts';
import styles from './DropdownItem.module.css';
import { PopoverItemBase } from './PopoverItemBase.tsx';

export type DropdownItemProps = ComponentProps<'div'> & {
  leftElement?: ReactNode;
  icon?: ReactNode;
  /** Stands at the right of the label, before `rightElement`. */
  addOn?: ReactNode;
  rightElement?: ReactNode;
  isSelected?: boolean;
  isDisabled?: boolean;
  /** Reached by the Tab key. */
  isFocusable?: boolean;
  /** Stays among the rows, takes no room and cannot be chosen. */
  isHidden?: boolean;
  size?: 'default' | 'small';
};

export function DropdownItem({
  children,
  leftElement,
  icon,
  addOn,
  rightElement,
  isSelected,
  isDisabled,
  isFocusable,
  isHidden,
  size = 'default',
  className,
  ref,
  onKeyDown,
  ...others
}: DropdownItemProps) {
  const onKeyDownOnRow = (event: KeyboardEvent<HTMLDivElement>) => {
    onKeyDown?.(event);
    if (!isDisabled) clickOnEnterOrSpace(event);
  };

  return (
    <PopoverItemBase
      as="div"
      role="button"
      tabIndex={isFocusable && !isHidden ? 0 : -1}
      {...others}
      rowRef={ref}
      onKeyDown={onKeyDownOnRow}
      aria-disabled={isDisabled}
      aria-hidden={isHidden}
      isSelected={isSelected}
      isDisabled={isDisabled}
      className={classNames(
        styles.item,
        isDisabled && styles.disabled,
        isHidden && styles.hidden,
        size === 'small' && styles.small,
        className,
      )}
    >
      {leftElement}
      {icon && <span className={styles.icon}>{icon}</span>}
      <span className={styles.label}>{children}</span>
      {addOn && <span className={styles.addOn}>{addOn}</span>}
      {rightElement}
    </PopoverItemBase>
  );
}
DropdownItem.displayName = 'DropdownItem';
