/*
 * Holds the place of the cards with three skeletons, whose numbers serve only as React keys.
 */
import { LoadingSkeleton } from '#components/loading-skeleton/LoadingSkeleton.tsx';
import { classNames } from '#ui/classNames.ts';
import styles from './CategoryListLoading.module.css';

export const CategoryListLoading = ({ isMinimized }: { isMinimized: boolean }) =>
  [1, 2, 3].map((place) => (
    <LoadingSkeleton key={place} className={classNames(styles.root, isMinimized && styles.isMinimized)} />
  ));
