/*
 * Holds the menu items that act on a contact: add or edit, favorite, and block. The first opens a
 * form and keeps its state locally; the other two change the contact directly through the store.
 * Each chooses its label and test id from the contact as it is now, so the items change along with
 * the store.
 */
import { useState } from 'react';
import { ModalsAddEditContact } from '#components/contact-form/ModalsAddEditContact.tsx';
import { IconName } from '#components/icon/IconName.ts';
import { toggleContactBlocked } from '#core/contacts/operations.ts';
import type { StoredContact } from '#core/contacts/types.ts';
import { handleApiError } from '#core/http/handleApiError.ts';
import { formatPhoneNumber } from '#core/phone/phoneNumbers.ts';
import { useAppDispatch } from '#core/store/hooks.ts';
import { testIds } from '#core/testIds.ts';
import { useFavoriteAction } from '../useFavoriteAction.ts';
import { InfoTopBarActionsDropdownItem } from './InfoTopBarActionsDropdownItem.tsx';

/**
 * Without a contact the item adds one for the number; with a contact it edits that one.
 */
type EditProps = { phoneNumber: string; contact?: StoredContact };

/**
 * The item follows the current contact, while the form follows the copy taken at the click. If a
 * number without a contact is clicked, the form opens in add mode with the formatted number filled
 * in. Should a contact appear meanwhile, the item turns into "edit" but the form still adds.
 * Closing changes only `isOpen`, so the mode does not flip while the form goes away.
 */
export function InfoTopBarActionsDropdownContactEdit({ phoneNumber, contact }: EditProps) {
  // The form keeps the mode in which it opened, add or edit, even if the number gains or loses its contact meanwhile.
  const [form, setForm] = useState({ isOpen: false, contact });

  return (
    <>
      <InfoTopBarActionsDropdownItem
        iconName={contact ? IconName.PERSON : IconName.ADD_PERSON}
        labelId={`InfoTopBar.Actions.Dropdown.button_contact_${contact ? 'edit' : 'add'}`}
        propTestId={
          contact
            ? testIds.infoTopBarActionsDropdownButtonContactsEdit
            : testIds.infoTopBarActionsDropdownButtonContactsAdd
        }
        opensDialog
        onClick={() => setForm({ isOpen: true, contact })}
      />
      <ModalsAddEditContact
        isOpen={form.isOpen}
        isEditModal={form.contact !== undefined}
        formDataDefault={form.contact ?? { phones: [{ number: formatPhoneNumber(phoneNumber) }] }}
        onClose={() => setForm({ ...form, isOpen: false })}
      />
    </>
  );
}

export function InfoTopBarActionsDropdownContactFavorite({ contact }: { contact: StoredContact }) {
  // The hook's result is spread into the item, so it has to provide the icon, label and click
  // handler. The favorite button in the bar uses the same hook, which keeps the two alike.
  const action = useFavoriteAction(contact);
  return (
    <InfoTopBarActionsDropdownItem
      {...action}
      propTestId={
        contact.favorite
          ? testIds.infoTopBarActionsDropdownButtonContactsUnFavorite
          : testIds.infoTopBarActionsDropdownButtonContactsFavorite
      }
    />
  );
}

/**
 * Only the key is sent, not the wanted state, so the operation itself decides the direction.
 * `blocked` serves just for the icon, label and test id.
 */
export function InfoTopBarActionsDropdownContactBlock({ contact: { key, blocked } }: { contact: StoredContact }) {
  const dispatch = useAppDispatch();
  return (
    <InfoTopBarActionsDropdownItem
      iconName={blocked ? IconName.REMOVE_OUTLINED : IconName.BLOCK}
      labelId={`InfoTopBar.Actions.Dropdown.button_contact_block_${blocked ? 'remove' : 'add'}`}
      propTestId={
        blocked
          ? testIds.infoTopBarActionsDropdownButtonContactsUnBlock
          : testIds.infoTopBarActionsDropdownButtonContactsBlock
      }
      onClick={() => dispatch(toggleContactBlocked(key)).catch((error) => handleApiError({ error }))}
    />
  );
}
