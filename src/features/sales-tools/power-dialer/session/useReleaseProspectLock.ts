import { useReleaseProspectLockMutation } from '#core/power-dialer/api.ts';
import { RELEASE_PROSPECT_LOCK_CACHE_KEY } from '#core/power-dialer/constants.ts';
import { usePowerDialerSessionState } from '#core/power-dialer/phase.ts';
import { hasProspect } from '#core/power-dialer/prospects.ts';
import { endCampaignSession } from '#core/power-dialer/state.ts';
import { useAppDispatch } from '#core/store/hooks.ts';

/** Stops the running campaign. When the release fails, the user gets a toast and the session goes on. */
export function useReleaseProspectLock(): () => void {
  const dispatch = useAppDispatch();
  const phase = usePowerDialerSessionState();
  const [releaseProspectLock] = useReleaseProspectLockMutation({ fixedCacheKey: RELEASE_PROSPECT_LOCK_CACHE_KEY });

  return () => {
    if (hasProspect(phase)) void releaseProspectLock({ campaignId: phase.campaignId, prospectId: phase.prospectId });
    else dispatch(endCampaignSession());
  };
}
