import autoAwesome from '@material-design-icons/svg/round/auto_awesome.svg?raw';
import stickyNote from '@material-design-icons/svg/round/sticky_note_2.svg?raw';
import type { ComponentType } from 'react';
import { useIntl } from 'react-intl';
import { glyphs } from '#components/icon/glyphs.ts';
import { type CallLog, RecordingProcessStatus } from '#core/calls/types.ts';
import type { MessageId } from '#core/intl.ts';
import { useAppSelector } from '#core/store/hooks.ts';
import { useUserCapabilities } from '#core/user/capabilities.ts';
import { selectCallRecordingEnabled } from '#core/user/selectors.ts';
import { createGlyph } from '#ui/glyphs/createGlyph.tsx';
import styles from './CallMarks.module.css';

const TranscriptGlyph = createGlyph(autoAwesome);
const NoteGlyph = createGlyph(stickyNote);

/**
 * The icons for recording, transcript, tags and notes. Those that the call has are highlighted, and named to a screen
 * reader.
 */
export function CallMarks({ callLog: { callRecording, callTagIds, callNote } }: { callLog: CallLog }) {
  const { formatMessage } = useIntl();
  const { isUserB2B } = useUserCapabilities();
  const canRecord = useAppSelector(selectCallRecordingEnabled) && isUserB2B;
  const hasTranscript = callRecording.transcriptionStatus === RecordingProcessStatus.READY;

  const renderMark = (Glyph: ComponentType, id: MessageId, isPresent: boolean) => (
    <span {...(isPresent && { role: 'img', title: formatMessage({ id }) })}>
      <Glyph />
    </span>
  );

  return (
    <span className={styles.marks}>
      {canRecord && renderMark(glyphs.MICROPHONE, 'CallLogs.recording', Boolean(callRecording.link))}
      {canRecord && renderMark(TranscriptGlyph, 'CallLogs.transcript', hasTranscript)}
      {isUserB2B && renderMark(glyphs.LABEL, 'CallLogs.call_tags_title', callTagIds.length > 0)}
      {renderMark(NoteGlyph, 'CallLogs.call_notes_title', callNote !== '')}
    </span>
  );
}
