/*
 * Renders a short label with an optional icon, its look put together from style classes named
 * after the props.
 */
import type { ComponentProps, ReactNode } from 'react';
import { classNames } from '../classNames.ts';
import styles from './Badge.module.css';

/**
 * Each name is used as a key into the style module, so a new scheme needs a class of the same name
 * there.
 */
export type BadgeColorScheme =
  | 'black'
  | 'grey'
  | 'grey-dark'
  | 'b2b-green'
  | 'b2b-blue'
  | 'raspberry-red'
  | 'pumpkin-yellow'
  | 'lime-green'
  | 'emerald-green'
  | 'forest-green'
  | 'crystal-blue'
  | 'cornflower-blue'
  | 'purple-violet'
  | 'hr-pink'
  | 'category-yellow'
  | 'category-orange'
  | 'category-red'
  | 'category-green'
  | 'category-light-blue'
  | 'category-blue'
  | 'category-purple';

type Props = ComponentProps<'span'> & {
  icon?: ReactNode;
  size?: 'large' | 'small';
  variant?: 'outline' | 'ghost' | 'solid';
  colorScheme?: BadgeColorScheme;
};

/**
 * Only the size has a default. Without `variant` or `colorScheme` the matching class is left out.
 * Other props, `style` and `ref` among them, go to the outer span.
 */
export function Badge({ children, icon, size = 'large', variant, colorScheme, className, ...others }: Props) {
  return (
    <span
      {...others}
      className={classNames(
        styles.badge,
        variant && styles[variant],
        colorScheme && styles[colorScheme],
        styles[size],
        className,
      )}
    >
      {icon && <span className={styles.icon}>{icon}</span>}
      <span className={styles.text}>{children}</span>
    </span>
  );
}
Badge.displayName = 'Badge';
