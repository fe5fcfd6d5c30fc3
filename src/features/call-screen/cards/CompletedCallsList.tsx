import { useEffect, useRef, useState } from 'react';
import { useIntl } from 'react-intl';
import { glyphs } from '#components/icon/glyphs.ts';
import type { SipCall } from '#core/sip/types.ts';
import { testIds } from '#core/testIds.ts';
import { useSIPCallActions } from '../call-actions/useSIPCallActions.ts';
import { ModalsCallDetails } from '../tags-and-notes/ModalsCallDetails.tsx';
import styles from './CompletedCallsList.module.css';
import { FloatingButton } from './FloatingButton.tsx';
import { SIPCallsListItem } from './SIPCallsListItem.tsx';

const CLEAR_ALL_DELAY_MS = 300;

type Props = {
  calls: SipCall[];
  /** A call that goes on lifts them above an open dialog, where they would only cover its buttons. */
  isHidden: boolean;
};

/** The calls that are over: a stack that unfolds to a list. */
export function CompletedCallsList({ calls, isHidden }: Props) {
  const { formatMessage } = useIntl();
  const { sipCallDismiss } = useSIPCallActions();
  const [isListExpanded, setIsListExpanded] = useState(false);
  const [isClearAllButtonVisible, setIsClearAllButtonVisible] = useState(false);
  const clearAllTimer = useRef(0);
  const isStack = !isListExpanded && calls.length > 1;

  // It keeps running when the stack shrinks meanwhile: the button then clears the remaining call.
  useEffect(() => {
    if (!isStack) return;
    clearAllTimer.current = window.setTimeout(() => setIsClearAllButtonVisible(true), CLEAR_ALL_DELAY_MS);
  }, [isStack]);

  const expand = () => {
    clearTimeout(clearAllTimer.current);
    setIsListExpanded(true);
    setIsClearAllButtonVisible(false);
  };

  return (
    <div
      className={styles.list}
      data-hidden={isHidden}
      data-testid={testIds.sipCallsListStackableListCompletedCallsList}
    >
      <div
        className={styles.buttons}
        data-stack={calls.length > 1}
        data-testid={testIds.sipCallsListStackableListCompletedCallsListButtons}
      >
        {isClearAllButtonVisible && (
          <FloatingButton
            icon={<glyphs.CLOSE />}
            testId={testIds.sipCallsListStackableListClearAllButton}
            onClick={() => {
              for (const { ids } of calls) sipCallDismiss({ idWebRTC: ids.webRTC });
            }}
          >
            {formatMessage({ id: 'SIP.Calls.UI.button_clear_all' })}
          </FloatingButton>
        )}
        {isListExpanded && (
          <FloatingButton
            icon={<glyphs.EXPAND_MORE />}
            testId={testIds.sipCallsListStackableListCollapseButton}
            onClick={() => setIsListExpanded(false)}
          >
            {formatMessage({ id: 'SIP.Calls.UI.button_show_less' })}
          </FloatingButton>
        )}
      </div>
      <div className={isStack ? styles.stack : styles.calls}>
        {calls.map((call, positionInList) => (
          <div
            key={call.ids.transaction}
            inert={isStack}
            data-position={positionInList + 1}
            data-testid={testIds.sipCallsListStackableListCompletedCallsListItem}
            className={styles.call}
          >
            <SIPCallsListItem data={call} />
          </div>
        ))}
        {isStack && (
          <button
            type="button"
            aria-expanded={false}
            aria-label={formatMessage({ id: 'SIP.Calls.UI.ButtonTooltips.view_expand' })}
            data-testid={testIds.sipCallsListStackableListOverlayButton}
            className={styles.overlay}
            onClick={expand}
          />
        )}
      </div>
      {calls.map((call) => (
        <ModalsCallDetails key={call.ids.transaction} callData={call} />
      ))}
    </div>
  );
}
