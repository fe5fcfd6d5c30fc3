/*
 * Renders a button styled as text, passing all native button props on.
 */
import type { ComponentProps } from 'react';
import { classNames } from '#ui/classNames.ts';
import styles from './TextButton.module.css';

type Props = ComponentProps<'button'> & { size?: 'small' };

/** A light action that reads like a text. */
export function TextButton({ children, size, className, ...others }: Props) {
  // The props are spread last, so a caller can replace `type`, for instance with `submit`.
  return (
    <button type="button" className={classNames(styles.button, size && styles[size], className)} {...others}>
      <span className={styles.label}>{children}</span>
    </button>
  );
}
