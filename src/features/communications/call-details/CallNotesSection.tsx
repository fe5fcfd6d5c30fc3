import { useState } from 'react';
import { FormattedMessage, useIntl } from 'react-intl';
import { TextButton } from '#components/buttons/TextButton.tsx';
import { DetailSectionWithTitle } from '#components/detail-section/DetailSectionWithTitle.tsx';
import { CollapsibleNotes } from '#components/notes/CollapsibleNotes.tsx';
import { EditableNotes } from '#components/notes/EditableNotes.tsx';
import type { CallLog } from '#core/calls/types.ts';
import { CALL_NOTE_LIMITS } from '#core/constants/limits.ts';
import { RequestStatus } from '#core/store/requestStatus.ts';
import { useCallNote } from '#features/call-screen/useCallNote.ts';
import { Button } from '#ui/button/Button.tsx';
import { scrollIntoView } from '#ui/refs.ts';
import { useFocusRecovery } from '#ui/useFocusRecovery.ts';
import styles from './CallNotesSection.module.css';

/** The note on a call. While nobody edits it, it follows the record. */
export function CallNotesSection({ callLog: { callId, callNote } }: { callLog: CallLog }) {
  const [isEditing, setIsEditing] = useState(false);
  const opener = useFocusRecovery<HTMLButtonElement>(isEditing);
  // A saved note reaches the record only with the service's push. It is shown until the record changes.
  const [saved, setSaved] = useState<{ note: string; replaced: string }>();
  if (saved && saved.replaced !== callNote) setSaved(undefined);
  const note = saved?.note ?? callNote;

  const startEditing = () => setIsEditing(true);
  const endEditing = (savedNote?: string) => {
    if (savedNote !== undefined) setSaved({ note: savedNote, replaced: callNote });
    setIsEditing(false);
  };

  return (
    <DetailSectionWithTitle title={<FormattedMessage id="CallLogs.call_notes_title" />}>
      {isEditing && <NoteEditor callId={callId} initialNote={note} onEnd={endEditing} />}
      {!isEditing && note && <CollapsibleNotes key={note} ref={opener} value={note} onClick={startEditing} />}
      {!isEditing && !note && (
        <TextButton ref={opener} onClick={startEditing}>
          <FormattedMessage id="CallLogs.CallNotes.add_call_notes" />
        </TextButton>
      )}
    </DetailSectionWithTitle>
  );
}

type EditorProps = { callId: string; initialNote: string; onEnd: (savedNote?: string) => void };

function NoteEditor({ callId, initialNote, onEnd }: EditorProps) {
  const { formatMessage } = useIntl();
  const editor = useCallNote({ callId, initialNote });
  const isSaving = editor.noteSaveStatus === RequestStatus.LOADING;

  const save = async () => {
    if (!(await editor.saveNoteHandler())) return;
    editor.resetNoteSaveStatus();
    onEnd(editor.note.trim());
  };

  // The editor closes when the save ends, so it takes no more text meanwhile.
  return (
    <>
      <EditableNotes
        isEditing
        label={formatMessage({ id: 'CallLogs.call_notes_title' })}
        value={editor.note}
        placeholder={formatMessage({ id: 'CallLogs.call_notes_placeholder' })}
        maxLength={CALL_NOTE_LIMITS.MAX_LENGTH}
        onStartEditing={() => {}}
        onChange={(event) => isSaving || editor.noteChangeHandler(event)}
        onCancel={() => isSaving || onEnd()}
      />
      <div ref={scrollIntoView} className={styles.buttons}>
        <Button
          size="small"
          loading={isSaving}
          disabled={!editor.isNoteUpdated || editor.isNoteOverLimit}
          onClick={save}
        >
          <FormattedMessage id="CallLogs.call_notes_button_save" />
        </Button>
        <Button size="small" variant="ghost" colorScheme="black" disabled={isSaving} onClick={() => onEnd()}>
          <FormattedMessage id="CallLogs.call_notes_button_cancel" />
        </Button>
      </div>
    </>
  );
}
