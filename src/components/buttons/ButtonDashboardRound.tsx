/*
 * Renders an action as an icon alone, with the same sizes and the same disabled and loading states
 * as `ButtonDashboard`. It takes no text, so its accessible name has to come from the caller.
 */
import type { ComponentProps } from 'react';
import { testIdProps } from '#core/testIds.ts';
import { classNames } from '#ui/classNames.ts';
import { IconCommon } from '../icon/IconCommon.tsx';
import { IconName } from '../icon/IconName.ts';
import { IconSize } from '../icon/IconSize.ts';
import styles from './ButtonDashboardRound.module.css';
import { ButtonDashboardSize } from './ButtonDashboardSize.ts';

type Props = Pick<ComponentProps<'button'>, 'onClick' | 'className' | 'aria-label' | 'ref'> & {
  /**
   * Without it the button is empty, even while loading, because the spinner only takes the place
   * of an icon.
   */
  iconName?: IconName;
  size?: ButtonDashboardSize;
  isDisabled?: boolean;
  /**
   * Swaps the icon for the spinner and blocks clicks until the parent clears it.
   */
  isLoading?: boolean;
  propTestId?: string;
};

/** A quick action beside what it is for: give it an `aria-label`. */
export function ButtonDashboardRound({
  iconName,
  size = ButtonDashboardSize.DEFAULT,
  isDisabled = false,
  isLoading = false,
  className,
  propTestId = '',
  ...others
}: Props) {
  return (
    <button
      type="button"
      {...others}
      {...testIdProps(propTestId)}
      disabled={isDisabled || isLoading}
      className={classNames(styles.button, size === ButtonDashboardSize.LARGE && styles.large, className)}
    >
      {iconName && <IconCommon name={isLoading ? IconName.SPINNER : iconName} size={IconSize.TINY} />}
    </button>
  );
}
