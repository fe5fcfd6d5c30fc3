/*
 * Chooses between the CRM cards of a prospect and a drawing with a hint, depending on whether any
 * integration is active in the store.
 */
import { FormattedMessage } from 'react-intl';
import type { IntegrationCrmCardType } from '#components/crm-cards/IntegrationCrmCardType.ts';
import { LazyIntegrationCRM } from '#components/crm-cards/LazyIntegrationCRM.tsx';
import { PhoneLoupe } from '#components/illustrations/drawings/PhoneLoupe.tsx';
import { selectActiveIntegrations } from '#core/contacts/integrations/selectors.ts';
import type { Prospect } from '#core/power-dialer/types.ts';
import { useAppSelector } from '#core/store/hooks.ts';
import styles from './CrmPanel.module.css';

/**
 * The caller picks the card type, as the in-call footer does with `CALL_POPUP`, and it is handed
 * on unchanged.
 */
type Props = { prospect: Prospect; cardType: IntegrationCrmCardType };

/** Shows what the connected CRMs know of a prospect. */
export function CrmPanel({ prospect, cardType }: Props) {
  // One active integration is enough. Which one it is makes no difference here.
  const hasIntegrations = useAppSelector(selectActiveIntegrations).length > 0;
  if (hasIntegrations) {
    return (
      <LazyIntegrationCRM
        contactId={prospect.id}
        phoneNumbers={[prospect.phoneNumber]}
        integrationCrmCardType={cardType}
      />
    );
  }
  // With no integration there is nothing to look up, so neither the id nor the number of the
  // prospect is used.
  return (
    <div data-testid="power-dialer-pre-call-crm-empty" className={styles.empty}>
      <PhoneLoupe className={styles.drawing} />
      <FormattedMessage id="Features.PowerDialer.PreCall.empty_state_no_integrations" />
    </div>
  );
}
