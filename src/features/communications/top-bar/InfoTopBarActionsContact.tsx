/*
 * Renders the favorite and edit buttons for a stored contact, together with the form that the edit
 * button opens. The favorite button takes its look and click handler from a shared hook, and only
 * its test id is chosen here. Whether the form is open is local state, so it is lost when this
 * component unmounts.
 */
import { useState } from 'react';
import { ModalsAddEditContact } from '#components/contact-form/ModalsAddEditContact.tsx';
import { IconName } from '#components/icon/IconName.ts';
import { selectHasCategories } from '#core/categories/selectors.ts';
import type { StoredContact } from '#core/contacts/types.ts';
import { useAppSelector } from '#core/store/hooks.ts';
import { testIds } from '#core/testIds.ts';
import { ActionButton } from './ActionButton.tsx';
import { useFavoriteAction } from './useFavoriteAction.ts';

export function InfoTopBarActionsContact({ contact }: { contact: StoredContact }) {
  const [isEditing, setIsEditing] = useState(false);
  const favoriteAction = useFavoriteAction(contact);
  // Without categories in the store the edit button is disabled. The form is not tied to this
  // flag, so one that is already open stays open.
  const hasCategories = useAppSelector(selectHasCategories);

  return (
    <>
      <ActionButton
        {...favoriteAction}
        testId={
          contact.favorite
            ? testIds.infoTopBarActionsButtonContactsUnFavorite
            : testIds.infoTopBarActionsButtonContactsFavorite
        }
      />
      <ActionButton
        iconName={IconName.EDIT}
        labelId="InfoTopBar.Actions.edit_contact"
        testId={testIds.infoTopBarActionsButtonContactsEdit}
        disabled={!hasCategories}
        onClick={() => setIsEditing(true)}
      />
      <ModalsAddEditContact
        isOpen={isEditing}
        isEditModal
        formDataDefault={contact}
        onClose={() => setIsEditing(false)}
      />
    </>
  );
}
