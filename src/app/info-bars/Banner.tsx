import type { ComponentProps } from 'react';
import { classNames } from '#ui/classNames.ts';
import styles from './Banner.module.css';

type Props = ComponentProps<'div'> & {
  colorScheme: 'brand-b2c' | 'brand-b2b' | 'destructive' | 'warning' | 'promo';
};

/** A bar across the window, read out when it appears. */
export const Banner = ({ colorScheme, className, ...others }: Props) => (
  <div role="alert" {...others} className={classNames(styles.banner, styles[colorScheme], className)} />
);
