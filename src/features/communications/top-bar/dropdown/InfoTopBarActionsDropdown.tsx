/*
 * Decides which items the "more" menu offers, from the page type, the number, the contact and the
 * active integrations. The conditions are worked out once as flags that build on each other, and
 * the markup combines them. Each item then does its own work through the store, so this component
 * passes down data but no handlers. The delete item is the only one without a condition.
 */
import { useIntl } from 'react-intl';
import { selectActiveIntegrations } from '#core/contacts/integrations/selectors.ts';
import type { StoredContact } from '#core/contacts/types.ts';
import { getServiceContactInfo } from '#core/phone/serviceContacts.ts';
import { useAppSelector } from '#core/store/hooks.ts';
import { testIdProps, testIds } from '#core/testIds.ts';
import { InfoTopBarActionsDropdownExportCrm } from '../export/InfoTopBarActionsDropdownExportCrm.tsx';
import { InfoTopBarPageType } from '../InfoTopBarPageType.ts';
import {
  InfoTopBarActionsDropdownContactBlock,
  InfoTopBarActionsDropdownContactEdit,
  InfoTopBarActionsDropdownContactFavorite,
} from './contactItems.tsx';
import styles from './InfoTopBarActionsDropdown.module.css';
import { InfoTopBarActionsDropdownDelete } from './InfoTopBarActionsDropdownDelete.tsx';
import { InfoTopBarActionsDropdownMarkAsUnread } from './InfoTopBarActionsDropdownMarkAsUnread.tsx';
import { InfoTopBarActionsDropdownNumberBlock } from './InfoTopBarActionsDropdownNumberBlock.tsx';

type Props = {
  isOpened: boolean;
  type: InfoTopBarPageType;
  phoneNumberOrEmpty: string;
  contact?: StoredContact;
  /**
   * Affects only the item that adds or edits a contact.
   */
  isCallbackDisabled: boolean;
};

/** The "more" dropdown. It stays mounted while it is closed, because its items hold their dialogs. */
export function InfoTopBarActionsDropdown({
  isOpened,
  type,
  phoneNumberOrEmpty: phoneNumber,
  contact,
  isCallbackDisabled,
}: Props) {
  const { formatMessage } = useIntl();
  // The export item needs at least one active integration, besides a number and the contacts page.
  const hasIntegrations = useAppSelector(selectActiveIntegrations).length > 0;
  const isGroup = type === InfoTopBarPageType.PAGE_MESSAGES_GROUP;
  const isContactsPage = type === InfoTopBarPageType.PAGE_CONTACTS;
  // An empty string means that there is no number. A group never counts as having one, whatever
  // was passed in, so all items about a single party disappear for it.
  const hasNumber = phoneNumber !== '' && !isGroup;
  // On the contacts page this is false, which leaves out the edit and favorite items there.
  // Blocking the contact depends on `hasNumber` instead and stays available.
  const hasOtherParty = hasNumber && !isContactsPage;
  // A service number can be neither added, edited nor blocked as a number here. For an ordinary
  // number without a contact on the calls page, with callback enabled, the menu holds add contact,
  // block number and delete.
  const isOutsider = hasOtherParty && !getServiceContactInfo({ phoneNumber }).isServiceContactNumber;

  return (
    <div
      {...testIdProps(testIds.infoTopBarActionsDropdownRoot)}
      role="menu"
      aria-label={formatMessage({ id: 'General.Labels.more' })}
      hidden={!isOpened}
      className={styles.dropdown}
    >
      {(isGroup || type === InfoTopBarPageType.PAGE_MESSAGES) && <InfoTopBarActionsDropdownMarkAsUnread />}
      {hasNumber && isContactsPage && hasIntegrations && <InfoTopBarActionsDropdownExportCrm />}
      {isOutsider && !isCallbackDisabled && (
        <InfoTopBarActionsDropdownContactEdit phoneNumber={phoneNumber} contact={contact} />
      )}
      {hasOtherParty && contact && <InfoTopBarActionsDropdownContactFavorite contact={contact} />}
      {hasNumber && contact && <InfoTopBarActionsDropdownContactBlock contact={contact} />}
      {isOutsider && !contact && <InfoTopBarActionsDropdownNumberBlock phoneNumber={phoneNumber} />}
      <InfoTopBarActionsDropdownDelete type={type} />
    </div>
  );
}
