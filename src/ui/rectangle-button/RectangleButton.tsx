import { type ComponentProps, createContext, type ReactNode, use } from 'react';
import { classNames } from '../classNames.ts';
import styles from './RectangleButton.module.css';

type Look = {
  variant?: 'branded' | 'white' | 'ghost';
  /** Without a scheme the button is grey. */
  colorScheme?: 'brand' | 'destructive' | 'black';
};

export type RectangleButtonProps = ComponentProps<'button'> &
  Look & {
    /** Highlights the button, for instance while its filter is set. */
    active?: boolean;
    iconLeft?: ReactNode;
    iconRight?: ReactNode;
    iconClassName?: string;
    iconLeftClassName?: string;
    iconRightClassName?: string;
    contentClassName?: string;
    testId?: string;
  };

/** Gives all buttons inside it one look, whatever their own says. */
export const RectangleButtonGroupContext = createContext<Look | null>(null);

/** A light button for filters, bulk actions and the menus of rows. */
export function RectangleButton({
  variant,
  colorScheme,
  active = false,
  iconLeft,
  iconRight,
  iconClassName,
  iconLeftClassName,
  iconRightClassName,
  contentClassName,
  testId = 'rectangle-button',
  className,
  children,
  ...others
}: RectangleButtonProps) {
  const look = { variant, colorScheme, ...use(RectangleButtonGroupContext) };
  return (
    <button
      type="button"
      data-testid={testId}
      {...others}
      className={classNames(
        styles.button,
        styles[look.variant ?? 'branded'],
        styles[look.colorScheme ?? 'neutral'],
        active && styles.active,
        className,
      )}
    >
      {iconLeft && (
        <span className={classNames(styles.icon, iconClassName, iconLeftClassName)} aria-hidden="true">
          {iconLeft}
        </span>
      )}
      {children && <span className={contentClassName}>{children}</span>}
      {iconRight && (
        <span className={classNames(styles.icon, iconClassName, iconRightClassName)} aria-hidden="true">
          {iconRight}
        </span>
      )}
    </button>
  );
}
RectangleButton.displayName = 'RectangleButton';
