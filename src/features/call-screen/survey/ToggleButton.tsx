import type { ReactNode } from 'react';
import styles from './ToggleButton.module.css';

type Props = { children: ReactNode; isSelected: boolean; onClick: () => void };

export const ToggleButton = ({ children, isSelected, onClick }: Props) => (
  <button type="button" aria-pressed={isSelected} className={styles.button} onClick={onClick}>
    {children}
  </button>
);
