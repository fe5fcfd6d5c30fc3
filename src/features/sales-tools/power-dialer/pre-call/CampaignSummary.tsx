/*
 * Sums up where a prospect stands in a campaign: the campaign's name, the coming attempt out of
 * those allowed, and the earlier outcomes with the length of each call. All of it is derived from
 * the props. Nothing is fetched or stored here.
 */
import { FormattedMessage } from 'react-intl';
import { formatCallDuration } from '#core/calls/callDuration.ts';
import { dayjs } from '#core/dates.ts';
import { CALL_OUTCOME_COLOR_SCHEMES, CALL_OUTCOME_LABELS } from '#core/power-dialer/outcomes.ts';
import type { Prospect, ProspectPreviousOutcome } from '#core/power-dialer/types.ts';
import { Badge } from '#ui/badge/Badge.tsx';
import styles from './CampaignSummary.module.css';

/**
 * A length needs both ends, so a call that lacks either shows "N/A". The difference is in whole
 * seconds: from 10:00:00 to 10:01:05 it is 65.
 */
const formatDuration = ({ startTime, endTime }: ProspectPreviousOutcome) =>
  startTime && endTime
    ? formatCallDuration({ callDuration: dayjs(endTime).diff(startTime, 'second') }).callDurationAsFormatted
    : 'N/A';

export function CampaignSummary({ campaignName, prospect }: { campaignName: string; prospect: Prospect }) {
  // `callAttempts` is raised by one to number the attempt ahead: with 2 made of 5 allowed, the row
  // shows 3/5. An outcome without a value gets no badge, but keeps its row and its duration.
  const { callAttempts, maxCallAttempts, previousOutcomes } = prospect;
  return (
    <div className={styles.summary}>
      <h3 className={styles.name}>{campaignName}</h3>
      <div className={styles.row}>
        <FormattedMessage id="Features.PowerDialer.PreCall.label_current_attempt" />
        <span data-testid="power-dialer-pre-call-attempt" className={styles.value}>
          {callAttempts + 1}/{maxCallAttempts}
        </span>
      </div>
      {previousOutcomes.length > 0 && (
        <div data-testid="power-dialer-pre-call-previous-outcomes">
          <FormattedMessage id="Features.PowerDialer.PreCall.label_previous_outcomes" />
          <ol className={styles.outcomes}>
            {previousOutcomes.map((outcome, index) => (
              <li key={outcome.id ?? index} className={styles.row}>
                {outcome.value && (
                  <Badge variant="ghost" colorScheme={CALL_OUTCOME_COLOR_SCHEMES[outcome.value]}>
                    <FormattedMessage id={CALL_OUTCOME_LABELS[outcome.value]} />
                  </Badge>
                )}
                <span className={styles.value}>{formatDuration(outcome)}</span>
              </li>
            ))}
          </ol>
        </div>
      )}
    </div>
  );
}
