/*
 * Renders an icon followed by whatever content it is given. The three class props are added to the
 * module's own classes on the outer box, the icon and the body, so a caller can adjust one part
 * without replacing its base styles.
 */
import type { ReactNode } from 'react';
import { classNames } from '#ui/classNames.ts';
import { IconCommon } from '../icon/IconCommon.tsx';
import { IconName } from '../icon/IconName.ts';
import { IconSize } from '../icon/IconSize.ts';
import styles from './Info.module.css';

type Props = {
  children: ReactNode;
  iconName?: IconName;
  iconSize?: IconSize;
  className?: string;
  classNameIcon?: string;
  classNameBody?: string;
};

/** A quiet note under what it explains. */
export function Info({
  children,
  iconName = IconName.INFO_OUTLINED,
  iconSize = IconSize.DEFAULT,
  className,
  classNameIcon,
  classNameBody,
}: Props) {
  return (
    <div className={classNames(styles.info, className)}>
      <IconCommon name={iconName} size={iconSize} className={classNames(styles.icon, classNameIcon)} />
      <div className={classNames(styles.body, classNameBody)}>{children}</div>
    </div>
  );
}
