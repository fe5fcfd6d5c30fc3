import type { ComponentProps } from 'react';
import { classNames } from '../classNames.ts';
import { useMergedRefs } from '../refs.ts';
import styles from './Checkbox.module.css';
import { useCheckboxState } from './useCheckboxState.ts';

type Props = ComponentProps<'input'> & {
  indeterminate?: boolean;
  colorScheme?: 'brand' | 'b2b' | 'b2c' | 'black';
  variant?: 'default' | 'rounded';
  textSize?: 'medium' | 'large';
  textClassName?: string;
};

/** A checkbox with its label. Other properties go to the input. */
export function Checkbox({
  checked = false,
  indeterminate = false,
  disabled = false,
  className,
  children,
  colorScheme = 'brand',
  variant = 'default',
  textSize = 'medium',
  textClassName,
  ref,
  ...others
}: Props) {
  const input = useCheckboxState({ checked, indeterminate });

  return (
    <label className={classNames(styles.label, disabled && styles.disabled, className)}>
      <input
        data-testid="checkbox"
        {...others}
        ref={useMergedRefs(ref, input)}
        type="checkbox"
        disabled={disabled}
        className={classNames(styles.box, styles[variant], styles[colorScheme])}
      />
      {children && <span className={classNames(styles[textSize], textClassName)}>{children}</span>}
    </label>
  );
}
Checkbox.displayName = 'Checkbox';
