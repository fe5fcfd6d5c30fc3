import { LoadingSkeleton } from '#components/loading-skeleton/LoadingSkeleton.tsx';
import styles from './CreditCardLoading.module.css';

/** Holds the places of cards. The parent lays them out. */
export const CreditCardLoading = ({ skeletonCount }: { skeletonCount?: number }) =>
  Array.from({ length: skeletonCount || 2 }, (_, place) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: the skeletons have no ids, and never change their order.
    <LoadingSkeleton key={place} className={styles.card} />
  ));
