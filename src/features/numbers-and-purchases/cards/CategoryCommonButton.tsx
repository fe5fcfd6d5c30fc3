import type { ReactNode } from 'react';
import { classNames } from '#ui/classNames.ts';
import styles from './optionRow.module.css';

type Props = { title: ReactNode; onClick: () => void; children?: ReactNode };

/** A row of a card's options that is a button as a whole. */
export const CategoryCommonButton = ({ title, onClick, children }: Props) => (
  <button type="button" className={classNames(styles.row, styles.hasBorderTop)} onClick={onClick}>
    <span className={styles.text}>{title}</span>
    {children}
  </button>
);
