/*
 * Defines the alert and the names of its looks. Each name is both a constant object and the union
 * of that object's values, so a caller may write `AlertSize.SMALL` or `'small'`.
 */
import type { ComponentProps } from 'react';
import { classNames } from '../classNames.ts';
import styles from './Alert.module.css';

export const AlertColorScheme = { DANGER: 'danger', WARNING: 'warning', SUCCESS: 'success' } as const;
export type AlertColorScheme = (typeof AlertColorScheme)[keyof typeof AlertColorScheme];

export const AlertVariant = { SOLID: 'solid', TRANSLUCENT: 'translucent' } as const;
export type AlertVariant = (typeof AlertVariant)[keyof typeof AlertVariant];

export const AlertSize = { DEFAULT: 'default', SMALL: 'small' } as const;
export type AlertSize = (typeof AlertSize)[keyof typeof AlertSize];

/**
 * Colour scheme and variant have no default and must be given; only the size may be left out.
 */
type Props = ComponentProps<'div'> & { colorScheme: AlertColorScheme; variant: AlertVariant; size?: AlertSize };

/** A message inside a form or dialog, read out when it appears. */
export function Alert({ colorScheme, variant, size = AlertSize.DEFAULT, className, ...others }: Props) {
  // The role comes before the caller's props and can be replaced, while the caller's class is
  // added to the alert's own.
  return (
    <div
      role="alert"
      {...others}
      className={classNames(styles.alert, styles[variant], styles[colorScheme], styles[size], className)}
    />
  );
}
