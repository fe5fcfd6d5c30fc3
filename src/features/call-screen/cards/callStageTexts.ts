import type { MessageId } from '#core/intl.ts';
import { CallStage } from '../contact-display/callProgress.ts';

export const CALL_STAGE_TEXTS: Record<CallStage, MessageId> = {
  [CallStage.INITIALIZING]: 'SIP.Calls.UI.state_call_initializing',
  [CallStage.OUTGOING_PREPARING]: 'SIP.Calls.UI.state_call_in_progress',
  [CallStage.OUTGOING_RINGING]: 'SIP.Calls.UI.state_call_ringing',
  [CallStage.INCOMING_RINGING]: 'SIP.Calls.UI.state_call_incoming',
  [CallStage.INCOMING_CONNECTING]: 'SIP.Calls.UI.state_call_connecting',
  [CallStage.ONGOING]: 'SIP.Calls.UI.state_call_ongoing',
  [CallStage.ON_HOLD]: 'SIP.Calls.UI.state_call_on_hold',
};
