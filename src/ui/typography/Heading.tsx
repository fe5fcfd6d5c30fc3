/*
 * Renders a heading whose element is chosen apart from its look, so an h2 can wear any of the
 * sizes.
 */
import type { ComponentProps, ElementType } from 'react';
import { classNames } from '../classNames.ts';
import styles from './Heading.module.css';

type Props = ComponentProps<'h2'> & {
  /** The element to render, such as "h2". */
  type: ElementType;
  size?: 'x-large' | 'large' | 'medium' | 'small' | 'x-small' | 'xx-small';
  weight?: 'light' | 'regular' | 'medium' | 'bold' | 'x-bold';
};

/**
 * Without a size no size class is set, while a missing weight counts as regular.
 */
export function Heading({ type: Element, size, weight = 'regular', className, ...others }: Props) {
  return (
    <Element
      {...others}
      className={classNames(styles.heading, size && styles[`size_${size}`], styles[`weight_${weight}`], className)}
    />
  );
}
Heading.displayName = 'Heading';
