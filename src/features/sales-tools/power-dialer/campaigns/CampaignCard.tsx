/*
 * Shows one campaign as a list item: name, optional description, priority, number of prospects,
 * progress and the action at the bottom. It holds no state, and passes the whole campaign and
 * `isDisabled` down to the action, which decides what to offer.
 */
import { memo } from 'react';
import { FormattedMessage, useIntl } from 'react-intl';
import { IconCommon } from '#components/icon/IconCommon.tsx';
import { IconName } from '#components/icon/IconName.ts';
import { IconSize } from '#components/icon/IconSize.ts';
import { InfoHint } from '#components/info-hint/InfoHint.tsx';
import { CAMPAIGN_PRIORITY_LABELS } from '#core/power-dialer/campaignList.ts';
import type { Campaign } from '#core/power-dialer/types.ts';
import { classNames } from '#ui/classNames.ts';
import { ProgressBar } from '#ui/progress-bar/ProgressBar.tsx';
import { CampaignAction } from './CampaignAction.tsx';
import styles from './CampaignCard.module.css';
import { PriorityIcon } from './PriorityIcon.tsx';
import priorityColors from './priorityColors.module.css';

type Props = { campaign: Campaign; isDisabled: boolean };

/**
 * `memo` skips cards whose props are the same objects and values as before. This relies on
 * `useCampaigns`, which copies a campaign only when its lock has to differ from the loaded one and
 * otherwise passes on the loaded object.
 */
export const CampaignCard = memo(function CampaignCard({ campaign, isDisabled }: Props) {
  const { formatMessage } = useIntl();
  // The progress bar counts the prospects called, while the action below looks at those completed.
  // With 10 prospects, all called but 7 completed, the bar is full and the card still does not say
  // "Completed".
  const { id, name, description, priority, totalProspects, totalProspectsCalled } = campaign;
  // Ties the list item to its heading through `aria-labelledby`. The campaign's id keeps it
  // distinct from those of the other cards.
  const nameId = `power-dialer-card-name-${id}`;

  return (
    <li aria-labelledby={nameId} data-testid={`power-dialer-card-${id}`} className={styles.card}>
      <div className={styles.top}>
        <h2 id={nameId} title={name} className={styles.name}>
          {name}
        </h2>
        {description && (
          <InfoHint
            text={description}
            aria-label={formatMessage({ id: 'Features.PowerDialer.Card.aria_label_description' })}
            aria-description={description}
            data-testid={`power-dialer-card-description-${id}`}
          />
        )}
      </div>
      <div className={styles.facts}>
        <span className={classNames(styles.fact, priorityColors[priority])}>
          <PriorityIcon priority={priority} />
          <FormattedMessage id={CAMPAIGN_PRIORITY_LABELS[priority]} />
        </span>
        <span className={styles.fact}>
          <IconCommon name={IconName.PEOPLE} size={IconSize.TINY} />
          {totalProspects}
        </span>
      </div>
      <ProgressBar
        size="medium"
        colorScheme="green"
        currentValue={totalProspectsCalled}
        maxValue={totalProspects}
        descriptionText={formatMessage({ id: 'Features.PowerDialer.Card.prospects_called' })}
      />
      <CampaignAction campaign={campaign} isDisabled={isDisabled} />
    </li>
  );
});
