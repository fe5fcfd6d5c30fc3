/*
 * Returns a function that ends the campaign by one of two paths: it asks the service to release a
 * prospect who is held, or, with nobody held, leaves the campaign directly unless the session is
 * idle.
 */
import { leaveCampaign, useReleaseProspectLockMutation, useSkipProspectMutation } from '#core/power-dialer/api.ts';
import { SKIP_PROSPECT_CACHE_KEY } from '#core/power-dialer/constants.ts';
import { usePowerDialerSessionState } from '#core/power-dialer/phase.ts';
import { hasProspect } from '#core/power-dialer/prospects.ts';
import { PowerDialerSessionState } from '#core/power-dialer/types.ts';
import { useAppDispatch } from '#core/store/hooks.ts';

/** Stops the running campaign. */
export function useReleaseProspectLock(): () => void {
  const dispatch = useAppDispatch();
  const phase = usePowerDialerSessionState();
  const [releaseProspectLock] = useReleaseProspectLockMutation();
  // The shared cache key makes this the same mutation state that `useSkipProspect` uses, so a
  // reset here clears it there too.
  const [, { reset: forgetSkip }] = useSkipProspectMutation({ fixedCacheKey: SKIP_PROSPECT_CACHE_KEY });

  return () => {
    if (hasProspect(phase)) {
      void releaseProspectLock({ campaignId: phase.campaignId, prospectId: phase.prospectId });
      return;
    }
    // The next session must not wait for a skip that belongs to this one.
    forgetSkip();
    if (phase.status !== PowerDialerSessionState.IDLE) dispatch(leaveCampaign(phase.campaignId));
  };
}
