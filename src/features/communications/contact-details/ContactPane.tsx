import { useIntl } from 'react-intl';
import { PageUnFocusedStateType } from '#components/page-kit/PageUnFocusedStateType.ts';
import { selectActiveIntegrationContact } from '#core/contacts/integrations/selectors.ts';
import { selectActiveContact } from '#core/contacts/selectors.ts';
import { useAppSelector } from '#core/store/hooks.ts';
import { UnfocusedPane } from '../page/DetailPane.tsx';
import { ContactInfoIntegrationCore } from './ContactInfoIntegrationCore.tsx';
import { ContactInfoMainCore } from './ContactInfoMainCore.tsx';

/** The right column of the contacts page. It starts afresh for each contact. */
export function ContactPane() {
  const { formatMessage } = useIntl();
  const ownContact = useAppSelector(selectActiveContact);
  const crmContact = useAppSelector(selectActiveIntegrationContact);

  if (ownContact) return <ContactInfoMainCore key={ownContact.key} contact={ownContact} />;
  if (crmContact) return <ContactInfoIntegrationCore key={crmContact.key} contact={crmContact} />;
  return (
    <UnfocusedPane
      type={PageUnFocusedStateType.CONTACTS}
      title={formatMessage({ id: 'PageUnFocusedState.Contacts.title' })}
      description={formatMessage({ id: 'PageUnFocusedState.Contacts.description' })}
    />
  );
}
