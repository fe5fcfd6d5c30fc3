/*
 * Renders a page's main action as a button with an icon, a text or both. The options are
 * translated into CSS classes and the disabled state, and the remaining props go to the native
 * button, including its `ref`.
 */
import type { ComponentProps } from 'react';
import { testIdProps } from '#core/testIds.ts';
import { classNames } from '#ui/classNames.ts';
import { IconCommon } from '../icon/IconCommon.tsx';
import { IconName } from '../icon/IconName.ts';
import { IconSize } from '../icon/IconSize.ts';
import styles from './ButtonDashboard.module.css';
import { ButtonDashboardSize } from './ButtonDashboardSize.ts';

/**
 * Only `OUTLINED` adds a class; the default look is that of the plain button.
 */
export const ButtonDashboardVariant = { DEFAULT: 'default', OUTLINED: 'outlined' } as const;
export type ButtonDashboardVariant = (typeof ButtonDashboardVariant)[keyof typeof ButtonDashboardVariant];

type Props = Pick<ComponentProps<'button'>, 'onClick' | 'className' | 'title' | 'aria-label' | 'ref'> & {
  /** Without a text, give it an `aria-label`. */
  text?: string;
  /**
   * Needed for the spinner as well: a button without an icon shows no sign of loading besides
   * being disabled.
   */
  iconName?: IconName;
  size?: ButtonDashboardSize;
  variant?: ButtonDashboardVariant;
  isDisabled?: boolean;
  /**
   * Also disables the button, so a second click cannot repeat the action meanwhile.
   */
  isLoading?: boolean;
  propTestId?: string;
};

/** One of the main actions of a page. */
export function ButtonDashboard({
  text = '',
  iconName,
  size = ButtonDashboardSize.DEFAULT,
  variant = ButtonDashboardVariant.DEFAULT,
  isDisabled = false,
  isLoading = false,
  className,
  propTestId = '',
  ...others
}: Props) {
  // `type="button"` keeps a click from submitting a surrounding form, and `type` is not among the
  // accepted props.
  return (
    <button
      type="button"
      {...others}
      {...testIdProps(propTestId)}
      disabled={isDisabled || isLoading}
      className={classNames(
        styles.button,
        size === ButtonDashboardSize.LARGE && styles.large,
        text && styles.hasText,
        variant === ButtonDashboardVariant.OUTLINED && styles.outlined,
        className,
      )}
    >
      {iconName && <IconCommon name={isLoading ? IconName.SPINNER : iconName} size={IconSize.TINY} />}
      {text && <span>{text}</span>}
    </button>
  );
}
