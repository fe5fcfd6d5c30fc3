/*
 * Draws the icon of a priority in that priority's colour.
 */
import type { CampaignPriority } from '#core/power-dialer/types.ts';
import { CAMPAIGN_PRIORITY_ICONS } from '../icons.ts';
import styles from './priorityColors.module.css';

export function PriorityIcon({ priority }: { priority: CampaignPriority }) {
  // The capital letter is needed: JSX would take a lowercase name for an HTML tag.
  const Icon = CAMPAIGN_PRIORITY_ICONS[priority];
  return <Icon size="small" className={styles[priority]} />;
}
