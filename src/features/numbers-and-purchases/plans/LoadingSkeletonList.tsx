import { LoadingSkeleton } from '#components/loading-skeleton/LoadingSkeleton.tsx';
import styles from './LoadingSkeletonList.module.css';

/** Holds the place of a short list of cards. The first is lower when its card will have a single line. */
export const LoadingSkeletonList = ({ hasLowFirstRow = false }) => (
  <div className={styles.list} aria-busy="true">
    <LoadingSkeleton className={hasLowFirstRow ? styles.lowRow : styles.row} />
    <LoadingSkeleton className={styles.row} />
    <LoadingSkeleton className={styles.row} />
  </div>
);
