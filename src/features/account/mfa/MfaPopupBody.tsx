import type { ReactNode } from 'react';
import styles from './MfaPopupBody.module.css';

type Props = { illustration?: ReactNode; children: ReactNode };

/** What stands between the title and the actions of a two-factor dialog. */
export const MfaPopupBody = ({ illustration, children }: Props) => (
  <div className={styles.body}>
    {illustration && <div className={styles.illustration}>{illustration}</div>}
    {children}
  </div>
);
