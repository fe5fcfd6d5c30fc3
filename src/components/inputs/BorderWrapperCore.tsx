import type { ComponentProps } from 'react';
import { classNames } from '#ui/classNames.ts';
import styles from './BorderWrapperCore.module.css';

type Props = Pick<ComponentProps<'div'>, 'children' | 'className' | 'onMouseOver' | 'onMouseLeave'> & {
  hasFocus?: boolean;
  hasHover?: boolean;
  isEmpty?: boolean;
  isDisabled?: boolean;
  hasError?: boolean;
};

/** The frame of a field. It holds an input or whatever else is to look like one. */
export function BorderWrapperCore({
  hasFocus = false,
  hasHover = false,
  isEmpty = false,
  isDisabled = false,
  hasError = false,
  className,
  ...others
}: Props) {
  return (
    <div
      {...others}
      className={classNames(
        styles.frame,
        isEmpty && styles.isEmpty,
        hasHover && styles.hasHover,
        hasFocus && styles.hasFocus,
        isDisabled && styles.isDisabled,
        hasError && styles.hasError,
        className,
      )}
    />
  );
}
