import { useState } from 'react';
import { selectHasCategories } from '#core/categories/selectors.ts';
import { getCrmPersonKey } from '#core/contacts/integrations/crmPerson.ts';
import { selectActiveIntegrations } from '#core/contacts/integrations/selectors.ts';
import type { Integration, IntegrationContactDetails } from '#core/contacts/integrations/types.ts';
import { selectSimpleContactsMap } from '#core/contacts/selectors.ts';
import { useAppSelector } from '#core/store/hooks.ts';
import { classNames } from '#ui/classNames.ts';
import { ModalsAddEditContact } from '../contact-form/ModalsAddEditContact.tsx';
import styles from './IntegrationCRM.module.css';
import { IntegrationCRMCard } from './IntegrationCRMCard.tsx';
import { IntegrationCrmCardType } from './IntegrationCrmCardType.ts';
import { layCrmDetailsOver } from './layCrmDetailsOver.ts';

type Props = {
  /** Empty for somebody of whom only the number is known. */
  contactId: string;
  phoneNumbers: string[];
  appContactId?: string;
  /** Without it, every connected CRM has a card. */
  selectedIntegration?: Integration;
  /** The person is one of the user's contacts, which the CRM's data can overwrite. */
  isLocalContact?: boolean;
  /** The person was found in a CRM, and can be added to the user's contacts. */
  isCRMContact?: boolean;
  integrationCrmCardType?: IntegrationCrmCardType;
  className?: string;
};

/** What the connected CRMs know of a person, one card for each. */
export function IntegrationCRM({
  selectedIntegration,
  isLocalContact = false,
  isCRMContact = false,
  integrationCrmCardType = IntegrationCrmCardType.CONTACT_PAGE,
  className,
  ...person
}: Props) {
  const activeIntegrations = useAppSelector(selectActiveIntegrations);
  const hasCategories = useAppSelector(selectHasCategories);
  const ownContact = useAppSelector((state) => selectSimpleContactsMap(state).get(person.contactId));
  const [form, setForm] = useState<{ isOpen: boolean; details: IntegrationContactDetails }>();
  const openForm = (details: IntegrationContactDetails) => setForm({ isOpen: true, details });

  const integrations = selectedIntegration ? [selectedIntegration] : activeIntegrations;
  const canOpenForm = hasCategories && integrationCrmCardType === IntegrationCrmCardType.CONTACT_PAGE;
  return (
    <div className={classNames(styles.cards, className)}>
      {integrations.map((integration) => (
        <IntegrationCRMCard
          key={`${getCrmPersonKey(person)} ${integration.id}`}
          person={person}
          integration={integration}
          integrationCrmCardType={integrationCrmCardType}
          isExpandedByDefault={integrations.length === 1}
          onSync={canOpenForm && isLocalContact ? openForm : undefined}
          onAdd={canOpenForm && isCRMContact ? openForm : undefined}
        />
      ))}
      {form && (
        <ModalsAddEditContact
          isOpen={form.isOpen}
          onClose={() => setForm({ ...form, isOpen: false })}
          formDataDefault={layCrmDetailsOver(ownContact, form.details)}
          isEditModal={isLocalContact}
          isCRMContactModal={isLocalContact}
        />
      )}
    </div>
  );
}
