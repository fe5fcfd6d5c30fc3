import type { ReactNode } from 'react';
import styles from './Heading.module.css';

type Props = { children: ReactNode; id?: string };

/** The title of a section of the dialog. */
export const Heading = ({ children, id }: Props) => (
  <h2 id={id} className={styles.heading}>
    {children}
  </h2>
);
