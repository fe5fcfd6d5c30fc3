import type { ReactNode } from 'react';
import { FormattedMessage } from 'react-intl';
import { Tabs } from '#components/tabs/Tabs.tsx';
import type { CallLog } from '#core/calls/types.ts';
import type { SimpleContact } from '#core/contacts/types.ts';
import { testIds } from '#core/testIds.ts';
import { useIsCampaignCall } from '../call-history/callKinds.ts';
import { CallCampaignInfo } from '../campaign-calls/CallCampaignInfo.tsx';
import { CallCampaignInfoTimeline } from '../campaign-calls/CallCampaignInfoTimeline.tsx';
import { TranscriptionDetails } from '../transcription/panel/TranscriptionDetails.tsx';
import { CallDetailsSection } from './CallDetailsSection.tsx';
import { CallNotesSection } from './CallNotesSection.tsx';
import { CallNotices } from './CallNotices.tsx';
import { CallRecording } from './CallRecording.tsx';
import styles from './CallsInfoMainContent.module.css';
import { CallTagsSection } from './CallTagsSection.tsx';

const CallInfoTab = { CALL_INFORMATION: 'call-information', TIMELINE: 'timeline' } as const;

type Props = { callLog: CallLog; contact?: SimpleContact; transcription: ReactNode };

/** All that is known of a call. A campaign call has a second tab with the attempts on its prospect. */
export function CallsInfoMainContent({ callLog, contact, transcription }: Props) {
  const isCampaignCall = useIsCampaignCall(callLog);
  const { b2bCampaign: campaign } = callLog;

  const information = (
    <div className={styles.sections}>
      <CallNotices callLog={callLog} />
      <CallDetailsSection callLog={callLog} contact={contact} />
      <CallRecording callLog={callLog} />
      {transcription}
      <CallTagsSection callLog={callLog} isReadOnly={isCampaignCall} />
      {campaign && <CallCampaignInfo campaign={campaign} callId={callLog.callId} />}
      {!isCampaignCall && <CallNotesSection callLog={callLog} />}
    </div>
  );
  if (!campaign || !isCampaignCall) return <div className={styles.content}>{information}</div>;

  return (
    <Tabs defaultValue={CallInfoTab.CALL_INFORMATION} lazyMount>
      <Tabs.List className={styles.tabs} autoFocus={false}>
        <Tabs.Trigger value={CallInfoTab.CALL_INFORMATION} testId={testIds.callsInfoTabCallInformation}>
          <FormattedMessage id="Features.PowerDialer.CallInfo.tab_call_information" />
        </Tabs.Trigger>
        <Tabs.Trigger value={CallInfoTab.TIMELINE} testId={testIds.callsInfoTabTimeline}>
          <FormattedMessage id="Features.PowerDialer.CallInfo.tab_timeline" />
        </Tabs.Trigger>
      </Tabs.List>
      <Tabs.Panel value={CallInfoTab.CALL_INFORMATION} className={styles.content}>
        {information}
      </Tabs.Panel>
      <Tabs.Panel value={CallInfoTab.TIMELINE} className={styles.content}>
        <CallCampaignInfoTimeline campaign={campaign} />
      </Tabs.Panel>
    </Tabs>
  );
}

/** Takes the place of the call's information while the user reads its transcription. */
export const TranscriptionView = ({ callLog }: { callLog: CallLog }) => (
  <div className={styles.content}>
    <div className={styles.sections}>
      <CallRecording callLog={callLog} />
      <TranscriptionDetails callLog={callLog} />
    </div>
  </div>
);
