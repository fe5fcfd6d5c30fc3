import { FormattedMessage } from 'react-intl';
import { CallViewStatus, type SipCall } from '#core/sip/types.ts';
import { testIds } from '#core/testIds.ts';
import { CallStage, getCallStage } from '../contact-display/callProgress.ts';
import { CallTimer } from './CallTimer.tsx';
import { CALL_STAGE_TEXTS } from './callStageTexts.ts';

const TEST_IDS: Record<CallStage, string> = {
  [CallStage.INITIALIZING]: testIds.sipCallsListItemInfoStatesInitializing,
  [CallStage.OUTGOING_PREPARING]: testIds.sipCallsListItemInfoStatesOutgoingPreparing,
  [CallStage.OUTGOING_RINGING]: testIds.sipCallsListItemInfoStatesOutgoingRinging,
  [CallStage.INCOMING_RINGING]: testIds.sipCallsListItemInfoStatesIncomingRinging,
  [CallStage.INCOMING_CONNECTING]: testIds.sipCallsListItemInfoStatesIncomingConnecting,
  [CallStage.ONGOING]: testIds.sipCallsListItemInfoStatesTimer,
  [CallStage.ON_HOLD]: testIds.sipCallsListItemInfoStatesWaiting,
};

/** A small card has room for these beside the name. */
const SHOWN_WHEN_MINIMIZED: readonly CallStage[] = [CallStage.INITIALIZING, CallStage.ONGOING, CallStage.ON_HOLD];

/** Shows the call's state, or the elapsed time of a connected call. */
export function SIPCallsListItemInfoStates({ call }: { call: SipCall }) {
  const stage = getCallStage(call);
  if (call.statuses.view === CallViewStatus.MINIMIZED && !SHOWN_WHEN_MINIMIZED.includes(stage)) return null;
  return (
    <span data-testid={TEST_IDS[stage]}>
      {stage === CallStage.ONGOING ? (
        <CallTimer answeredAt={call.timestamps.callAnswered} />
      ) : (
        <FormattedMessage id={CALL_STAGE_TEXTS[stage]} />
      )}
    </span>
  );
}
