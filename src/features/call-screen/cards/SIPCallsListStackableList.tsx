import { use } from 'react';
import type { SipCall } from '#core/sip/types.ts';
import { testIds } from '#core/testIds.ts';
import { useIsPageCovered } from '#ui/dialog-order/useDialogOrder.ts';
import { CallScreenPartsContext } from '../CallScreenParts.ts';
import { isCallCompleted } from '../contact-display/callProgress.ts';
import { CallTagsNotesPopup } from '../tags-and-notes/CallTagsNotesPopup.tsx';
import { CompletedCallsList } from './CompletedCallsList.tsx';
import { OngoingCallsList } from './OngoingCallsList.tsx';
import styles from './SIPCallsListStackableList.module.css';

/** Keeps the lower left corner of the page, which the calls cover, in reach. */
function uncoverPage(list: HTMLElement | null) {
  if (!list) return;
  const { style } = document.documentElement;
  const observer = new ResizeObserver(() => style.setProperty('--size-calls', `${list.clientHeight}px`));
  observer.observe(list);

  const showTabStop = ({ key, target }: KeyboardEvent) => {
    if (key !== 'Tab' || !(target instanceof HTMLElement) || list.contains(target)) return;
    const { left, top, height } = target.getBoundingClientRect();
    if (!list.contains(document.elementFromPoint(left, top + height / 2))) return;
    target.style.scrollMarginBottom = 'var(--size-calls)';
    target.scrollIntoView({ block: 'nearest' });
    target.style.scrollMarginBottom = '';
  };
  document.addEventListener('keyup', showTabStop);

  return () => {
    observer.disconnect();
    style.removeProperty('--size-calls');
    document.removeEventListener('keyup', showTabStop);
  };
}

export function SIPCallsListStackableList({ calls }: { calls: SipCall[] }) {
  const { powerDialer, playbooks } = use(CallScreenPartsContext);
  const ongoingCalls = calls.filter((call) => !isCallCompleted(call));
  const completedCalls = calls.filter(isCallCompleted);
  const isPageCovered = useIsPageCovered();

  if (calls.length === 0) return null;
  return (
    <div className={styles.panel} data-testid={testIds.sipCallsListStackableListRoot}>
      {playbooks && ongoingCalls.length > 0 && <playbooks.Popup />}
      {ongoingCalls.map((call) => {
        const Popup = call.metaData?.isPowerDialer && powerDialer ? powerDialer.TagsNotesPopup : CallTagsNotesPopup;
        return <Popup key={call.ids.transaction} call={call} />;
      })}
      <div ref={uncoverPage} className={styles.calls}>
        {ongoingCalls.length > 0 && <OngoingCallsList calls={ongoingCalls} />}
        {completedCalls.length > 0 && (
          <CompletedCallsList calls={completedCalls} isHidden={isPageCovered && ongoingCalls.length > 0} />
        )}
      </div>
    </div>
  );
}
