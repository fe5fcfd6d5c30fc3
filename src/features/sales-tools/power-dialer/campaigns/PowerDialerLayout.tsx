/*
 * Wraps the content of a power dialer page in the shared list frame, with vertical overflow hidden
 * and its own page style.
 */
import type { ReactNode } from 'react';
import { ConfigurableList } from '#ui/configurable-list/ConfigurableList.tsx';
import styles from './PowerDialerLayout.module.css';

export const PowerDialerLayout = ({ children }: { children: ReactNode }) => (
  <ConfigurableList overflowYHidden className={styles.page}>
    {children}
  </ConfigurableList>
);
