import type { ReactNode } from 'react';
import styles from './CampaignBadge.module.css';

type Props = { icon: ReactNode; testId: string; children: ReactNode };

/** Takes the place of a card's button, and has the same height. */
export const CampaignBadge = ({ icon, testId, children }: Props) => (
  <div data-testid={testId} className={styles.badge}>
    {icon}
    {children}
  </div>
);
