/*
 * Shows the prospect's details in two tabs, one for general information and one for the CRM card.
 * Only the triggers and panels are rendered here; the open tab is state of the surrounding `Tabs`.
 * A trigger and its panel belong together through an equal `ProspectTab` value.
 */
import { FormattedMessage, useIntl } from 'react-intl';
import { IntegrationCrmCardType } from '#components/crm-cards/IntegrationCrmCardType.ts';
import { Tabs } from '#components/tabs/Tabs.tsx';
import type { Prospect } from '#core/power-dialer/types.ts';
import { CrmPanel } from '../CrmPanel.tsx';
import { InfoPanel } from '../InfoPanel.tsx';
import styles from './ProspectDetails.module.css';

/**
 * Exported so that the owner of the surrounding `Tabs` can name a tab by the same values.
 */
export const ProspectTab = { INFO: 'info', CRM: 'crm' } as const;

/** It stands inside the popup's `Tabs`, so that the open tab outlives the prospect. */
export function ProspectDetails({ prospect }: { prospect: Prospect }) {
  // The list is told not to take the focus, which `ProspectCard` gives to the name of each new
  // prospect.
  const { formatMessage } = useIntl();
  return (
    <>
      <Tabs.List
        autoFocus={false}
        ariaLabel={formatMessage({ id: 'Features.PowerDialer.PreCall.aria_label_tabs' })}
        className={styles.tabs}
      >
        <Tabs.Trigger value={ProspectTab.INFO} testId="power-dialer-pre-call-tab-info" className={styles.tab}>
          <FormattedMessage id="Features.PowerDialer.PreCall.tab_info" />
        </Tabs.Trigger>
        <Tabs.Trigger value={ProspectTab.CRM} testId="power-dialer-pre-call-tab-crm" className={styles.tab}>
          <FormattedMessage id="Features.PowerDialer.PreCall.tab_crm" />
        </Tabs.Trigger>
      </Tabs.List>
      <Tabs.Panel value={ProspectTab.INFO}>
        <InfoPanel prospect={prospect} />
      </Tabs.Panel>
      <Tabs.Panel value={ProspectTab.CRM}>
        <CrmPanel prospect={prospect} cardType={IntegrationCrmCardType.POWER_DIALER} />
      </Tabs.Panel>
    </>
  );
}
