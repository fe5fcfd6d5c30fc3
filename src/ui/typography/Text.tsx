/*
 * Renders text in the element the caller names, turning size, weight and letter spacing into
 * stylesheet classes.
 */
import type { ComponentProps, ElementType } from 'react';
import { classNames } from '../classNames.ts';
import styles from './Text.module.css';

type Props = ComponentProps<'p'> & {
  /** The element to render, such as "p". */
  type: ElementType;
  size?: 'x-large' | 'large' | 'medium' | 'small' | 'x-small';
  weight?: 'light' | 'regular' | 'medium' | 'bold';
  letterSpacing?: 'tight' | 'normal' | 'loose';
};

export function Text({
  type: Element,
  size,
  weight = 'regular',
  letterSpacing = 'normal',
  className,
  ...others
}: Props) {
  // The caller's className is taken out of the spread props, so it joins these classes and does
  // not replace them.
  return (
    <Element
      {...others}
      className={classNames(
        styles.text,
        size && styles[`size_${size}`],
        styles[`weight_${weight}`],
        styles[`spacing_${letterSpacing}`],
        className,
      )}
    />
  );
}
Text.displayName = 'Text';
