import { useIntl } from 'react-intl';
import { useIncomingCallRingtone } from '#calling/audio/useIncomingCallRingtone.ts';
import { selectVisibleCalls } from '#core/sip/selectors.ts';
import { CallDetailsModalStatus, CallOriginator, type SipCall } from '#core/sip/types.ts';
import { useAppSelector } from '#core/store/hooks.ts';
import { testIds } from '#core/testIds.ts';
import { Portal } from '#ui/popover/Portal.tsx';
import { isCallCompleted, isCallRinging } from '../contact-display/callProgress.ts';
import { CallAnnouncer } from './CallAnnouncer.tsx';
import styles from './SIPCallsList.module.css';
import { SIPCallsListStackableList } from './SIPCallsListStackableList.tsx';

/**
 * Nobody has to close a dialog first to answer. Nor does the question for the tags of the last call stand before who
 * waits on hold, or was answered meanwhile.
 */
const areCallsUrgent = (calls: SipCall[]): boolean =>
  calls.some((call) => call.originator === CallOriginator.REMOTE && isCallRinging(call)) ||
  (calls.some((call) => !isCallCompleted(call)) &&
    calls.some(({ statuses }) => statuses.modalCallDetails === CallDetailsModalStatus.OPENED_BY_REMINDER));

/** The calls of the moment, above whatever page the user is on. They stand outside it, since a dialog makes it inert. */
export function SIPCallsList() {
  const { formatMessage } = useIntl();
  const { dataSIPCallsByVisibility: calls } = useAppSelector(selectVisibleCalls);
  useIncomingCallRingtone();

  return (
    <Portal>
      <CallAnnouncer calls={calls} />
      <section
        aria-label={formatMessage({ id: 'SubHeader.Common.calls' })}
        hidden={calls.length === 0}
        data-urgent={areCallsUrgent(calls)}
        data-testid={testIds.sipCallsListRoot}
        className={styles.panel}
      >
        <SIPCallsListStackableList calls={calls} />
      </section>
    </Portal>
  );
}
