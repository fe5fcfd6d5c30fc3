/*
 * Shows the conversation as an ordered list of segments with speaker, start time and text, each of
 * which can be edited in place. One editor is shared by the whole list, and a segment shows the
 * input when the editor holds its id. Saving goes through the shared edits object.
 */
import { FormattedMessage, useIntl } from 'react-intl';
import { IconCommon } from '#components/icon/IconCommon.tsx';
import { IconName } from '#components/icon/IconName.ts';
import { IconSize } from '#components/icon/IconSize.ts';
import type { CallRecordingTranscription, DiarizationSegment } from '#core/calls/call-transcription/types.ts';
import { classNames } from '#ui/classNames.ts';
import { useFocusRecovery } from '#ui/useFocusRecovery.ts';
import { BusyArea } from './BusyArea.tsx';
import { EditedMark } from './EditedMark.tsx';
import { EditButton, TextEditor } from './TextEditor.tsx';
import styles from './Transcript.module.css';
import { formatStartTime } from './times.ts';
import { type TextEditorState, useTextEditor } from './useTextEditor.ts';
import type { TranscriptEdits } from './useTranscriptEdits.ts';

type Props = { diarization: CallRecordingTranscription['diarization']; edits: TranscriptEdits };

/** The tab of who said what. */
export function Transcript({ diarization = [], edits }: Props) {
  // The editor calls back with the text first, while saveSegment takes the id first. The hook also
  // has to stay above the return for an empty list, so that it runs on each render.
  const editor = useTextEditor(edits.isBusy, (text, id) => edits.saveSegment(id, text));
  if (diarization.length === 0) {
    return (
      <div className={styles.notFound}>
        <IconCommon name={IconName.MESSAGE_THREE_DOTS} />
        <FormattedMessage id="Features.CallTranscription.Transcript.not_found" />
      </div>
    );
  }

  // Looks at the highest speaker number, not at the number of segments: speakers 1, 2, 1 give 2
  // and get the two-party layout, while 1, 2, 3 give 3 and do not. The list cannot be empty here,
  // where Math.max would return -Infinity.
  const hasTwoParties = Math.max(...diarization.map(({ speakerIndex }) => speakerIndex)) === 2;
  return (
    <BusyArea isBusy={edits.isBusy}>
      <ol className={classNames(styles.segments, hasTwoParties && styles.twoParties)}>
        {diarization.map((segment) => (
          <DiarizationItem key={segment.id} segment={segment} callLogId={edits.callLogId} editor={editor} />
        ))}
      </ol>
    </BusyArea>
  );
}

type ItemProps = { segment: DiarizationSegment; callLogId: string; editor: TextEditorState };

/**
 * Draws one segment. Its original is found by the same id in the source transcription; if there is
 * no such segment, the result is undefined and EditedMark shows no original.
 */
function DiarizationItem({ segment: { id, speakerIndex, startTime, text, edited }, callLogId, editor }: ItemProps) {
  const { formatMessage } = useIntl();
  const isEditing = editor.editedId === id;
  const editButton = useFocusRecovery<HTMLButtonElement>(isEditing);
  // Drops an hour of zero, so 00:01:05 reads 01:05. The time is also part of the edit label, which
  // helps to tell the edit buttons of the list apart.
  const time = formatStartTime(startTime);
  const editLabel = formatMessage({ id: 'Features.CallTranscription.Labels.edit_segment' }, { time });

  // The edit button stays in place while the segment is being edited, unlike in the action list.
  // Its handler therefore ignores clicks then, so that the editor is not opened again with the
  // stored text over what was typed.
  return (
    <li data-speaker={speakerIndex} className={styles.segment}>
      <div className={styles.head}>
        <span className={styles.avatar}>
          <IconCommon name={IconName.PERSON} size={IconSize.TINY} />
        </span>
        <FormattedMessage id="Features.CallTranscription.Transcript.speaker_label" values={{ number: speakerIndex }} />
        <EditButton ref={editButton} label={editLabel} onClick={() => isEditing || editor.open(id, text)} />
        <span className={styles.time}>{time}</span>
      </div>
      {isEditing ? (
        <TextEditor editor={editor} label={editLabel} />
      ) : (
        <div className={styles.message}>
          {text}
          {edited && (
            <EditedMark
              callLogId={callLogId}
              edited={edited}
              renderOriginal={(source) => source.diarization?.find((original) => original.id === id)?.text}
            />
          )}
        </div>
      )}
    </li>
  );
}
