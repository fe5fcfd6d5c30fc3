import type { ReactNode } from 'react';
import { Loading } from '#ui/loading/Loading.tsx';
import styles from './TranscriptionDetails.module.css';

/** Lays a spinner over what waits for an edit. The controls under it keep the focus. */
export const BusyArea = ({ isBusy, children }: { isBusy: boolean; children: ReactNode }) => (
  <div aria-busy={isBusy} className={styles.area}>
    {children}
    {isBusy && (
      <div className={styles.spinner}>
        <Loading size="medium" />
      </div>
    )}
  </div>
);
