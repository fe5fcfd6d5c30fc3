import { useEffect, useRef } from 'react';
import { useIntl } from 'react-intl';
import { useIncomingCallRingtone } from '#calling/audio/useIncomingCallRingtone.ts';
import { selectVisibleCalls } from '#core/sip/selectors.ts';
import { CallOriginator } from '#core/sip/types.ts';
import { useAppSelector } from '#core/store/hooks.ts';
import { testIds } from '#core/testIds.ts';
import { useIsPageCovered } from '#ui/dialog-order/useDialogOrder.ts';
import { Portal } from '#ui/popover/Portal.tsx';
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
  const isOngoing = !calls.every(isCallCompleted);
  const isPageCovered = useIsPageCovered();
  const panel = useRef<HTMLElement>(null);
  const placedCall = calls.find((call) => call.originator === CallOriginator.LOCAL && !isCallCompleted(call));
  const placedCallId = placedCall?.ids.transaction;
  useIncomingCallRingtone();

  useEffect(() => {
    if (placedCallId) panel.current?.focus();
  }, [placedCallId]);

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
