import { useIntl } from 'react-intl';
import { useIncomingCallRingtone } from '#calling/audio/useIncomingCallRingtone.ts';
import { POWER_DIALER_MODAL_IDS } from '#core/modals/modalIds.ts';
import { useModalStack } from '#core/modals/useModalStack.ts';
import { selectVisibleCalls } from '#core/sip/selectors.ts';
import { useAppSelector } from '#core/store/hooks.ts';
import { testIds } from '#core/testIds.ts';
import { useIsPageCovered } from '#ui/dialog-order/useDialogOrder.ts';
import { Portal } from '#ui/popover/Portal.tsx';
import { useFocusRecovery } from '#ui/useFocusRecovery.ts';
import { isCallCompleted } from '../contact-display/callProgress.ts';
import { CallAnnouncer } from './CallAnnouncer.tsx';
import styles from './SIPCallsList.module.css';
import { SIPCallsListStackableList } from './SIPCallsListStackableList.tsx';

/**
 * The current calls. They are rendered outside the page, since a dialog makes it inert: as long as one of them goes on,
 * they lie above all dialogs and can be used.
 */
export function SIPCallsList() {
  const { formatMessage } = useIntl();
  const { dataSIPCallsByVisibility: calls } = useAppSelector(selectVisibleCalls);
  const { isModalOpen } = useModalStack();
  const isOngoing = !calls.every(isCallCompleted);
  const isPageCovered = useIsPageCovered();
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
        inert={isPageCovered && !isOngoing}
        data-ongoing={isOngoing}
        data-testid={testIds.sipCallsListRoot}
        className={styles.panel}
      >
        <SIPCallsListStackableList calls={calls} />
      </section>
    </Portal>
  );
}
