/*
 * Watches the session phase and, once a campaign call rings, adds it to the session and reports it
 * to the service. The transaction id in the store marks the call that was logged last.
 */
import { useEffect } from 'react';
import { useLogCallAttemptMutation } from '#core/power-dialer/api.ts';
import type { PowerDialerPhase } from '#core/power-dialer/phase.ts';
import { selectDialledCallTransactionId } from '#core/power-dialer/selectors.ts';
import { addCampaignCall, setDialledCallTransactionId } from '#core/power-dialer/state.ts';
import { PowerDialerSessionState } from '#core/power-dialer/types.ts';
import { useAppDispatch, useAppSelector } from '#core/store/hooks.ts';

/** Logs each call once, when it starts to ring at the prospect's end. */
export function usePowerDialerCallAttemptLog(phase: PowerDialerPhase): void {
  const dispatch = useAppDispatch();
  const loggedTransactionId = useAppSelector(selectDialledCallTransactionId);
  const [logCallAttempt] = useLogCallAttemptMutation();

  useEffect(() => {
    if (phase.status !== PowerDialerSessionState.CALLING) return;
    const { campaignId, prospectId, call } = phase;
    const { callIdentifier: callId, transaction: callTransactionId } = call.ids;
    // Until the ring time and both ids are there, the effect does nothing and looks again when the
    // phase changes. A further call has its own transaction id, so it passes this check.
    if (!call.timestamps.callRang || !callId || !callTransactionId || callTransactionId === loggedTransactionId) return;

    // Marked before the request goes out, so that a rerun while it is in flight stops at the check
    // above.
    dispatch(setDialledCallTransactionId(callTransactionId));
    dispatch(addCampaignCall({ callId, campaignId, campaignProspectId: prospectId }));
    void logCallAttempt({ campaignId, prospectId, callId, callTransactionId });
  }, [dispatch, logCallAttempt, phase, loggedTransactionId]);
}
