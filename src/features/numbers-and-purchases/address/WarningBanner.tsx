import type { ComponentProps, ReactNode } from 'react';
import { IconCommon } from '#components/icon/IconCommon.tsx';
import { IconName } from '#components/icon/IconName.ts';
import { IconSize } from '#components/icon/IconSize.ts';
import { classNames } from '#ui/classNames.ts';
import styles from './WarningBanner.module.css';

type Props = ComponentProps<'div'> & { description?: string; action?: ReactNode };

export function WarningBanner({ title = '', description, action, className, children, ...others }: Props) {
  return (
    <div {...others} className={classNames(styles.root, className)}>
      <IconCommon name={IconName.WARNING} size={IconSize.LARGE} className={styles.icon} />
      <div className={styles.content}>
        <h2 className={styles.title}>{title}</h2>
        {description && <p className={styles.description}>{description}</p>}
        {children}
      </div>
      {action}
    </div>
  );
}
