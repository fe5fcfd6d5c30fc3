import type { ReactNode } from 'react';
import { ConfigurableList } from '#ui/configurable-list/ConfigurableList.tsx';
import styles from './SalesListLayout.module.css';

export const SalesListLayout = ({ children }: { children: ReactNode }) => (
  <ConfigurableList overflowYHidden className={styles.page}>
    {children}
  </ConfigurableList>
);
