/*
 * Goes through the push records that have no WebRTC id yet and joins each to the live session with
 * the same transaction id. A record without such a session is skipped and stays unlinked.
 */
import { clearIncomingStartCallData, setCallInitializationStatus } from '#core/sip/actions.ts';
import { linkWebRtcIdByTransaction, setCallWebRtcStatus } from '#core/sip/callRecords.ts';
import { selectUnlinkedIncomingPushCalls } from '#core/sip/selectors.ts';
import { CallWebRTCStatus } from '#core/sip/types.ts';
import { RequestStatus } from '#core/store/requestStatus.ts';
import type { CallingContext } from '../callingContext.ts';
import type { Sessions } from '../sessions/createSessions.ts';

/** A call can arrive before the push that announces it; then it rings once its record is there. */
export function linkAnnouncedCalls({ dispatch, getState }: CallingContext, sessions: Sessions): void {
  for (const { ids } of selectUnlinkedIncomingPushCalls(getState()).dataSIPCallsIncomingPushUnlinked) {
    const call = sessions.findCallByTransaction(ids.transaction);
    if (!call) continue;
    const { idWebRTC, idTransaction } = call;
    // The link comes first, because the status below is addressed by the WebRTC id.
    dispatch(linkWebRtcIdByTransaction({ propCallIdWebRTC: idWebRTC, propCallIdTransaction: idTransaction }));
    dispatch(setCallWebRtcStatus({ propCallIdWebRTC: idWebRTC, propCallStatusWebRTC: CallWebRTCStatus.RINGING_180 }));
    // These two resets take no call id: they concern the start of an incoming call in general, and
    // are repeated for each call that gets linked.
    dispatch(clearIncomingStartCallData());
    dispatch(setCallInitializationStatus(RequestStatus.IDLE));
  }
}
