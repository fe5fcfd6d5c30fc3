/*
 * Renders a form's button with an icon before its label, in a consumer or a business look.
 */
import type { ComponentProps } from 'react';
import { testIdProps } from '#core/testIds.ts';
import { classNames } from '#ui/classNames.ts';
import { IconCommon } from '../icon/IconCommon.tsx';
import { IconName } from '../icon/IconName.ts';
import styles from './ButtonFormIconText.module.css';

type Props = Pick<ComponentProps<'button'>, 'onClick' | 'children' | 'className'> & {
  iconName?: IconName;
  /**
   * Changes nothing but the styling, by adding the business class.
   */
  isUserB2B?: boolean;
  propTestId?: string;
};

/** Adds something to a form. */
export function ButtonFormIconText({
  iconName = IconName.ADD,
  isUserB2B = false,
  className,
  propTestId = '',
  children,
  ...others
}: Props) {
  // The button sits in forms, where one without `type="button"` would submit on click.
  return (
    <button
      type="button"
      {...others}
      {...testIdProps(propTestId)}
      className={classNames(styles.button, isUserB2B && styles.business, className)}
    >
      <IconCommon name={iconName} />
      {children}
    </button>
  );
}
