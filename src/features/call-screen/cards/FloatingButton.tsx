import type { ReactNode } from 'react';
import styles from './FloatingButton.module.css';

type Props = { children: ReactNode; icon: ReactNode; onClick: () => void; testId: string };

/** Stands on the page itself, beside the cards. */
export const FloatingButton = ({ children, icon, onClick, testId }: Props) => (
  <button type="button" data-testid={testId} className={styles.button} onClick={onClick}>
    {children}
    {icon}
  </button>
);
