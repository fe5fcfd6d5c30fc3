import { useMemo } from 'react';
import { FormattedMessage } from 'react-intl';
import { IntegrationCRM } from '#components/crm-cards/IntegrationCRM.tsx';
import { InfoBoxSimple, InfoBoxVariant } from '#components/info/InfoBoxSimple.tsx';
import { selectActiveContactIntegration } from '#core/contacts/integrations/selectors.ts';
import type { IntegrationContact } from '#core/contacts/integrations/types.ts';
import { selectContactsByPhoneNumbers } from '#core/contacts/selectors.ts';
import { useAppSelector } from '#core/store/hooks.ts';
import { DetailPane } from '../page/DetailPane.tsx';
import { InfoTopBarAvatar } from '../top-bar/InfoTopBarAvatar.tsx';
import { InfoTopBarContent } from '../top-bar/InfoTopBarContent.tsx';
import { InfoTopBarLayout } from '../top-bar/InfoTopBarLayout.tsx';
import styles from './ContactInfo.module.css';

/** Somebody whom the search found in a CRM. */
export function ContactInfoIntegrationCore({ contact }: { contact: IntegrationContact }) {
  const { phoneNumbers } = contact;
  const integration = useAppSelector(selectActiveContactIntegration);
  const selectOwnContacts = useMemo(() => selectContactsByPhoneNumbers(phoneNumbers), [phoneNumbers]);
  const ownContact = useAppSelector(selectOwnContacts)?.[0];

  return (
    <DetailPane>
      <InfoTopBarLayout
        leftCol={() => (
          <InfoTopBarAvatar contact={contact} phoneNumberOrEmpty={ownContact?.phones?.[0]?.normalNumber} />
        )}
        middleCol={() => <InfoTopBarContent mainRow={contact.displayName} />}
      />
      <div className={styles.sections}>
        <InfoBoxSimple variant={ownContact ? InfoBoxVariant.SUCCESS : InfoBoxVariant.WARNING}>
          <FormattedMessage
            id={ownContact ? 'Contacts.contact_is_saved_contact' : 'Contacts.contact_not_saved_contact'}
          />
        </InfoBoxSimple>
        <IntegrationCRM
          contactId={contact.id}
          phoneNumbers={phoneNumbers ?? []}
          appContactId={contact.appContactId}
          selectedIntegration={integration}
          isCRMContact={!ownContact}
        />
      </div>
    </DetailPane>
  );
}
