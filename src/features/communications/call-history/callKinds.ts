import { isMissedCall } from '#core/calls/callOutcome.ts';
import type { CallLog } from '#core/calls/types.ts';
import type { MessageId } from '#core/intl.ts';
import { useUserCapabilities } from '#core/user/capabilities.ts';

export function getCallTypeId(callLog: CallLog): MessageId {
  if (isMissedCall(callLog)) return 'CallLogs.missed_call';
  return callLog.incoming ? 'CallLogs.incoming_call' : 'CallLogs.outgoing_call';
}

/** Only a business user sees a call as part of its campaign. */
export const useIsCampaignCall = ({ b2bCampaign }: CallLog) => useUserCapabilities().isUserB2B && Boolean(b2bCampaign);
