/*
 * Wraps the input in its label, so that a press on the text chooses it without any id.
 */
import type { ComponentProps } from 'react';
import { classNames } from '../classNames.ts';
import styles from './Radio.module.css';

type Props = ComponentProps<'input'> & { colorScheme?: 'black' | 'b2b' | 'b2c' };

/** A radio button with its label. Other properties go to the input. */
export function Radio({ colorScheme = 'black', disabled = false, className, children, ...others }: Props) {
  // The caller's className goes to the label, not to the input. As type stands before the spread,
  // a type from the caller would replace it.
  return (
    <label className={classNames(styles.label, disabled && styles.disabled, className)}>
      <input
        data-testid="radio"
        disabled={disabled}
        type="radio"
        {...others}
        className={classNames(styles.circle, styles[colorScheme])}
      />
      {children && <span>{children}</span>}
    </label>
  );
}
Radio.displayName = 'Radio';
