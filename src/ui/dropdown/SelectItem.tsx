import { classNames } from '../classNames.ts';
import { Tooltip, type TooltipProps } from '../tooltip/Tooltip.tsx';
import { DropdownItem, type DropdownItemProps } from './DropdownItem.tsx';
import styles from './SelectItem.module.css';

export type SelectItemProps = DropdownItemProps & {
  id: string;
  variant?: 'default' | 'radio';
  /** Explains the row in a tooltip. */
  tooltipProps?: TooltipProps;
};

/** An option of a `Select`; it also serves alone in the list of a popover. */
export function SelectItem({ variant = 'default', tooltipProps, isSelected, ...others }: SelectItemProps) {
  const item = (
    <DropdownItem
      leftElement={variant === 'radio' && <span className={classNames(styles.circle, isSelected && styles.selected)} />}
      {...others}
      isSelected={isSelected}
    />
  );
  if (!tooltipProps) return item;
  return (
    <Tooltip
      usePortal
      placement="left"
      {...tooltipProps}
      referenceClassName={classNames(styles.reference, tooltipProps.referenceClassName)}
    >
      {item}
    </Tooltip>
  );
}
SelectItem.displayName = 'SelectItem';
