import { classNames } from '#ui/classNames.ts';
import styles from './CategoryIconSmall.module.css';

/** Stands for one of the user's numbers by its colour. */
export const CategoryIconSmall = ({ color, className }: { color: string; className?: string }) => (
  <span className={classNames(styles.dot, className)} style={{ backgroundColor: color }} />
);
