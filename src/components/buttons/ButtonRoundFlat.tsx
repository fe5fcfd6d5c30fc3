/*
 * Renders a small round button that holds nothing but an icon. Icon, size and colour are passed
 * through to `IconCommon`, the rest to the native button.
 */
import type { ComponentProps } from 'react';
import { testIdProps } from '#core/testIds.ts';
import { classNames } from '#ui/classNames.ts';
import type { IconColor } from '../icon/IconColor.ts';
import { IconCommon } from '../icon/IconCommon.tsx';
import { IconName } from '../icon/IconName.ts';
import { IconSize } from '../icon/IconSize.ts';
import styles from './ButtonRoundFlat.module.css';

type Props = Pick<ComponentProps<'button'>, 'onClick' | 'className' | 'aria-label' | 'ref'> & {
  /**
   * The basket is shown if none is given, so a bare button reads as removal.
   */
  iconName?: IconName;
  iconSize?: IconSize;
  /**
   * Left undefined, the choice of colour is up to `IconCommon`.
   */
  iconColor?: IconColor;
  propTestId?: string;
};

/** An icon on a grey circle: give it an `aria-label`. */
export function ButtonRoundFlat({
  iconName = IconName.BASKET,
  iconSize = IconSize.TINY,
  iconColor,
  className,
  propTestId = '',
  ...others
}: Props) {
  return (
    <button type="button" {...others} {...testIdProps(propTestId)} className={classNames(styles.button, className)}>
      <IconCommon name={iconName} size={iconSize} iconColor={iconColor} />
    </button>
  );
}
