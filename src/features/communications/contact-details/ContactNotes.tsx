import { useState } from 'react';
import { FormattedMessage, useIntl } from 'react-intl';
import { TextButton } from '#components/buttons/TextButton.tsx';
import { DetailSectionWithTitle } from '#components/detail-section/DetailSectionWithTitle.tsx';
import { EditableNotes } from '#components/notes/EditableNotes.tsx';
import { CONTACT_NOTE_LIMITS } from '#core/constants/limits.ts';
import { saveContactNotes } from '#core/contacts/operations.ts';
import { selectUnsavedNotes } from '#core/contacts/selectors.ts';
import { setUnsavedNotes } from '#core/contacts/state.ts';
import type { StoredContact } from '#core/contacts/types.ts';
import { handleApiError } from '#core/http/handleApiError.ts';
import { useAppDispatch, useAppSelector } from '#core/store/hooks.ts';
import { Button } from '#ui/button/Button.tsx';
import { scrollIntoView } from '#ui/refs.ts';
import { useFocusRecovery } from '#ui/useFocusRecovery.ts';
import styles from './ContactNotes.module.css';

/**
 * The notes on a contact. Saving closes the editor at once; a refusal opens it again with what was typed, also when the
 * user comes back to the contact only later.
 */
export function ContactNotes({ contact: { id, notes = '' } }: { contact: StoredContact }) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const unsavedNotes = useAppSelector(selectUnsavedNotes(id));
  const [typed, setTyped] = useState<string>();
  const draft = typed ?? unsavedNotes;
  const isEditing = draft !== undefined;
  const opener = useFocusRecovery<HTMLButtonElement>(isEditing);

  const startEditing = () => setTyped(notes);
  const stopEditing = () => {
    setTyped(undefined);
    dispatch(setUnsavedNotes(id));
  };
  const save = (text: string) => {
    dispatch(saveContactNotes(id, text)).catch((error) => handleApiError({ error }));
    stopEditing();
  };

  return (
    <DetailSectionWithTitle translate="no" title={<FormattedMessage id="ContactInfo.subtitle_notes" />}>
      {isEditing || notes ? (
        <EditableNotes
          label={formatMessage({ id: 'ContactInfo.subtitle_notes' })}
          value={draft ?? notes}
          isEditing={isEditing}
          placeholder={formatMessage({ id: 'FormAddContact.notesPlaceholder' })}
          maxLength={CONTACT_NOTE_LIMITS.MAX_LENGTH}
          onStartEditing={startEditing}
          onChange={({ target }) => setTyped(target.value)}
          onCancel={stopEditing}
        />
      ) : (
        <TextButton ref={opener} onClick={startEditing}>
          <FormattedMessage id="ContactInfo.notes_add_contact_notes" />
        </TextButton>
      )}
      {isEditing && (
        <div ref={scrollIntoView} className={styles.actions}>
          <Button
            disabled={draft === notes || draft.length > CONTACT_NOTE_LIMITS.MAX_LENGTH}
            onClick={() => save(draft)}
          >
            <FormattedMessage id="ContactInfo.notes_button_save" />
          </Button>
          <Button colorScheme="black" variant="ghost" onClick={stopEditing}>
            <FormattedMessage id="ContactInfo.notes_button_cancel" />
          </Button>
        </div>
      )}
    </DetailSectionWithTitle>
  );
}
