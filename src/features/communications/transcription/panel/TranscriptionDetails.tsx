/*
 * Loads the transcription of a call and spreads it over three tabs for summary, action items and
 * transcript, with the rating below them. The tabs share one edits object, so a change made in one
 * of them marks the others as busy too. The evaluation of the call sits under the summary and gets
 * the call log itself.
 */
import { FormattedMessage } from 'react-intl';
import { Tabs } from '#components/tabs/Tabs.tsx';
import { useGetCallRecordingTranscriptionQuery } from '#core/calls/call-transcription/api.ts';
import type { CallLog } from '#core/calls/types.ts';
import { CallEvaluation } from '../evaluation/CallEvaluation.tsx';
import { Action } from './Action.tsx';
import { Rating } from './Rating.tsx';
import { Summary } from './Summary.tsx';
import { Transcript } from './Transcript.tsx';
import styles from './TranscriptionDetails.module.css';
import { useTranscriptEdits } from './useTranscriptEdits.ts';

/** The whole transcription of a call. All three tabs stay mounted, so that an open editor keeps its text. */
export function TranscriptionDetails({ callLog }: { callLog: CallLog }) {
  const { data } = useGetCallRecordingTranscriptionQuery({ callLogId: callLog.id });
  // Called before the check for data because hooks must run on each render. Until the
  // transcription has arrived, the version is 0, but no tab is rendered then that could start an
  // edit.
  const edits = useTranscriptEdits(callLog.id, data?.transcription?.version ?? 0);
  // Covers both an answer that has not come yet and one without a transcription; in either case
  // nothing is drawn, not even the rating.
  if (!data?.transcription) return null;

  const { summarization, actionItems, diarization } = data.transcription;
  // The rating stands outside the tabs, so it stays in view whichever tab is chosen. It reads its
  // saved value from the same answer, beside the transcription and not inside it.
  return (
    <div>
      <Tabs defaultValue="summary">
        <Tabs.List className={styles.tabs}>
          {(['summary', 'action', 'transcript'] as const).map((tab) => (
            <Tabs.Trigger key={tab} value={tab}>
              <FormattedMessage id={`Features.CallTranscription.TranscriptionTabs.${tab}`} />
            </Tabs.Trigger>
          ))}
        </Tabs.List>
        <Tabs.Panel value="summary">
          <Summary summarization={summarization} edits={edits} />
          <CallEvaluation callLog={callLog} />
        </Tabs.Panel>
        <Tabs.Panel value="action">
          <Action actionItems={actionItems} edits={edits} />
        </Tabs.Panel>
        <Tabs.Panel value="transcript">
          <Transcript diarization={diarization} edits={edits} />
        </Tabs.Panel>
      </Tabs>
      <div className={styles.rating}>
        <Rating callLogId={callLog.id} saved={data.rating?.value} />
      </div>
    </div>
  );
}
