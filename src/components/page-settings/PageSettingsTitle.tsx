import type { ReactNode } from 'react';
import { classNames } from '#ui/classNames.ts';
import styles from './PageSettingsTitle.module.css';

type Props = { children: ReactNode; className?: string };

/** The title of one section of a settings page. */
export const PageSettingsTitle = ({ children, className }: Props) => (
  <h2 className={classNames(styles.title, className)}>{children}</h2>
);
