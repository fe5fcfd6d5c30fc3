import { useIntl } from 'react-intl';
import { useIncomingCallRingtone } from '#calling/audio/useIncomingCallRingtone.ts';
import { selectVisibleCalls } from '#core/sip/selectors.ts';
import { CallOriginator } from '#core/sip/types.ts';
import { useAppSelector } from '#core/store/hooks.ts';
import { testIds } from '#core/testIds.ts';
import { isCallRinging } from '../contact-display/callProgress.ts';
import { CallAnnouncer } from './CallAnnouncer.tsx';
import styles from './SIPCallsList.module.css';
import { SIPCallsListStackableList } from './SIPCallsListStackableList.tsx';

/** The calls of the moment, above whatever page the user is on. */
export function SIPCallsList() {
  const { formatMessage } = useIntl();
  const { dataSIPCallsByVisibility: calls } = useAppSelector(selectVisibleCalls);
  useIncomingCallRingtone();

  return (
    <>
      <CallAnnouncer calls={calls} />
      <section
        aria-label={formatMessage({ id: 'SubHeader.Common.calls' })}
        hidden={calls.length === 0}
        data-ringing={calls.some((call) => call.originator === CallOriginator.REMOTE && isCallRinging(call))}
        data-testid={testIds.sipCallsListRoot}
        className={styles.panel}
      >
        <SIPCallsListStackableList calls={calls} />
      </section>
    </>
  );
}
