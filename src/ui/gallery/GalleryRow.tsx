import type { ReactNode } from 'react';
import styles from './GalleryRow.module.css';

type Props = {
  label?: string;
  /** Dark ground, for what is made to stand on it. */
  dark?: boolean;
  children: ReactNode;
};

export function GalleryRow({ label, dark = false, children }: Props) {
  return (
    <div className={styles.row}>
      {label && <p className={styles.label}>{label}</p>}
      <div className={styles.states} data-dark={dark}>
        {children}
      </div>
    </div>
  );
}
