import { lazy, Suspense, useId, useState } from 'react';
import { FormattedMessage } from 'react-intl';
import { IntegrationCrmCardType } from '#components/crm-cards/IntegrationCrmCardType.ts';
import { IconCommon } from '#components/icon/IconCommon.tsx';
import { IconName } from '#components/icon/IconName.ts';
import { IconSize } from '#components/icon/IconSize.ts';
import { LoadingSkeleton } from '#components/loading-skeleton/LoadingSkeleton.tsx';
import { selectActiveIntegrations } from '#core/contacts/integrations/selectors.ts';
import { selectContactByPhoneNumber } from '#core/contacts/selectors.ts';
import type { MessageId } from '#core/intl.ts';
import { useAppSelector } from '#core/store/hooks.ts';
import styles from './SIPCallsListItemUIDefaultFooter.module.css';
import { SIPCallsListItemUIDefaultFooterDetailContact } from './SIPCallsListItemUIDefaultFooterDetailContact.tsx';

// The cards bring the contact form along, which is too heavy for the first load.
const IntegrationCRM = lazy(() =>
  import('#components/crm-cards/IntegrationCRM.tsx').then(({ IntegrationCRM }) => ({ default: IntegrationCRM })),
);

type DetailsView = 'info' | 'crm';

type Props = { idCategoryLocal: string; phoneNumberRemote: string };

/** Unfolds what the user's contacts or the connected CRMs know of the other party. */
export function SIPCallsListItemUIDefaultFooter({ idCategoryLocal, phoneNumberRemote }: Props) {
  const contact = useAppSelector(selectContactByPhoneNumber(phoneNumberRemote));
  const hasCRMIntegration = useAppSelector(selectActiveIntegrations).length > 0 && contact !== undefined;
  const [chosenView, setChosenView] = useState<DetailsView>();
  const shownView = chosenView === 'crm' && !hasCRMIntegration ? 'info' : chosenView;
  const detailsId = useId();

  const renderToggle = (view: DetailsView, label: MessageId) => {
    const isExpanded = view === shownView;
    return (
      <button
        type="button"
        aria-expanded={isExpanded}
        aria-controls={isExpanded ? detailsId : undefined}
        className={styles.toggle}
        onClick={() => setChosenView(isExpanded ? undefined : view)}
      >
        <FormattedMessage id={label} />
        <IconCommon name={isExpanded ? IconName.EXPAND_MORE : IconName.EXPAND_LESS} size={IconSize.TINY} />
      </button>
    );
  };
  const onlyLabel = contact ? 'SIP.Calls.UI.Contacts.button_contact_info' : 'SIP.Calls.UI.Contacts.button_number_info';

  return (
    <div className={styles.footer}>
      <div className={styles.toggles}>
        {renderToggle('info', hasCRMIntegration ? 'SIP.Calls.UI.Contacts.button_info' : onlyLabel)}
        {hasCRMIntegration && renderToggle('crm', 'SIP.Calls.UI.Contacts.button_crm')}
      </div>
      {shownView === 'info' && (
        <div id={detailsId}>
          <SIPCallsListItemUIDefaultFooterDetailContact
            idCategoryLocal={idCategoryLocal}
            phoneNumberRemote={phoneNumberRemote}
            contact={contact}
          />
        </div>
      )}
      {shownView === 'crm' && (
        <div id={detailsId} className={styles.crm}>
          <Suspense fallback={<LoadingSkeleton />}>
            <IntegrationCRM
              contactId={contact?.id ?? ''}
              phoneNumbers={[phoneNumberRemote]}
              integrationCrmCardType={IntegrationCrmCardType.CALL_POPUP}
            />
          </Suspense>
        </div>
      )}
    </div>
  );
}
