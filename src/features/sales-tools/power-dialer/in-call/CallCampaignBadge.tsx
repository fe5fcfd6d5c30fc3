/*
 * Marks a call that belongs to a power dialer session with a small icon, whose tooltip names the
 * campaign. Outside the calling state it draws nothing.
 */
import { useIntl } from 'react-intl';
import { CampaignIcon } from '#components/campaign-icons/campaignIcons.ts';
import { usePowerDialerSessionState } from '#core/power-dialer/phase.ts';
import { PowerDialerSessionState } from '#core/power-dialer/types.ts';
import { Tooltip } from '#ui/tooltip/Tooltip.tsx';
import styles from './inCall.module.css';

export function CallCampaignBadge() {
  const { formatMessage } = useIntl();
  const phase = usePowerDialerSessionState();
  // Comes after the hooks, which have to run on each render. It also narrows `phase` to the state
  // that has a campaign name.
  if (phase.status !== PowerDialerSessionState.CALLING) return null;

  // Used twice, as the tooltip's content and as the label of the icon, which has no text of its
  // own.
  const text = `${formatMessage({ id: 'Features.PowerDialer.Call.tooltip_campaign' })} ${phase.campaignName}`;
  return (
    <Tooltip
      content={<span data-testid="power-dialer-call-campaign-name">{text}</span>}
      size="small"
      placement="top-start"
      gutter={5}
      usePortal
      referenceClassName={styles.icon}
    >
      <span role="img" aria-label={text} className={styles.icon}>
        <CampaignIcon color="b2b-green" size="small" />
      </span>
    </Tooltip>
  );
}
