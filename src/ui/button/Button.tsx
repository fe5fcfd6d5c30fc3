/*
 * Renders a native button with optional icons and a busy state. Some attributes are defaults that
 * callers may replace, while the disabled state and the classes are worked out here from the
 * props.
 */
import type { ComponentProps, ReactNode } from 'react';
import { classNames } from '../classNames.ts';
import { Loading } from '../loading/Loading.tsx';
import styles from './Button.module.css';

export type ButtonColorScheme =
  | 'brand'
  | 'brand-b2b'
  | 'brand-b2c'
  | 'brand-b2b-nav'
  | 'brand-b2c-nav'
  | 'destructive'
  | 'black'
  | 'white'
  | 'warning'
  | 'crystal-blue'
  | 'mint-green'
  | 'purple-violet';

export type ButtonProps = ComponentProps<'button'> & {
  colorScheme?: ButtonColorScheme;
  variant?: 'solid' | 'outline' | 'ghost';
  size?: 'small' | 'medium' | 'large';
  /** A spinner replaces the label, and clicks are ignored. */
  loading?: boolean;
  iconLeft?: ReactNode;
  iconRight?: ReactNode;
  /**
   * Gives way to a `data-testid` passed directly, because the caller's props are spread after it.
   */
  testId?: string;
};

export function Button({
  children,
  colorScheme = 'brand',
  variant = 'solid',
  size = 'medium',
  loading = false,
  disabled,
  iconLeft,
  iconRight,
  testId = 'button',
  className,
  ...others
}: ButtonProps) {
  // The explicit type keeps a button in a form from submitting it, unless the caller asks for
  // "submit". `|| undefined` removes an attribute altogether, where false would be written out as
  // the text "false". While loading, the content stays in place beside the spinner, which holds
  // the width and the accessible name; the spinner and icons are hidden from assistive technology.
  return (
    <button
      type="button"
      data-testid={testId}
      data-main-action={variant === 'solid' || undefined}
      aria-busy={loading || undefined}
      {...others}
      disabled={disabled || loading}
      className={classNames(styles.button, styles[variant], styles[colorScheme], styles[size], className)}
    >
      {loading && (
        <span className={styles.spinner} aria-hidden="true">
          <Loading
            data-testid="button-loading-spinner"
            size={size}
            strokeColor={variant === 'solid' ? 'light' : 'dark'}
          />
        </span>
      )}
      <span className={styles.content}>
        {iconLeft && (
          <span className={styles.icon} aria-hidden="true">
            {iconLeft}
          </span>
        )}
        {children}
        {iconRight && (
          <span className={styles.icon} aria-hidden="true">
            {iconRight}
          </span>
        )}
      </span>
    </button>
  );
}
Button.displayName = 'Button';
