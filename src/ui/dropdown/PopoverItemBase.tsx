import type { ComponentProps, ElementType } from 'react';
import { classNames } from '../classNames.ts';
import styles from './PopoverItemBase.module.css';

type Props<Tag extends ElementType> = Omit<ComponentProps<Tag>, 'ref'> & {
  as: Tag;
  isSelected?: boolean;
  isDisabled?: boolean;
  rowRef?: ComponentProps<Tag>['ref'];
};

/** The look that the rows of all lists share. */
export function PopoverItemBase<Tag extends ElementType>({
  as,
  isSelected = false,
  isDisabled = false,
  rowRef,
  className,
  ...others
}: Props<Tag>) {
  const Row: ElementType = as;
  return (
    <Row
      type={as === 'button' ? 'button' : undefined}
      {...others}
      ref={rowRef}
      className={classNames(styles.row, isSelected && styles.selected, isDisabled && styles.disabled, className)}
    />
  );
}
PopoverItemBase.displayName = 'PopoverItemBase';
