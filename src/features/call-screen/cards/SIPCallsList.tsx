import { useIntl } from 'react-intl';
import { useIncomingCallRingtone } from '#calling/audio/useIncomingCallRingtone.ts';
import { POWER_DIALER_MODAL_IDS } from '#core/modals/modalIds.ts';
import { useModalStack } from '#core/modals/useModalStack.ts';
import { selectVisibleCalls } from '#core/sip/selectors.ts';
import { CallDetailsModalStatus, CallOriginator, CallTransferModalStatus, type SipCall } from '#core/sip/types.ts';
import { useAppSelector } from '#core/store/hooks.ts';
import { testIds } from '#core/testIds.ts';
import { Portal } from '#ui/popover/Portal.tsx';
import { useFocusRecovery } from '#ui/useFocusRecovery.ts';
import { isCallCompleted, isCallRinging } from '../contact-display/callProgress.ts';
import { CallAnnouncer } from './CallAnnouncer.tsx';
import styles from './SIPCallsList.module.css';
import { SIPCallsListStackableList } from './SIPCallsListStackableList.tsx';

/**
 * Tells whether the calls are shown above dialogs. A ringing call is, so that it can be answered at once. So is a held
 * or answered call while the tags of the last call are asked for, and any ongoing call over a campaign's popups, which
 * cannot be closed. The exception is a call that is being transferred in its own dialog.
 */
function areCallsUrgent(calls: SipCall[], isCampaignPopupOpen: boolean): boolean {
  if (calls.some((call) => call.originator === CallOriginator.REMOTE && isCallRinging(call))) return true;
  if (calls.every(isCallCompleted)) return false;
  return (
    calls.some(({ statuses }) => statuses.modalCallDetails === CallDetailsModalStatus.OPENED_BY_REMINDER) ||
    (isCampaignPopupOpen &&
      calls.every(({ statuses }) => statuses.modalCallTransfer !== CallTransferModalStatus.OPENED))
  );
}

/** The current calls, above any page. They are rendered outside the page, since a dialog makes it inert. */
export function SIPCallsList() {
  const { formatMessage } = useIntl();
  const { dataSIPCallsByVisibility: calls } = useAppSelector(selectVisibleCalls);
  const { isModalOpen } = useModalStack();
  const isCampaignPopupOpen = POWER_DIALER_MODAL_IDS.some(isModalOpen);
  // A campaign's call replaces the popup that had the focus, and the button that opened the popup is gone too.
  const panel = useFocusRecovery<HTMLElement>(isCampaignPopupOpen);
  useIncomingCallRingtone();

  return (
    <Portal>
      <CallAnnouncer calls={calls} />
      <section
        ref={panel}
        tabIndex={-1}
        aria-label={formatMessage({ id: 'SubHeader.Common.calls' })}
        hidden={calls.length === 0}
        data-urgent={areCallsUrgent(calls, isCampaignPopupOpen)}
        data-testid={testIds.sipCallsListRoot}
        className={styles.panel}
      >
        <SIPCallsListStackableList calls={calls} />
      </section>
    </Portal>
  );
}
