/*
 * Lays out a navigation area for the children and, next to it, the optional action buttons.
 */
import type { ReactNode } from 'react';
import { classNames } from '#ui/classNames.ts';
import { SubHeaderActions } from './SubHeaderActions.tsx';
import styles from './SubHeaderCore.module.css';

/**
 * Without hasActions, SubHeaderActions is not mounted, so its hooks do not run either.
 */
type Props = { children: ReactNode; hasActions?: boolean; className?: string };

/** The bar above the communication pages. */
export const SubHeaderCore = ({ children, hasActions = false, className }: Props) => (
  <div className={classNames(styles.bar, className)}>
    <nav>{children}</nav>
    {hasActions && <SubHeaderActions />}
  </div>
);
