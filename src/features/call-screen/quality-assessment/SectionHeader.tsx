import type { ReactNode } from 'react';
import { classNames } from '#ui/classNames.ts';
import styles from './SectionHeader.module.css';

type Props = {
  icon: ReactNode;
  iconColorScheme?: 'default' | 'orange' | 'red' | 'blue' | 'darkGreen' | 'purple';
  title: ReactNode;
  subtitle?: ReactNode;
  statuses?: ReactNode;
};

export const SectionHeader = ({ icon, iconColorScheme = 'default', title, subtitle, statuses }: Props) => (
  <div className={styles.header}>
    <span className={classNames(styles.icon, styles[iconColorScheme])}>{icon}</span>
    <div className={styles.titles}>
      {title}
      {subtitle && <div className={styles.subtitle}>{subtitle}</div>}
    </div>
    {statuses}
  </div>
);

/** Puts three blinking dots behind a text. */
export const LoadingEllipsis = ({ children }: { children: ReactNode }) => (
  <span className={styles.ellipsis}>{children}</span>
);
