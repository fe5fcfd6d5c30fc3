import type { ReactNode } from 'react';
import { classNames } from '#ui/classNames.ts';
import styles from './PageSettingsWrapper.module.css';

type Props = { children: ReactNode; className?: string };

/** The frame of a settings page; its children are the page's sections. */
export const PageSettingsWrapper = ({ children, className }: Props) => (
  <div className={classNames(styles.panel, className)}>
    <div className={styles.sections}>{children}</div>
  </div>
);
