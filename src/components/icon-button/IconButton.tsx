/*
 * Wraps a single `IconCommon` in a native button. What the component does not handle itself, such
 * as `onClick` or `aria-label`, goes straight to the `button` element.
 */
import type { ComponentProps } from 'react';
import { testIdProps } from '#core/testIds.ts';
import { classNames } from '#ui/classNames.ts';
import { IconCommon } from '../icon/IconCommon.tsx';
import { IconName } from '../icon/IconName.ts';
import { IconSize } from '../icon/IconSize.ts';
import styles from './IconButton.module.css';

/**
 * `disabled` is left out so that `isDisabled` is the one way to switch the button off, and
 * `children` because the icon is the whole content.
 */
type Props = Omit<ComponentProps<'button'>, 'disabled' | 'children'> & {
  iconName?: IconName;
  iconSize?: IconSize;
  isDisabled?: boolean;
  propTestId?: string;
};

/** An icon that can be pressed, with no ground or border of its own: give it an `aria-label`. */
export function IconButton({
  iconName = IconName.CALL,
  iconSize = IconSize.DEFAULT,
  isDisabled = false,
  propTestId = '',
  className,
  ...others
}: Props) {
  // The order of the attributes decides which wins. `type` stands before the spread, so the button
  // does not submit a form unless the caller passes `type="submit"`; `disabled` stands after it
  // and cannot be overridden from `others`.
  return (
    <button
      type="button"
      {...others}
      {...testIdProps(propTestId)}
      disabled={isDisabled}
      className={classNames(styles.button, className)}
    >
      <IconCommon name={iconName} size={iconSize} />
    </button>
  );
}
