import { classNames } from '#ui/classNames.ts';
import styles from './LoadingSkeleton.module.css';

/** Holds the place of what is being loaded; `className` gives it its size. */
export const LoadingSkeleton = ({ className }: { className?: string }) => (
  <div className={classNames(styles.skeleton, className)} />
);
