import { useOutgoingCallRingback } from '#calling/audio/useOutgoingCallRingback.ts';
import { CallOriginator, CallViewStatus, type SipCall } from '#core/sip/types.ts';
import { useCallEstablishedEvent } from '#core/sip/useCallEstablishedEvent.ts';
import { useAppDispatch } from '#core/store/hooks.ts';
import { testIds } from '#core/testIds.ts';
import { isCallOngoing, isCallWaiting } from '../contact-display/callProgress.ts';
import styles from './SIPCallsListItem.module.css';
import { SIPCallsListItemUICompleted } from './SIPCallsListItemUICompleted.tsx';
import { type CallCardSlots, SIPCallsListItemUIDefault } from './SIPCallsListItemUIDefault.tsx';
import { SIPCallsListItemUIMinimized } from './SIPCallsListItemUIMinimized.tsx';
import { toggleTagsNotesPopup } from './tagsNotesPopup.ts';
import { useTransferDialog } from './useTransferDialog.ts';

/** The card of a call. While it is shown, the user hears the ringing at the other end. */
export function SIPCallsListItem({ data: call, ...slots }: CallCardSlots & { data: SipCall }) {
  const dispatch = useAppDispatch();
  const { openTransferDialog } = useTransferDialog(call);
  useCallEstablishedEvent({ call });
  useOutgoingCallRingback({
    isCallLocal: call.originator === CallOriginator.LOCAL,
    statusWebRTC: call.statuses.webRTC,
    timestampCallRang: call.timestamps.callRang,
    transferType: call.metaData?.transferType,
  });

  const { view } = call.statuses;
  return (
    <div
      data-testid={testIds.sipCallsListItemRoot}
      data-ongoing={isCallOngoing(call.timestamps)}
      data-waiting={isCallWaiting(call)}
      className={styles.card}
    >
      {view === CallViewStatus.DEFAULT && (
        <SIPCallsListItemUIDefault
          {...slots}
          call={call}
          onTagsNotesClick={() => dispatch(toggleTagsNotesPopup(call.ids.callIdentifier))}
          onTransferClick={openTransferDialog}
        />
      )}
      {view === CallViewStatus.MINIMIZED && <SIPCallsListItemUIMinimized call={call} />}
      {view === CallViewStatus.COMPLETED && <SIPCallsListItemUICompleted call={call} />}
    </div>
  );
}
