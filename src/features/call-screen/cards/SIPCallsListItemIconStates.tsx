import { IconCommon } from '#components/icon/IconCommon.tsx';
import { IconName } from '#components/icon/IconName.ts';
import { IconSize } from '#components/icon/IconSize.ts';
import { CallOriginator, type SipCall } from '#core/sip/types.ts';
import { testIds } from '#core/testIds.ts';
import { CallStage, getCallStage } from '../contact-display/callProgress.ts';
import styles from './SIPCallsListItemIconStates.module.css';

type StateIcon = { name: IconName; testId: string; className?: string };

const LOADING: StateIcon = { name: IconName.SPINNER, testId: testIds.sipCallsListItemIconStatesLoading };
const WAITING: StateIcon = {
  name: IconName.PAUSE,
  testId: testIds.sipCallsListItemIconStatesWaiting,
  className: styles.waiting,
};
const OUTGOING: StateIcon = {
  name: IconName.OUTGOING_CALL,
  testId: testIds.sipCallsListItemIconStatesOutgoing,
  className: styles.ongoing,
};
const INCOMING: StateIcon = {
  name: IconName.INCOMING_CALL,
  testId: testIds.sipCallsListItemIconStatesIncoming,
  className: styles.ongoing,
};

function getStateIcon(call: SipCall): StateIcon | undefined {
  switch (getCallStage(call)) {
    case CallStage.INCOMING_RINGING:
      return undefined;
    case CallStage.ON_HOLD:
      return WAITING;
    case CallStage.ONGOING:
      return call.originator === CallOriginator.LOCAL ? OUTGOING : INCOMING;
    default:
      return LOADING;
  }
}

/** The icon for the call's state. A call that waits for an answer has none. */
export function SIPCallsListItemIconStates({ call }: { call: SipCall }) {
  const icon = getStateIcon(call);
  return (
    icon && (
      <span data-testid={icon.testId} className={icon.className}>
        <IconCommon name={icon.name} size={IconSize.DEFAULT} className={styles.icon} />
      </span>
    )
  );
}
