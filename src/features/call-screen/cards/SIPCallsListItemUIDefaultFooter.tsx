import { IntegrationCrmCardType } from '#components/crm-cards/IntegrationCrmCardType.ts';
import { LazyIntegrationCRM } from '#components/crm-cards/LazyIntegrationCRM.tsx';
import { selectActiveIntegrations } from '#core/contacts/integrations/selectors.ts';
import { selectContactByPhoneNumber } from '#core/contacts/selectors.ts';
import { useAppSelector } from '#core/store/hooks.ts';
import { CallCardFooter } from '../CallCardFooter.tsx';
import { SIPCallsListItemUIDefaultFooterDetailContact } from './SIPCallsListItemUIDefaultFooterDetailContact.tsx';

type Props = { idCategoryLocal: string; phoneNumberRemote: string };

/** Unfolds what the user's contacts or the connected CRMs know of the other party. */
export function SIPCallsListItemUIDefaultFooter(party: Props) {
  const contact = useAppSelector(selectContactByPhoneNumber(party.phoneNumberRemote));
  const hasIntegrations = useAppSelector(selectActiveIntegrations).length > 0;
  const info = <SIPCallsListItemUIDefaultFooterDetailContact {...party} contact={contact} />;

  if (!contact) return <CallCardFooter info={info} infoLabelId="SIP.Calls.UI.Contacts.button_number_info" />;
  if (!hasIntegrations) return <CallCardFooter info={info} infoLabelId="SIP.Calls.UI.Contacts.button_contact_info" />;
  return (
    <CallCardFooter
      info={info}
      crm={
        <LazyIntegrationCRM
          contactId={contact.id ?? ''}
          phoneNumbers={[party.phoneNumberRemote]}
          integrationCrmCardType={IntegrationCrmCardType.CALL_POPUP}
        />
      }
    />
  );
}
