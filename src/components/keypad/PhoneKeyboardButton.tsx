/*
 * Renders one key that hands a value to its owner. A key with a second value times the press
 * through useKeyPress, while any other key uses a plain click.
 */
import type { ComponentProps } from 'react';
import { classNames } from '#ui/classNames.ts';
import styles from './PhoneKeyboardButton.module.css';
import { useKeyPress } from './useKeyPress.ts';

type Props = Omit<ComponentProps<'button'>, 'value' | 'onClick'> & {
  value: string;
  /** Stands small under the value; a long press gives it. */
  longPressValue?: string;
  /**
   * In milliseconds: a press of 450 is long with 400, but short with the default 500.
   */
  longPressThreshold?: number;
  onClick?: (value: string) => void;
  size?: 's' | 'm';
};

export function PhoneKeyboardButton({
  value,
  longPressValue = '',
  longPressThreshold = 500,
  onClick,
  size = 'm',
  className,
  ...others
}: Props) {
  // Hooks must run in every render, so this is called even for a key that then leaves the handlers
  // unused.
  const pressHandlers = useKeyPress({
    onShortPress: () => value && onClick?.(value),
    onLongPress: () => onClick?.(longPressValue),
    thresholdMs: longPressThreshold,
  });
  return (
    <button
      type="button"
      className={classNames(styles.key, styles[size], className)}
      {...(longPressValue ? pressHandlers : { onClick: () => onClick?.(value) })}
      {...others}
    >
      <span>{value}</span>
      {longPressValue && <span className={styles.longPressValue}>{longPressValue}</span>}
    </button>
  );
}
