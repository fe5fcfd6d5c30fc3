import type { ComponentProps, ReactNode } from 'react';
import { Checkbox } from '../checkbox/Checkbox.tsx';
import { classNames } from '../classNames.ts';
import styles from './DropdownCheckboxItem.module.css';
import { PopoverItemBase } from './PopoverItemBase.tsx';

type Props = Omit<ComponentProps<'div'>, 'onChange'> & {
  isChecked: boolean;
  onChange: (isChecked: boolean) => void;
  isIndeterminate?: boolean;
  isDisabled?: boolean;
  icon?: ReactNode;
  rightElement?: ReactNode;
};

/** A row of a list in which several can be chosen. */
export function DropdownCheckboxItem({
  isChecked,
  onChange,
  isIndeterminate = false,
  isDisabled = false,
  icon,
  rightElement,
  children,
  className,
  ref,
  ...others
}: Props) {
  return (
    <PopoverItemBase
      as="div"
      {...others}
      rowRef={ref}
      isDisabled={isDisabled}
      className={classNames(styles.item, className)}
    >
      <Checkbox
        colorScheme="black"
        checked={isChecked}
        indeterminate={isIndeterminate}
        disabled={isDisabled}
        onChange={(event) => onChange(event.target.checked)}
        className={styles.checkbox}
        textClassName={styles.text}
      >
        {icon && <span className={styles.icon}>{icon}</span>}
        <span className={styles.label}>{children}</span>
      </Checkbox>
      {rightElement}
    </PopoverItemBase>
  );
}
DropdownCheckboxItem.displayName = 'DropdownCheckboxItem';
