import type { ReactNode } from 'react';
import { classNames } from '#ui/classNames.ts';
import styles from './SubHeaderCore.module.css';

type Props = { children: ReactNode; className?: string };

/** The bar above the communication pages. */
export const SubHeaderCore = ({ children, className }: Props) => (
  <nav className={classNames(styles.bar, className)}>{children}</nav>
);
