import { FormattedNumber } from 'react-intl';
import { LoadingSkeleton } from '#components/loading-skeleton/LoadingSkeleton.tsx';
import styles from './CreditsDisplay.module.css';

/** `null` stands for a balance that is not known yet. */
export const CreditsDisplay = ({ credits }: { credits: number | null }) =>
  credits === null ? (
    <LoadingSkeleton className={styles.loadingSkeleton} />
  ) : (
    <span className={styles.root}>
      <FormattedNumber value={credits} useGrouping={false} />
    </span>
  );
