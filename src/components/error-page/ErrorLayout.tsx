/*
 * Places the text before the illustration in one container, which is also the reading order.
 */
import type { ReactNode } from 'react';
import styles from './ErrorLayout.module.css';

export function ErrorLayout({ info, illustration }: { info: ReactNode; illustration: ReactNode }) {
  return (
    <div className={styles.page}>
      {info}
      {illustration}
    </div>
  );
}
