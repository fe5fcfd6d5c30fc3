import type { ReactNode } from 'react';
import { testIdProps } from '#core/testIds.ts';
import { classNames } from '#ui/classNames.ts';
import styles from './FloatingButton.module.css';

type Props = { children: ReactNode; icon: ReactNode; onClick: () => void; className?: string; testId?: string };

/** Stands on the page itself, beside the cards. */
export const FloatingButton = ({ children, icon, onClick, className, testId }: Props) => (
  <button type="button" {...testIdProps(testId)} className={classNames(styles.button, className)} onClick={onClick}>
    {children}
    {icon}
  </button>
);
