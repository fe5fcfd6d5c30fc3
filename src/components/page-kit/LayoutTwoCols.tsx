import type { ReactNode } from 'react';
import styles from './LayoutTwoCols.module.css';

type Props = {
  /** Draws a column: give its outermost element the class, and its index as the key. */
  render: (columnIndex: number, className?: string) => ReactNode;
};

/** The list on the left, and what is chosen in it on the right. */
export const LayoutTwoCols = ({ render }: Props) => (
  <div className={styles.layout}>{[styles.left, styles.right].map((className, index) => render(index, className))}</div>
);
