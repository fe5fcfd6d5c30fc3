/*
 * Shows the summary of a call and lets the user edit it in place. The content is one of three: the
 * editor while it is open, a placeholder button when there is no text, or the text with a mark if
 * it was edited. Saving goes through the shared edits object, which also supplies the busy state.
 */
import { useIntl } from 'react-intl';
import { TextButton } from '#components/buttons/TextButton.tsx';
import type { CallRecordingTranscription } from '#core/calls/call-transcription/types.ts';
import { useFocusRecovery } from '#ui/useFocusRecovery.ts';
import { BusyArea } from './BusyArea.tsx';
import { DetailsHeader } from './DetailsHeader.tsx';
import { EditedMark } from './EditedMark.tsx';
import { EditButton, TextEditor } from './TextEditor.tsx';
import styles from './TranscriptionDetails.module.css';
import { useTextEditor } from './useTextEditor.ts';
import type { TranscriptEdits } from './useTranscriptEdits.ts';

type Props = { summarization: CallRecordingTranscription['summarization']; edits: TranscriptEdits };

export function Summary({ summarization, edits }: Props) {
  const { formatMessage } = useIntl();
  const editor = useTextEditor(edits.isBusy, edits.saveSummary);
  const isEditing = editor.editedId !== undefined;
  // One ref serves two buttons, the placeholder and the edit button in the header. They never
  // appear together, because one needs an empty text and the other a text.
  const opener = useFocusRecovery<HTMLButtonElement>(isEditing);
  // A summary of nothing but spaces counts as missing, so the placeholder appears. Other text
  // keeps its outer spaces: trim is used here for the test and not for the result.
  const text = summarization?.value.trim() ? summarization.value : '';
  const editLabel = formatMessage({ id: 'Features.CallTranscription.Labels.edit_summary' });
  const placeholder = formatMessage({ id: 'Features.CallTranscription.Summary.placeholder' });
  // There is just one text to edit, so the id merely marks the editor as open; isEditing checks
  // that it is defined and does not compare its value.
  const edit = () => editor.open('summary', text);

  const renderContent = () => {
    if (isEditing) return <TextEditor editor={editor} label={editLabel} placeholder={placeholder} />;
    if (!text)
      return (
        <TextButton ref={opener} onClick={edit}>
          {placeholder}
        </TextButton>
      );
    return (
      <div className={styles.text}>
        {text}
        {summarization?.edited && (
          <EditedMark
            callLogId={edits.callLogId}
            edited={summarization.edited}
            renderOriginal={(source) =>
              source.summarization?.value.trim() ||
              formatMessage({ id: 'Features.CallTranscription.Summary.no_content' })
            }
          />
        )}
      </div>
    );
  };

  return (
    <>
      <DetailsHeader
        titleId="Features.CallTranscription.Summary.title"
        descriptionId="Features.CallTranscription.Summary.description"
        action={text && !isEditing && <EditButton ref={opener} label={editLabel} onClick={edit} />}
      />
      <BusyArea isBusy={edits.isBusy}>{renderContent()}</BusyArea>
    </>
  );
}
