import { use } from 'react';
import type { SipCall } from '#core/sip/types.ts';
import { testIds } from '#core/testIds.ts';
import { CallScreenPartsContext } from '../CallScreenParts.ts';
import { isCallCompleted } from '../contact-display/callProgress.ts';
import { CallTagsNotesPopup } from '../tags-and-notes/CallTagsNotesPopup.tsx';
import { CompletedCallsList } from './CompletedCallsList.tsx';
import { OngoingCallsList } from './OngoingCallsList.tsx';
import styles from './SIPCallsListStackableList.module.css';

export function SIPCallsListStackableList({ calls }: { calls: SipCall[] }) {
  const { powerDialer, playbooks } = use(CallScreenPartsContext);
  const ongoingCalls = calls.filter((call) => !isCallCompleted(call));
  const completedCalls = calls.filter(isCallCompleted);

  if (calls.length === 0) return null;
  return (
    <div className={styles.panel} data-testid={testIds.sipCallsListStackableListRoot}>
      {playbooks && ongoingCalls.length > 0 && <playbooks.Popup />}
      {ongoingCalls.map((call) => {
        const Popup = call.metaData?.isPowerDialer && powerDialer ? powerDialer.TagsNotesPopup : CallTagsNotesPopup;
        return <Popup key={call.ids.transaction} call={call} />;
      })}
      <div className={styles.calls}>
        {ongoingCalls.length > 0 && <OngoingCallsList calls={ongoingCalls} />}
        {completedCalls.length > 0 && <CompletedCallsList calls={completedCalls} />}
      </div>
    </div>
  );
}
