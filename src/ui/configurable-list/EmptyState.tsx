import type { ReactNode } from 'react';
import styles from './EmptyState.module.css';

/** Stands in the scrolling area of a list that has nothing to show. */
export function EmptyState({ illustration, children }: { illustration: ReactNode; children: ReactNode }) {
  return (
    <div className={styles.root}>
      <div className={styles.illustration} aria-hidden="true">
        {illustration}
      </div>
      <div className={styles.message} role="status">
        {children}
      </div>
    </div>
  );
}
