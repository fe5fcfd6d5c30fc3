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
  const startEditing = () => setIsEditing(true);

  return (
    <DetailSectionWithTitle title={<FormattedMessage id="CallLogs.call_notes_title" />}>
      {isEditing && <NoteEditor callId={callId} savedNote={callNote} onEnd={() => setIsEditing(false)} />}
      {!isEditing && callNote && (
        <CollapsibleNotes key={callNote} ref={opener} value={callNote} onClick={startEditing} />
      )}
      {!isEditing && !callNote && (
        <TextButton ref={opener} onClick={startEditing}>
          <FormattedMessage id="CallLogs.CallNotes.add_call_notes" />
        </TextButton>
      )}
    </DetailSectionWithTitle>
  );
}

type EditorProps = { callId: string; savedNote: string; onEnd: () => void };

function NoteEditor({ callId, savedNote, onEnd }: EditorProps) {
  const { formatMessage } = useIntl();
  const editor = useCallNote({ callId, savedNote, areDraftsEnabled: true });
  const isSaving = editor.noteSaveStatus === RequestStatus.LOADING;

  const save = async () => {
    if (!(await editor.saveNoteHandler())) return;
    editor.resetNoteSaveStatus();
    onEnd();
  };

  const cancel = () => {
    editor.takeBackNote();
    onEnd();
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
        onCancel={() => isSaving || cancel()}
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
        <Button size="small" variant="ghost" colorScheme="black" disabled={isSaving} onClick={cancel}>
          <FormattedMessage id="CallLogs.call_notes_button_cancel" />
        </Button>
      </div>
    </>
  );
}
