/*
 * Draws one expandable card for a person in a single CRM and owns its open state. That state also
 * tells `useCrmDetails` whether it may load by itself, so a card that starts closed asks nothing
 * until it is opened. The loading flag goes to both header and content. Clicks in the header come
 * back here to toggle, to reload, or to hand the loaded details to the parent.
 */
import { useState } from 'react';
import type { CrmPerson } from '#core/contacts/integrations/crmPerson.ts';
import type { Integration, IntegrationContactDetails } from '#core/contacts/integrations/types.ts';
import { testIds } from '#core/testIds.ts';
import { ExpandingCardCore } from '../cards/ExpandingCardCore.tsx';
import styles from './IntegrationCRMCard.module.css';
import { IntegrationCRMCardContent } from './IntegrationCRMCardContent.tsx';
import { IntegrationCRMCardHeader } from './IntegrationCRMCardHeader.tsx';
import type { IntegrationCrmCardType } from './IntegrationCrmCardType.ts';
import { useCrmDetails } from './useCrmDetails.ts';

const VARIANTS: Record<IntegrationCrmCardType, string | undefined> = {
  CALL_POPUP: styles.callPopup,
  CONTACT_PAGE: undefined,
  POWER_DIALER: styles.powerDialer,
};

type Props = {
  person: CrmPerson;
  integration: Integration;
  integrationCrmCardType: IntegrationCrmCardType;
  isExpandedByDefault: boolean;
  /** With each of these handlers, the open card has a button for it. */
  onSync?: (details: IntegrationContactDetails) => void;
  onAdd?: (details: IntegrationContactDetails) => void;
};

export function IntegrationCRMCard({
  person,
  integration,
  integrationCrmCardType,
  isExpandedByDefault,
  onSync,
  onAdd,
}: Props) {
  // The prop only sets the first state. If a second CRM is connected later, a card that is already
  // open stays open.
  const [isExpanded, setIsExpanded] = useState(isExpandedByDefault);
  const { details, isLoading, reload } = useCrmDetails(person, integration.id, isExpanded);

  // Until there are details, both header callbacks are undefined, so no button appears that would
  // have nothing to pass on.
  return (
    <ExpandingCardCore
      isExpanded={isExpanded}
      className={VARIANTS[integrationCrmCardType]}
      headerTestingId={testIds.integrationCrmCardHeader}
      contentTestingId={testIds.integrationCrmCardContent}
      header={
        <IntegrationCRMCardHeader
          integration={integration}
          isExpanded={isExpanded}
          isLoading={isLoading}
          onClick={() => setIsExpanded(!isExpanded)}
          onReloadClick={reload}
          onContactSyncClick={details && onSync && (() => onSync(details))}
          onContactAddClick={details && onAdd && (() => onAdd(details))}
        />
      }
      content={<IntegrationCRMCardContent details={details} isLoading={isLoading} />}
    />
  );
}
