/*
 * Sends a heartbeat at a fixed interval for the prospect held, and calls back when too many in a
 * row have failed. The effect depends on the two ids and not on the phase, so a new phase with the
 * same prospect leaves the timer and the failure count alone.
 */
import { useEffect, useEffectEvent } from 'react';
import { useHeartbeatProspectLockMutation } from '#core/power-dialer/api.ts';
import {
  PROSPECT_LOCK_HEARTBEAT_INTERVAL_MS,
  PROSPECT_LOCK_MAX_FAILED_HEARTBEATS,
} from '#core/power-dialer/constants.ts';
import type { PowerDialerPhase } from '#core/power-dialer/phase.ts';
import { hasProspect } from '#core/power-dialer/prospects.ts';

/** Extends the lock while a prospect is held. One timer runs from the pre-call popup through the call to the wrap-up. */
export function useProspectLockHeartbeat(phase: PowerDialerPhase, onLockLost: () => void): void {
  const [heartbeatProspectLock] = useHeartbeatProspectLockMutation();
  // An effect event sees the latest callback without being a dependency, so a new function on each
  // render does not restart the timer.
  const handleLockLost = useEffectEvent(onLockLost);
  const campaignId = hasProspect(phase) ? phase.campaignId : undefined;
  const prospectId = hasProspect(phase) ? phase.prospectId : undefined;

  useEffect(() => {
    if (campaignId === undefined || prospectId === undefined) return;
    let failures = 0;
    let isStopped = false;
    const timer = setInterval(async () => {
      const { error } = await heartbeatProspectLock({ campaignId, prospectId });
      failures = error ? failures + 1 : 0;
      // A heartbeat may still be in flight at cleanup. The flag keeps its late answer from
      // reporting a loss for a prospect already left.
      if (isStopped || failures < PROSPECT_LOCK_MAX_FAILED_HEARTBEATS) return;
      // If the prospect stays, a whole new row of failures is needed before the next report.
      failures = 0;
      handleLockLost();
    }, PROSPECT_LOCK_HEARTBEAT_INTERVAL_MS);

    return () => {
      isStopped = true;
      clearInterval(timer);
    };
  }, [heartbeatProspectLock, campaignId, prospectId]);
}
